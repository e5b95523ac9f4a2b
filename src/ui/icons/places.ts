// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_BLACK_60, COLOR_MAIN, COLOR_WHITE } from '../theme';
import { fixedInk, icon, ink } from './icon';
import { POINT_SELECTOR_ICON_SIZE } from './pointSelectorSize';
import { circle } from './shapes';

const PIN = 'M12 20.5C8 16.5 5.5 13.5 5.5 10.25a6.5 6.5 0 0 1 13 0C18.5 13.5 16 16.5 12 20.5Z';
const SOLID_PIN = 'M12 21.4C7.5 17.2 4.6 13.9 4.6 10.25a7.4 7.4 0 0 1 14.8 0C19.4 13.9 16.5 17.2 12 21.4Z';
export const PinIcon = icon({ lines: PIN + circle(12, 10.25, 2.25) });
/** A marker on the map: solid, so that it stands out from fields and trees. */
export const PinBigIcon = icon({
  frame: [32, 32],
  viewBox: '2.5 2.5 19 19',
  fills: SOLID_PIN,
  extras: [{ d: circle(12, 10.25, 2.75), fill: COLOR_WHITE }],
});
export const PinFilledIcon = icon({ fills: SOLID_PIN + circle(12, 10.25, 2.75) });
export const PinBlackIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: fixedInk('#000'),
  lineWidth: 1.5,
  lines: 'M10 18C6.5 14.5 4.25 11.75 4.25 8.5a5.75 5.75 0 0 1 11.5 0C15.75 11.75 13.5 14.5 10 18Z',
  fills: circle(10, 8.5, 1.75),
});
export const RecordLocationIcon = icon({
  lines: `M12 17C9 13.9 7 11.6 7 9a5 5 0 0 1 10 0C17 11.6 15 13.9 12 17ZM7.5 15.75C5.4 16.2 4 17 4 17.9C4 19.2 7.6 20.25 12 20.25S20 19.2 20 17.9C20 17 18.6 16.2 16.5 15.75`,
  fills: circle(12, 9, 1.5),
});
export const GpsIcon = icon({
  lines: `${circle(12, 12, 6)}M12 3.5V6M12 18V20.5M3.5 12H6M18 12H20.5`,
  fills: circle(12, 12, 2.5),
});
export const TargetIcon = icon({ lines: circle(12, 12, 8) + circle(12, 12, 4.25), fills: circle(12, 12, 1.25) });
export const MapIcon = icon({
  lines: 'M4 6.5L9.25 4.5L14.75 6.75L20 4.75V17.5L14.75 19.5L9.25 17.25L4 19.25ZM9.25 4.5V17.25M14.75 6.75V19.5',
});
export const BoundariesIcon = icon({
  color: ink(COLOR_BLACK_60),
  lines: `M7.6 6.4L16.4 5.6M18.3 7.2L17.7 15.8M15.7 17.9L8.3 18.1M6.3 16.2L5.7 8.3${circle(5.75, 6.5, 1.75)}${circle(18.25, 5.5, 1.75)}${circle(17.5, 17.75, 1.75)}${circle(6.5, 18, 1.75)}`,
});

/** White under the colour keeps the marks of a map's centre visible on any ground. */
const onMap = (d: string) => [
  { d, stroke: COLOR_WHITE, strokeWidth: 5, strokeLinecap: 'round' as const },
  { d, stroke: COLOR_MAIN, strokeWidth: 2, strokeLinecap: 'round' as const },
];
export const AddLocationIcon = icon({
  frame: [40, 40],
  extras: onMap(`${circle(20, 20, 11)}M20 4V13M20 27V36M4 20H13M27 20H36`),
});
export { POINT_SELECTOR_ICON_SIZE };
export const PointSelectorIcon = icon({
  frame: [POINT_SELECTOR_ICON_SIZE, POINT_SELECTOR_ICON_SIZE],
  extras: [
    { d: circle(24, 24, 18), fill: 'rgba(255, 255, 255, 0.35)' },
    ...onMap(`${circle(24, 24, 18)}M24 17V31M17 24H31`),
  ],
});
