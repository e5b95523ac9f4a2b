// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_BLACK, COLOR_BLACK_60, COLOR_ERROR, COLOR_MAIN, COLOR_NEUTRAL_70 } from '../theme';
import { currentInk, fixedInk, icon, ink } from './icon';
import { box, circle } from './shapes';

// Arrows and chevrons
export const ArrowLeft = icon({ lines: 'M19.5 12H4.5M11 5.5L4.5 12L11 18.5' });
export const ArrowRight = icon({ frame: [18, 18], lines: 'M3.5 9H14.5M9.75 4.25L14.5 9L9.75 13.75' });
export const ArrowUpIcon = icon({ frame: [16, 16], lines: 'M8 13.5V2.5M3.5 7L8 2.5L12.5 7' });
export const ArrowDropDownIcon = icon({
  frame: [16, 16],
  fills: 'M4.1 5.5H11.9a.7 .7 0 0 1 .5 1.2L8.5 10.75a.7 .7 0 0 1-1 0L3.6 6.7a.7 .7 0 0 1 .5-1.2Z',
});
export const ArrowDropUpIcon = icon({
  frame: [16, 16],
  fills: 'M4.1 10.5H11.9a.7 .7 0 0 0 .5-1.2L8.5 5.25a.7 .7 0 0 0-1 0L3.6 9.3a.7 .7 0 0 0 .5 1.2Z',
});
export const ChevronDownIcon = icon({ frame: [18, 18], color: ink(COLOR_BLACK_60), lines: 'M4 6.5L9 11.5L14 6.5' });
export const ChevronUpIcon = icon({ frame: [18, 18], lines: 'M4 11.5L9 6.5L14 11.5' });
export const ChevronLeftIcon = icon({ frame: [18, 18], lines: 'M11.5 4L6.5 9L11.5 14' });
export const ChevronRightIcon = icon({ frame: [18, 18], lines: 'M6.5 4L11.5 9L6.5 14' });
export const ChevronRightIconBold = icon({
  frame: [8, 13],
  viewBox: null,
  color: ink(COLOR_NEUTRAL_70),
  lineWidth: 2.25,
  lines: 'M1.75 1.75L6.25 6.5L1.75 11.25',
});

// Check marks
export const CheckmarkIcon = icon({
  frame: [16, 12],
  color: ink(COLOR_MAIN),
  lineWidth: 2,
  lines: 'M1.5 6.25L5.75 10.5L14.5 1.5',
});
export const CheckmarkSmallIcon = icon({ frame: [10, 9], lines: 'M1.25 4.75L3.9 7.4L8.75 1.75' });
export const CheckmarkBigIcon = icon({ lineWidth: 2.25, lines: 'M4.5 12.75L9.5 17.75L19.5 6.75' });
export const CheckmarkLongIcon = icon({ lines: 'M4 12.75L9 17.75L20 6.25' });

// Crosses
export const CloseIcon = icon({
  frame: [14, 14],
  color: ink(COLOR_BLACK),
  lineWidth: 2,
  isNeverWithoutLine: true,
  lines: 'M1 1L13 13M13 1L1 13',
});
export const CloseMediumIcon = icon({ frame: [12, 12], lines: 'M1.5 1.5L10.5 10.5M10.5 1.5L1.5 10.5' });
export const CloseSmallIcon = icon({ frame: [10, 10], lines: 'M1.25 1.25L8.75 8.75M8.75 1.25L1.25 8.75' });
export const CloseIconLarge = icon({
  viewBox: null,
  color: ink(COLOR_BLACK),
  lineWidth: 2,
  lines: 'M6 6L18 18M18 6L6 18',
});

// Plus and minus
export const AddIcon = icon({ frame: [14, 14], lines: 'M7 1.25V12.75M1.25 7H12.75' });
export const MinusIcon = icon({ frame: [14, 14], lines: 'M2 7H12' });
export const PlusIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: fixedInk(COLOR_MAIN),
  lineWidth: 2,
  lines: 'M10 3.5V16.5M3.5 10H16.5',
});
export const PlusBigIcon = icon({ lineWidth: 2, lines: 'M12 4.5V19.5M4.5 12H19.5' });
export const PlusCircleIcon = icon({ lines: `${circle(12, 12, 8)}M12 8.5V15.5M8.5 12H15.5` });
export const MinusCircleIcon = icon({ lines: `${circle(12, 12, 8)}M8.5 12H15.5` });

/** A warning among other things in a row */
export const WarningTriangleIcon = icon({
  color: ink(COLOR_ERROR),
  lines: 'M12 3.5L21.5 20H2.5ZM12 10V14.5M12 17V17.25',
});

