export const askBrowser = undefined;
