import { forgetCalls, recordCall } from '../calls';
import type { Analytics } from '.';

const record =
  (action: string) =>
  (...details: unknown[]) =>
    recordCall('analytics', action, ...details);

export const analytics: Analytics = {
  logScreen: record('logScreen'),
  logEvent: record('logEvent'),
  setUserId: record('setUserId'),
  setUserProperty: record('setUserProperty'),
  reset: async () => forgetCalls(),
};
