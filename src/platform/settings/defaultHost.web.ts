/** The backend serves the app, so it is where the page came from. */
export const defaultHost = globalThis.location?.origin ?? 'http://localhost:4000';
