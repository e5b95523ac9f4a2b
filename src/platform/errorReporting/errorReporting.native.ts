import * as Sentry from '@sentry/react-native';
import { SENTRY_DSN } from '../settings';
import type { ErrorReporting } from '.';

export const errorReporting: ErrorReporting = {
  start() {
    if (SENTRY_DSN) Sentry.init({ dsn: SENTRY_DSN, sendDefaultPii: false });
  },
  captureException(error) {
    if (SENTRY_DSN) Sentry.captureException(error);
  },
};
