import { recordCall } from '../calls';
import type { Push, PushData, PushStatus } from '.';

/** No messages arrive in the browser; one can be opened by hand: `tilloraPush({ locationId: "…" })` in the console. */
let status: PushStatus = 'notDetermined';
const openers = new Set<(data: PushData) => void>();
Object.assign(globalThis, { tilloraPush: (data: PushData) => openers.forEach((open) => open(data)) });

/** One token per browser, so that the server sees the same device again. */
const getDeviceToken = () => {
  const token = localStorage.getItem('push-token') ?? `browser-${crypto.randomUUID()}`;
  localStorage.setItem('push-token', token);
  return token;
};

export const push: Push = {
  registerBackgroundHandler: () => {},
  getStatus: async () => status,
  async requestPermission() {
    recordCall('push', 'requestPermission');
    status = 'authorized';
    return status;
  },
  getToken: async () => getDeviceToken(),
  onTokenRefresh: () => () => {},
  onOpened(open) {
    openers.add(open);
    return () => openers.delete(open);
  },
  getInitialMessage: async () => null,
};
