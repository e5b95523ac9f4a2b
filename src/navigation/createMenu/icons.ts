import { icon } from '@/ui/icons/icon';
import { circle, LIVE_AREA } from '@/ui/icons/shapes';

/** Open at the lower right, where the arrow stands */
const OPEN_CLOCK = 'M20 11A8 8 0 1 0 11 20M12 7.25V12L9.5 13.75';

export const ClockIcon = icon({ viewBox: LIVE_AREA, lines: `${circle(12, 12, 8)}M12 7.25V12L15.25 14` });
export const ClockInIcon = icon({
  viewBox: LIVE_AREA,
  lines: `${OPEN_CLOCK}M19.75 17.25H14M16.5 14.5L13.75 17.25L16.5 20`,
});
export const ClockOutIcon = icon({
  viewBox: LIVE_AREA,
  lines: `${OPEN_CLOCK}M13.75 17.25H20M17 14.5L19.75 17.25L17 20`,
});
