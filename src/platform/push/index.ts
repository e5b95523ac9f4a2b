export type PushStatus = 'notDetermined' | 'denied' | 'authorized' | 'provisional';
export type PushData = Record<string, string>;
type Unsubscribe = () => void;

export type Push = {
  /** Must be registered before any screen; does nothing with the message. */
  registerBackgroundHandler: () => void;
  getStatus: () => Promise<PushStatus>;
  requestPermission: () => Promise<PushStatus>;
  /** Fails on a device that can't receive messages. */
  getToken: () => Promise<string>;
  onTokenRefresh: (receive: (token: string) => void) => Unsubscribe;
  /** A message arrived while the app was in front. */
  onMessage: (receive: (data: PushData) => void) => Unsubscribe;
  /** A message was opened while the app was behind. */
  onOpened: (open: (data: PushData) => void) => Unsubscribe;
  /** The message that started the app */
  getInitialMessage: () => Promise<PushData | null>;
};
export { push } from './push';
