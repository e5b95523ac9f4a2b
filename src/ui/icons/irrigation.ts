import { COLOR_BLACK_60, COLOR_BLUE, COLOR_GREEN, COLOR_MAIN, COLOR_NEUTRAL_80 } from '../theme';
import { icon, ink } from './icon';
import { box, circle, drop } from './shapes';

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
export const ValveSmallIcon = icon({
  frame: [20, 17],
  viewBox: '3 4.75 18 15',
  color: ink(COLOR_BLACK_60),
  lines: VALVE,
});
export const ValveSettingsIcon = icon({ lines: VALVE });

// Systems that water a zone
export const SpotWateringIcon = icon({
  lines: 'M4 5.25H20M8 5.25V8M16 5.25V8M4.5 19.75H19.5',
  fills: drop(8, 10, 3.4) + drop(16, 10, 3.4),
});
export const WateringIcon = icon({
  lines:
    'M12 4V7.75M9.5 4H14.5M4 7.75H20M5.5 11V13M9.8 11V13M14.2 11V13M18.5 11V13M7.6 15V17M12 15V17M16.4 15V17M5.5 19V20M9.8 19V20M14.2 19V20M18.5 19V20',
});
/** A round field from above, with the arm that wanders around it */
export const PivotIcon = icon({ lines: `${circle(12, 12, 8)}M12 12L17.6 6.4`, fills: circle(12, 12, 2) });
export const SprinklerIcon = icon({
  lines:
    'M12 11V19.5M8.5 19.5H15.5M9.5 11H14.5M8 8.5C7 7.25 5.75 6.6 4 6.5M16 8.5C17 7.25 18.25 6.6 20 6.5M9.75 6.75C9.25 5.5 8.5 4.75 7.5 4.25M14.25 6.75C14.75 5.5 15.5 4.75 16.5 4.25M12 7.5V4.5',
});
export const ReelIcon = icon({
  lines: `${circle(10.75, 10.75, 6.75)}${circle(10.75, 10.75, 3.25)}M10.75 17.5H18a2 2 0 0 1 2 2V20`,
  fills: circle(10.75, 10.75, 1),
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
