import * as messaging from '@react-native-firebase/messaging';
import { hasFirebase } from '../firebase';
import type { Push, PushData, PushStatus } from '.';

const { AuthorizationStatus } = messaging;
const toStatus = (status: number): PushStatus =>
  status === AuthorizationStatus.AUTHORIZED
    ? 'authorized'
    : status === AuthorizationStatus.PROVISIONAL
      ? 'provisional'
      : status === AuthorizationStatus.NOT_DETERMINED
        ? 'notDetermined'
        : 'denied';
const toData = (message: messaging.RemoteMessage | null) => (message ? ((message.data ?? {}) as PushData) : null);

export const push: Push = {
  registerBackgroundHandler() {
    if (hasFirebase()) messaging.setBackgroundMessageHandler(messaging.getMessaging(), async () => {});
  },
  async getStatus() {
    return hasFirebase() ? toStatus(await messaging.hasPermission(messaging.getMessaging())) : 'denied';
  },
  async requestPermission() {
    return hasFirebase() ? toStatus(await messaging.requestPermission(messaging.getMessaging())) : 'denied';
  },
  async getToken() {
    if (!hasFirebase()) throw new Error('Push messages are not set up in this build');
    return messaging.getToken(messaging.getMessaging());
  },
  onTokenRefresh: (receive) => (hasFirebase() ? messaging.onTokenRefresh(messaging.getMessaging(), receive) : () => {}),
  onMessage: (receive) =>
    hasFirebase()
      ? messaging.onMessage(messaging.getMessaging(), (message) => receive(toData(message) ?? {}))
      : () => {},
  onOpened: (open) =>
    hasFirebase()
      ? messaging.onNotificationOpenedApp(messaging.getMessaging(), (message) => open(toData(message) ?? {}))
      : () => {},
  async getInitialMessage() {
    return hasFirebase() ? toData(await messaging.getInitialNotification(messaging.getMessaging())) : null;
  },
};
