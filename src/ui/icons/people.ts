// Offered as a whole: whoever draws a new screen finds its icon here.

import { COLOR_BLACK_38, COLOR_MAIN } from '../theme';
import { icon, ink } from './icon';
import { box, circle } from './shapes';

const PERSON = `${circle(12, 8, 3.75)}M4.75 20C4.75 16.5 7.75 14.5 12 14.5S19.25 16.5 19.25 20`;
export const PersonIcon = icon({ frame: [16, 16], viewBox: '0 0 24 24', lines: PERSON });
const ProfileIcon = icon({ lines: PERSON });
export const ProfileFocusedIcon = ProfileIcon;
/** Fills its frame, so that it can stand in for a round picture. */
export const AvatarIcon = icon({
  color: ink(COLOR_BLACK_38),
  fills: `${circle(12, 12, 12)}${circle(12, 9.25, 3.9)}M4.6 18.6C5.9 16 8.6 14.75 12 14.75S18.1 16 19.4 18.6A9.9 9.9 0 0 1 12 21.9A9.9 9.9 0 0 1 4.6 18.6Z`,
});

const BESIDE = 'M15.5 5a3.2 3.2 0 0 1 0 6.2M17.25 14.4C19.2 15.1 20.5 16.6 20.5 18.75';
const PAIR = `${circle(9.5, 8.25, 3.25)}M3.5 19C3.5 15.9 5.9 14.25 9.5 14.25S15.5 15.9 15.5 19`;
export const UsersIcon = icon({ lines: PAIR + BESIDE });
export const TeamsIcon = icon({
  lines: `${circle(12, 8.5, 2.9)}M6.9 19C6.9 16 8.9 14.25 12 14.25S17.1 16 17.1 19M6.6 6.2a2.3 2.3 0 0 0 0 4.5M3.75 16.5C3.75 14.9 4.6 13.8 6 13.4M17.4 6.2a2.3 2.3 0 0 1 0 4.5M20.25 16.5C20.25 14.9 19.4 13.8 18 13.4`,
});
export const TeamsAndTimesheetsIcon = icon({
  lines: `${circle(9, 7.75, 3.25)}M3.75 18.5C3.75 15.5 5.75 13.9 9 13.9M${'10.5 13.95'}${circle(16.25, 16, 4)}M16.25 13.9V16L17.75 17`,
});
/** A worker in a straw hat */
export const EmployeeIcon = icon({
  lines:
    'M4.5 8.5H19.5M8 8.5C8 5.9 9.6 4.25 12 4.25S16 5.9 16 8.5M8.5 8.75V9.75a3.5 3.5 0 0 0 7 0V8.75M4.75 20C4.75 17.5 7.75 16 12 16S19.25 17.5 19.25 20',
});
/** A handshake would be a blot at this size: a person with a bag */
export const CustomersIcon = icon({
  lines: `${circle(9, 7.75, 3.25)}M3.5 19C3.5 15.75 5.6 14 9 14M12.25 13.25H20L20.5 20H11.75ZM14.25 15.25V12.5a1.9 1.9 0 0 1 3.75 0V15.25`,
});
export const ProfileIdIcon = icon({
  lines: `${box(4, 5.5, 16, 13)}${circle(9, 10.4, 1.75)}M6.5 15.5a2.6 2.6 0 0 1 5 0M14.25 10H17M14.25 13.5H17`,
});
export const ContactEmergencyIcon = icon({
  frame: [20, 20],
  viewBox: null,
  color: ink(COLOR_MAIN),
  lineWidth: 1.5,
  lines: `${box(1.5, 3.5, 17, 13)}M4 13.75a3.25 3.25 0 0 1 6.25 0M14.25 6.25V10.25M12.5 7.25L16 9.25M16 7.25L12.5 9.25`,
  fills: circle(7.1, 8.4, 1.9),
});
