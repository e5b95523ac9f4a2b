import { icon } from '@/ui/icons/icon';
import { circle, LIVE_AREA } from '@/ui/icons/shapes';

const HANDS = 'M12 7.25V12L15 14';
/** Open on the right, where the arrow comes in or goes out */
const OPEN_CLOCK = 'M18.25 7A8 8 0 1 0 18.25 17';

export const ClockIcon = icon({ viewBox: LIVE_AREA, lines: circle(12, 12, 8) + HANDS });
export const ClockInIcon = icon({ lines: `${OPEN_CLOCK}M12 7.25V12M21.5 12H13M16 9L13 12L16 15` });
export const ClockOutIcon = icon({ lines: `${OPEN_CLOCK}M12 7.25V12H21.5M18.5 9L21.5 12L18.5 15` });
