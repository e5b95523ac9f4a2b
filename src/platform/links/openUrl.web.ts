/** The library would leave the app for the address. */
export const openUrl = async (url: string): Promise<unknown> => window.open(url, '_blank', 'noopener');
