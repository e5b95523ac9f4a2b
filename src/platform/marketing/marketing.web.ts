import { recordCall } from '../calls';
import type { Marketing } from '.';

export const marketing: Marketing = {
  start: () => recordCall('marketing', 'start'),
  identify: (userId, traits) => recordCall('marketing', 'identify', userId, traits),
  clearIdentity: () => recordCall('marketing', 'clearIdentity'),
};
