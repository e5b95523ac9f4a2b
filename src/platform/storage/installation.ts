/** Elsewhere all goes with the app. Where Android has made a broken storage anew, its user is still signed in. */
export const isInstalledAnew = async (): Promise<boolean> => false;
