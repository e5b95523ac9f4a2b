import { DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { device } from '@/platform/device';

export const getTimeFormat = () => (device.uses24HourClock() ? 'HH:mm' : 'hh:mm a');

/** "24/12/2026, 07:00" */
export const getMomentFormat = () => `${getDayFormat(DISPLAY_DATE_FORMAT)}, ${getTimeFormat()}`;
