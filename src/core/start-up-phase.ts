/** While the client starts, no screen exists: failures are told by the start-up itself and not by dialogs. */
export const startUp = { running: false };
