import { device } from '@/platform/device';

/** The unit of a farm that has not chosen one: what this device's owner is used to. */
export const DEFAULT_AREA_UNIT = device.usesMetricSystem() ? 'HECTARE' : 'ACRES';
