import type { Push, PushData } from '.';

/**
 * No messages arrive in the browser. In the console, one can be opened by hand, `tilloraPush({ locationId: "…" })`, or
 * arrive while the app is in front: `tilloraPush({ locationId: "…" }, 'arrived')`.
 */
const receivers = { opened: new Set<(data: PushData) => void>(), arrived: new Set<(data: PushData) => void>() };
const deliver = (data: PushData, event: keyof typeof receivers = 'opened') =>
  receivers[event].forEach((receive) => receive(data));
Object.assign(globalThis, { tilloraPush: deliver });

const listen = (event: keyof typeof receivers) => (receive: (data: PushData) => void) => {
  receivers[event].add(receive);
  return () => receivers[event].delete(receive);
};

/** One token per browser, so that the server sees the same device again. */
const getDeviceToken = () => {
  const token = localStorage.getItem('push-token') ?? `browser-${crypto.randomUUID()}`;
  localStorage.setItem('push-token', token);
  return token;
};

export const push: Push = {
  registerBackgroundHandler: () => {},
  getStatus: async () => 'denied', // so that nobody is offered what never comes
  requestPermission: async () => 'denied',
  getToken: async () => getDeviceToken(),
  onTokenRefresh: () => () => {},
  onMessage: listen('arrived'),
  onOpened: listen('opened'),
  getInitialMessage: async () => null,
};
