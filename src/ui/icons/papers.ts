// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_MAIN } from '../theme';
import { fixedInk, icon, ink } from './icon';
import { box, circle, LIVE_AREA } from './shapes';

const PAGE = 'M7 4H13.5L18.5 9V19a1 1 0 0 1-1 1H7a1 1 0 0 1-1-1V5a1 1 0 0 1 1-1ZM13.25 4.25V8.25a1 1 0 0 0 1 1H18.25';
export const DocumentIcon = icon({ lines: PAGE });
export const DocumentBigIcon = icon({ lines: `${PAGE}M9 13H15.5M9 16.25H13.5` });
export const DocumentImageIcon = icon({ lines: `${PAGE}M8.75 17L11.25 13.5L13.25 16L14.25 14.75L16 17Z` });
export const ReportSalesIcon = icon({ lines: `${PAGE}M9.25 16.75V14.5M12.25 16.75V12M15.25 16.75V13.5` });

const NOTE =
  'M6 4.5H18A1.5 1.5 0 0 1 19.5 6V14L14 19.5H6A1.5 1.5 0 0 1 4.5 18V6A1.5 1.5 0 0 1 6 4.5ZM14 19.25V15.5A1.5 1.5 0 0 1 15.5 14H19.25M8.25 8.5H15.75M8.25 12H12';
export const NotesFocusedIcon = icon({ lines: NOTE });
export const NotesBigIcon = icon({ viewBox: LIVE_AREA, lines: NOTE });
export const NormalNoteIcon = NotesFocusedIcon;

export const CalendarIcon = icon({ lines: `${box(4, 5.5, 16, 14.5)}M4 10H20M8.25 3.75V7.25M15.75 3.75V7.25` });
export const CalendarIconNew = icon({
  viewBox: null,
  color: ink(COLOR_MAIN),
  lines: `${box(4, 5.5, 16, 14.5)}M8.25 3.75V7M15.75 3.75V7`,
  fills: 'M4 7A1.5 1.5 0 0 1 5.5 5.5H18.5A1.5 1.5 0 0 1 20 7V10.5H4Z',
});

const CLOCK = `${circle(12, 12, 8)}M12 7.25V12L15.25 14`;
export const TimeIcon = icon({ lines: CLOCK });
export const HoursIcon = TimeIcon;
export const HoursFocusedIcon = TimeIcon;

export const ChartIcon = icon({
  lines: 'M4.5 4.5V18A1.5 1.5 0 0 0 6 19.5H19.5M8.5 15.5V12M12.5 15.5V7.5M16.5 15.5V10',
});
export const ChartSmallIcon = icon({ frame: [14, 14], lines: 'M2.5 11.75V7.75M7 11.75V2.25M11.5 11.75V5.25' });
export const GraphIcon = icon({ lines: 'M4.5 4.5V18A1.5 1.5 0 0 0 6 19.5H19.5M8 14.5L11.25 10.5L14 12.75L19 6.75' });

export const CoinsIcon = icon({
  frame: null,
  color: fixedInk('rgba(0, 0, 0, 0.87)'),
  lineWidth: 1.5,
  lines: `${circle(6, 8, 4.25)}M10 3.9a4.25 4.25 0 1 1 0 8.2`,
});
export const ArchiveIcon = icon({
  lines: `${box(4, 4.5, 16, 4, 1)}M5.5 8.5V18.5a1 1 0 0 0 1 1H17.5a1 1 0 0 0 1-1V8.5M10 12.5H14`,
});
export const UnArchiveIcon = icon({
  lines: `${box(4, 4.5, 16, 4, 1)}M5.5 8.5V18.5a1 1 0 0 0 1 1H17.5a1 1 0 0 0 1-1V8.5M12 16.75V11.75M9.75 13.75L12 11.5L14.25 13.75`,
});
