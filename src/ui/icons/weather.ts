import { COLOR_BLACK_87, COLOR_BLUE, COLOR_LIGHT_GREEN, COLOR_LIGHT_RED, COLOR_WHITE } from '../theme';
import { icon } from './icon';
import { circle, drop } from './shapes';

// What the sensors of a weather station measure
const sensor = { frame: [32, 32] as [number, number], lineWidth: 1.5 };
const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

const COLOR_SUN = '#f5a623';

/** Hides the lines behind it. */
const backed = { fill: COLOR_WHITE, stroke: COLOR_BLACK_87, strokeWidth: 1.5, ...round };
const water = (d: string) => ({ d, fill: COLOR_BLUE });
const leaves = (d: string) => ({ d, fill: COLOR_LIGHT_GREEN });

/** `warmth` is how far up the column stands, in points. */
const thermometer = (x: number, top: number, warmth: number) => [
  { d: `M${x - 2.5} 20V${top + 2.5}a2.5 2.5 0 0 1 5 0V20a4.25 4.25 0 1 1-5 0Z`, ...backed },
  { d: `M${x} 23.5V${23.5 - warmth}`, stroke: COLOR_LIGHT_RED, strokeWidth: 2, ...round },
  { d: circle(x, 23.5, 2.25), fill: COLOR_LIGHT_RED },
];

const wave = (y: number) => `M4 ${y}c3-3 6-3 9 0s6 3 9 0s4.5-2.75 6-1.5`;
const AIR = wave(9) + wave(16) + wave(23);

const leaf = (x: number, y: number, side: 1 | -1, size: number) =>
  `M${x} ${y}c0 ${-0.6 * size} ${side * 0.4 * size} ${-size} ${side * size} ${-size}c0 ${0.6 * size} ${side * -0.4 * size} ${size} ${side * -size} ${size}Z`;
const sprout = (x: number, y: number) => leaf(x, y, -1, 8) + leaf(x, y, 1, 8);

export const RainCloudIcon = icon({
  ...sensor,
  lines: 'M9.5 20.5a5.25 5.25 0 0 1-.75-10.4a7.5 7.5 0 0 1 14.4 1.4a4.6 4.6 0 0 1-.4 9Z',
  extras: [{ d: 'M11 24V28M16 24V28M21 24V28', stroke: COLOR_BLUE, strokeWidth: 2, ...round }],
});
export const WindSpeedIcon = icon({
  ...sensor,
  lines: 'M4 12.25H14.5a3.5 3.5 0 1 0-3.5-3.5M4 17H24.5a3.5 3.5 0 1 0-3.5-3.5M4 21.75H18a3.25 3.25 0 1 1-3.25 3.25',
});
export const AirTempIcon = icon({ ...sensor, lines: AIR, extras: thermometer(16, 4, 12) });
export const DewPointIcon = icon({
  ...sensor,
  extras: [water(drop(9.5, 11, 7)), ...thermometer(21.5, 4, 9)],
});
export const SoilMoistureIcon = icon({
  ...sensor,
  lines: 'M16 15V12.5',
  extras: [leaves(sprout(16, 12.5)), water(drop(16, 15.5, 5.75))],
});
export const SoilTempIcon = icon({
  ...sensor,
  lines: 'M10 26V18',
  extras: [leaves(sprout(10, 18)), ...thermometer(23.5, 6, 5)],
});
export const LeafWetnessIcon = icon({
  ...sensor,
  extras: [
    leaves('M5 25C3 13 11 5.5 26 5.5C27 17 19.5 25.5 8 23.5Z'),
    { d: 'M5 26.5C8.5 20 13 15.5 19 12.5', stroke: COLOR_WHITE, strokeWidth: 1.5, ...round },
    { ...water(drop(22.5, 16.5, 5.5)), stroke: COLOR_WHITE, strokeWidth: 1.5 },
  ],
});
export const AirHumidityIcon = icon({
  ...sensor,
  lines: AIR,
  extras: [{ ...water(drop(16, 4, 11)), stroke: COLOR_WHITE, strokeWidth: 2 }],
});

// The weather of a job
export const TempIcon = AirTempIcon;
export const WindIcon = WindSpeedIcon;
export const PrecipitationIcon = RainCloudIcon;

/** Weather stations in a list of settings; in colours of its own */
export const CloudSunIcon = icon({
  extras: [
    { d: circle(15.5, 8.5, 3.75), fill: COLOR_SUN },
    {
      d: 'M15.5 2.5V3.25M21.5 8.5H20.75M19.75 4.25L19.2 4.8M11.25 4.25L11.8 4.8',
      stroke: COLOR_SUN,
      strokeWidth: 1.5,
      ...round,
    },
    { d: 'M7.25 19.5a4 4 0 0 1-.5-7.95a5.5 5.5 0 0 1 10.5 1.2a3.4 3.4 0 0 1-.25 6.75Z', ...backed },
  ],
});
