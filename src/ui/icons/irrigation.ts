import { COLOR_BLACK_60, COLOR_BLUE, COLOR_GREEN, COLOR_MAIN, COLOR_NEUTRAL_80 } from '../theme';
import { icon, ink } from './icon';
import { box, circle } from './shapes';

const drop = (x: number, top: number, size: number) =>
  `M${x} ${top}c${-0.55 * size} ${0.65 * size} ${-0.75 * size} ${1 * size} ${-0.75 * size} ${1.35 * size}a${0.75 * size} ${0.75 * size} 0 0 0 ${1.5 * size} 0c0 ${-0.35 * size} ${-0.2 * size} ${-0.7 * size} ${-0.75 * size} ${-1.35 * size}Z`;

export const IrrigationIcon = icon({
  color: ink(COLOR_BLACK_60),
  lines: drop(12, 3.75, 7.6) + 'M8.75 14.5a3.4 3.4 0 0 0 3 3',
});
export const HumidityIcon = icon({
  frame: [16, 16],
  viewBox: '0 0 24 24',
  lines: drop(9, 4.5, 6.25) + drop(17.5, 4, 2.75),
});

// A valve seen from the side: a hand wheel on a pipe
const VALVE = 'M4 11.5V18.5L12 15L20 18.5V11.5L12 15ZM12 15V7.5M7.75 6H16.25';
export const ValveIcon = icon({
  frame: [18, 18],
  viewBox: '0 0 24 24',
  color: ink(COLOR_BLUE),
  lineWidth: 2,
  lines: VALVE,
});
export const ValveSmallIcon = icon({ color: ink(COLOR_BLACK_60), viewBox: '2 2.5 20 19', lines: VALVE });
export const ValveSettingsIcon = icon({ lines: VALVE });

// Systems that water a zone
export const SpotWateringIcon = icon({
  lines: `M4 6H20M8 6V8M16 6V8${drop(8, 10.5, 2.6)}${drop(16, 10.5, 2.6)}M4.5 19.75H19.5`,
});
export const WateringIcon = icon({
  lines: `M12 4V7.5M4 7.5H20M4 7.5L12 4L20 7.5M6 10.5V12M10 10.5V12M14 10.5V12M18 10.5V12M6 14.5V16M10 14.5V16M14 14.5V16M18 14.5V16M4.5 19.5H19.5`,
});
export const PivotIcon = icon({
  lines: `${circle(12, 12, 8)}M12 12L17.6 6.4M15 12a3 3 0 0 1-3 3`,
  fills: circle(12, 12, 1.75),
});
export const SprinklerIcon = icon({
  lines:
    'M12 11V19.5M8.5 19.5H15.5M9.5 11H14.5M8 8.5C7 7.25 5.75 6.6 4 6.5M16 8.5C17 7.25 18.25 6.6 20 6.5M9.75 6.75C9.25 5.5 8.5 4.75 7.5 4.25M14.25 6.75C14.75 5.5 15.5 4.75 16.5 4.25M12 7.5V4.5',
});
export const ReelIcon = icon({
  lines: `${circle(10.5, 11, 6.5)}${circle(10.5, 11, 2.5)}M10.5 17.5H20M6.5 16.25L5 20M14.5 16.25L16 20M17 11H20`,
});

// Rows of trees from above, and where the sprayer drives between them
const ROWS = [12, 37, 62, 87, 112];
const trees = ROWS.flatMap((x) => [10, 25, 40, 55, 70, 85].map((y) => circle(x + 0.5, y + 1, 5.5))).join('');
const drive = (lanes: number[]) =>
  icon({
    frame: [125, 97],
    extras: [
      { d: trees, fill: COLOR_GREEN, fillOpacity: 0.35 },
      { d: lanes.map((x) => `M${x} 88V10`).join(''), stroke: COLOR_MAIN, strokeWidth: 2, strokeDasharray: [5, 4] },
      {
        d: lanes.map((x) => `M${x - 4} 14L${x} 8L${x + 4} 14`).join(''),
        stroke: COLOR_MAIN,
        strokeWidth: 2,
        strokeLinejoin: 'round',
      },
      { d: box(0.5, 0.5, 124, 96, 6), stroke: COLOR_NEUTRAL_80 },
    ],
  });
export const DrivingPlanAllRowsIcon = drive([25, 50, 75, 100]);
export const DrivingPlan2ndRowIcon = drive([25, 75]);
