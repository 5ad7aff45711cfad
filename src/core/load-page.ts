/** Loads the whole page anew, at the given address or at the current one: the client then starts again. */
export function loadPage(address?: string): void {
  const here = location.href;
  if (!address) return location.reload();
  const { href, protocol } = new URL(address, document.baseURI);
  // Links and servers name addresses, too, and a script's would run here, as the clerk: it leads to the client's start.
  const next = ['http:', 'https:', location.protocol].includes(protocol) ? href : document.baseURI;
  location.assign(next);
  // An address that differs from the current one in its fragment only would not load the page.
  if (next.includes('#') && next.split('#')[0] === here.split('#')[0]) location.reload();
}

/** The browser's "back" may bring a page back just as it was left, with the records of a user who has signed out since. */
export function renewRestoredPage(): void {
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted) loadPage();
  });
}
