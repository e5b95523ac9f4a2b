import * as Linking from 'expo-linking';
import * as WebBrowser from 'expo-web-browser';

/** The link that the app was opened with */
export const getFirstLink = (): Promise<string | null> => Linking.getInitialURL();
/** In another app or a new tab */
export const openUrl = (url: string): Promise<unknown> => Linking.openURL(url);
/** On top of the app, which stays open */
export const openInAppBrowser = (url: string): Promise<unknown> => WebBrowser.openBrowserAsync(url);
