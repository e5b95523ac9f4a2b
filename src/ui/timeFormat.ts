import { device } from '@/platform/device';

export const getTimeFormat = () => (device.uses24HourClock() ? 'HH:mm' : 'hh:mm a');
