// Runs before each file of tests. Node has a store of its own since 25, which would hide the one of the tests' page.
const { window } = globalThis.jsdom;
for (const name of ['Storage', 'localStorage', 'sessionStorage'])
  Object.defineProperty(globalThis, name, { value: window[name], configurable: true, writable: true });
