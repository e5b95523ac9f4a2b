import * as messaging from '@react-native-firebase/messaging';
import { PermissionsAndroid } from 'react-native';
import { device } from '../device';
import { hasFirebase } from '../firebase';
import { storage } from '../storage';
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
type Permission = Pick<Push, 'getStatus' | 'requestPermission'>;

const libraryPermission: Permission = {
  getStatus: async () => toStatus(await messaging.hasPermission(messaging.getMessaging())),
  requestPermission: async () => toStatus(await messaging.requestPermission(messaging.getMessaging())),
};

const ASKED_KEY = '@push/asked';
/** From version 13 on, Android shows messages to whoever allows them. The library asks nobody there, nor can it tell. */
const androidPermission: Permission = {
  async getStatus() {
    if (await PermissionsAndroid.check('android.permission.POST_NOTIFICATIONS')) return 'authorized';
    return (await storage.get(ASKED_KEY)) ? 'denied' : 'notDetermined';
  },
  async requestPermission() {
    const answer = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS');
    await storage.set(ASKED_KEY, answer);
    return answer === 'granted' ? 'authorized' : 'denied';
  },
};

const permission = device.androidLevel >= 33 ? androidPermission : libraryPermission;

const toData = (message: messaging.RemoteMessage | null) => (message ? ((message.data ?? {}) as PushData) : null);

export const push: Push = {
  registerBackgroundHandler() {
    if (hasFirebase()) messaging.setBackgroundMessageHandler(messaging.getMessaging(), async () => {});
  },
  getStatus: async () => (hasFirebase() ? permission.getStatus() : 'denied'),
  requestPermission: async () => (hasFirebase() ? permission.requestPermission() : 'denied'),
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
      ? messaging.onNotificationOpenedApp(messaging.getMessaging(), (message) => {
          // The library also holds it as the one that started the app: the next user to sign in would be led to it.
          push.getInitialMessage().catch(() => {});
          open(toData(message) ?? {});
        })
      : () => {},
  async getInitialMessage() {
    return hasFirebase() ? toData(await messaging.getInitialNotification(messaging.getMessaging())) : null;
  },
};
