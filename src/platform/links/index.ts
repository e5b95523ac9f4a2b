import * as Linking from 'expo-linking';
import * as WebBrowser from 'expo-web-browser';
import { device } from '../device';
import { APP_STORE_ADDRESS, GOOGLE_PLAY_ADDRESS } from '../settings';
import { openUrl } from './openUrl';

/** The link that the app was opened with */
export const getFirstLink = (): Promise<string | null> => Linking.getInitialURL();
/** In another app or a new tab */
export { openUrl };
/** On top of the app, which stays open */
export const openInAppBrowser = (url: string): Promise<unknown> =>
  WebBrowser.openBrowserAsync(url, { dismissButtonStyle: 'close' });
/** A chat with a telephone number that begins with its country code. Nothing happens where there is no WhatsApp. */
export async function openWhatsApp(number: string): Promise<void> {
  const digits = number.replace(/\D/g, '');
  const address = device.system === 'ios' ? `whatsapp://send?phone=${digits}` : `https://wa.me/${digits}`;
  if (await Linking.canOpenURL(address)) await openUrl(address);
}
/** The app's own page in this device's store */
export const openStorePage = (): Promise<unknown> =>
  openUrl(device.system === 'ios' ? APP_STORE_ADDRESS : GOOGLE_PLAY_ADDRESS);