// States, in a ring
const RING = circle(10, 10, 9);
export const CheckCircleIcon = icon({
  frame: [20, 20],
  color: currentInk,
  lineWidth: 2,
  lines: `${RING}M5.75 10.25L8.75 13.25L14.25 7.25`,
});
export const CloseCircleIcon = icon({
  frame: [20, 20],
  color: currentInk,
  lineWidth: 2,
  lines: `${RING}M7 7L13 13M13 7L7 13`,
});
export const PendingCircleIcon = icon({
  frame: [20, 20],
  color: ink(COLOR_BLACK),
  lineWidth: 2,
  lines: RING,
  fills: circle(5.5, 10, 1.5) + circle(10, 10, 1.5) + circle(14.5, 10, 1.5),
});
export const WarningCircleIcon = icon({
  frame: [20, 20],
  color: ink('currentColor'),
  lineWidth: 2,
  lines: `${RING}M10 5.5V10.5`,
  fills: circle(10, 14, 1.25),
});
export const CheckCircleFilledIcon = icon({
  viewBox: null,
  color: ink(COLOR_MAIN),
  fills: circle(12, 12, 10),
  extras: [
    {
      d: 'M7.25 12.25L10.5 15.5L16.75 8.75',
      stroke: '#FFF',
      strokeWidth: 2,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
  ],
});
export const CheckCircleBigIcon = icon({ lines: `${circle(12, 12, 8)}M8.25 12.25L11 15L15.75 9.5` });
export const PendingIcon = icon({
  frame: [14, 4],
  viewBox: null,
  color: ink(COLOR_BLACK),
  lineWidth: 1.5,
  lines: circle(2, 2, 1) + circle(7, 2, 1) + circle(12, 2, 1),
});
export const InfoIcon = icon({
  frame: [22, 22],
  color: currentInk,
  lineWidth: 2,
  lines: `${circle(11, 11, 10)}M11 15V11M11 7H11.01`,
});
export const QuestionMarkIcon = icon({
  lines: `${circle(12, 12, 8)}M9.6 9.9a2.4 2.4 0 1 1 3.7 2c-.85 .55 -1.3 1 -1.3 1.85`,
  fills: circle(12, 16.2, 1),
});

// Menus, lists and handles
export const MenuIcon = icon({ fills: circle(12, 5.5, 1.6) + circle(12, 12, 1.6) + circle(12, 18.5, 1.6) });
export const MoreIcon = icon({ fills: circle(5.5, 12, 1.75) + circle(12, 12, 1.75) + circle(18.5, 12, 1.75) });
export const MoreFocusedIcon = MoreIcon;
export const GripIcon = icon({
  frame: [20, 20],
  fills: [4, 10, 16].flatMap((x) => [4, 10, 16].map((y) => circle(x, y, 1.6))).join(''),
});
export const DragHandleIcon = icon({ color: ink(COLOR_BLACK_60), lines: 'M5 9.25H19M5 14.75H19' });
export const ListIcon = icon({
  lines: 'M9 6.5H20M9 12H20M9 17.5H20',
  fills: circle(5, 6.5, 1.25) + circle(5, 12, 1.25) + circle(5, 17.5, 1.25),
});
export const ListWithDotsIcon = icon({
  frame: null,
  color: fixedInk('rgba(0, 0, 0, 0.87)'),
  lineWidth: 1.5,
  lines: 'M6 3.5H14M6 8H14M6 12.5H14',
  fills: circle(2.5, 3.5, 1.1) + circle(2.5, 8, 1.1) + circle(2.5, 12.5, 1.1),
});
export const FilterListIcon = icon({ frame: [18, 18], lines: 'M2.5 5H15.5M5 9H13M7.5 13H10.5' });
export const DashboardIcon = icon({
  lines: box(4, 4, 6.5, 9) + box(13.5, 4, 6.5, 5) + box(4, 16, 6.5, 4) + box(13.5, 12, 6.5, 8),
});

// Opening and leaving
export const OpenInNewIcon = icon({
  frame: [12, 12],
  lineWidth: 1.25,
  lines: 'M5 2H2.5a1 1 0 0 0-1 1V9.5a1 1 0 0 0 1 1H9a1 1 0 0 0 1-1V7M7.25 1.5H10.5V4.75M10.25 1.75L5.5 6.5',
});
export const OpenModalIcon = icon({ frame: [18, 18], lines: 'M5 7L9 3L13 7M5 11L9 15L13 11' });
export const LogOutIcon = icon({
  lines: 'M13 4.5H6.5a1.5 1.5 0 0 0-1.5 1.5V18a1.5 1.5 0 0 0 1.5 1.5H13M10 12H20M16.25 8.25L20 12L16.25 15.75',
});
export const UndoIcon = icon({ lines: 'M8.5 4.75L4.5 8.75L8.5 12.75M4.5 8.75H14a5.25 5.25 0 0 1 0 10.5H9' });
