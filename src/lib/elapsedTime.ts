import { padNumber } from './numbers';

/** "01:02:05", or "01:02" without the seconds. Hours go on beyond two digits; a negative time counts as none. */
export function formatElapsedTime(seconds: number, withoutSeconds = false): string {
  const whole = Math.max(0, Math.floor(seconds));
  const parts = [Math.floor(whole / 3600), Math.floor(whole / 60) % 60, whole % 60];
  return parts
    .slice(0, withoutSeconds ? 2 : 3)
    .map(padNumber)
    .join(':');
}
