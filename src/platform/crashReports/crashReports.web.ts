import { recordCall } from '../calls';
import type { CrashReports } from '.';

export const crashReports: CrashReports = {
  recordError(error, context) {
    console.warn(context, error);
    recordCall('crashReports', 'recordError', String(error), context);
  },
  setUserId: (id) => recordCall('crashReports', 'setUserId', id),
  setAttribute: (name, value) => recordCall('crashReports', 'setAttribute', name, value),
};
