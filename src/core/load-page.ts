/** Loads the whole page anew, at the given address or at the current one: the client then starts again. */
export function loadPage(address?: string): void {
  const here = location.href;
  if (!address) return location.reload();
  location.assign(address);
  // An address that differs from the current one in its fragment only would not load the page.
  if (address.includes('#') && new URL(address, here).href.split('#')[0] === here.split('#')[0]) location.reload();
}

/** The browser's "back" may bring a page back just as it was left, with the records of a user who has signed out since. */
export function renewRestoredPage(): void {
  addEventListener('pageshow', ({ persisted }) => {
    if (persisted) loadPage();
  });
}
