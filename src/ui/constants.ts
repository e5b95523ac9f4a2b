import { PixelRatio } from 'react-native';
import { device } from '@/platform/device';

/** Upper bounds of the size classes of fields, in square metres. */
export const FieldAreaSizes = { XS: 1000, S: 10_000, M: 100_000, L: 250_000, XL: 500_000, XXL: 1_000_000 } as const;
/** The lowest map zoom at which a field of each size class shows its title, and its subtitle. */
export const FieldTitleZoomLevels = { XS: 17, S: 15, M: 14, L: 13, XL: 12, XXL: 11 } as const;
export const FieldSubTitleZoomLevels = { XS: 18, S: 17, M: 16, L: 15, XL: 14, XXL: 13 } as const;

/** The zoom to which a map moves when it centres on a position. */
export const DEFAULT_MAP_ZOOM = 18;

/** Physical pixels per layout unit. */
export const PIXEL_RATIO = PixelRatio.get();

/** The period of clocks and polls, in milliseconds. */
export const TIMERS_MAX_TIMEOUT = 60_000;

export { APP_STORE_ADDRESS, GOOGLE_PLAY_ADDRESS } from '@/platform/settings';

/** The area units that a farm can use, in the order in which forms list them. */
export const AREA_UNITS = ['ACRES', 'DECARE', 'HECTARE', 'SQUARE_METERS'] as const;

/** The unit of a farm that has not chosen one: what this device's owner is used to. */
export const DEFAULT_AREA_UNIT = device.usesMetricSystem() ? 'HECTARE' : 'ACRES';

export const EQUIPMENT_CONFIG_SIZE_NAME = 'Size';
export const EQUIPMENT_CONFIG_RATE_NAME = 'Rate';
