import { recordCall } from '../calls';
import type { ErrorReporting } from '.';

export const errorReporting: ErrorReporting = {
  start: () => {},
  captureException(error) {
    console.error(error);
    recordCall('errorReporting', 'captureException', String(error));
  },
};
