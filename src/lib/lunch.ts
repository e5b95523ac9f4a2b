/** Takes the lunch break off a day's work: minutes in, minutes out. */
export type LunchRule = (minutes: number) => number;

interface LunchSettings {
  subtractLunchTime?: boolean | null;
  /** Minutes, as the break itself */
  minDurationForSubtractingLunch?: number | null;
  lunchTimeDuration?: number | null;
}

/** The farm's rule for long days. Without one, all minutes count. */
export function makeLunchRule(settings: LunchSettings | null | undefined): LunchRule {
  const { subtractLunchTime, minDurationForSubtractingLunch, lunchTimeDuration } = settings ?? {};
  if (!subtractLunchTime || !minDurationForSubtractingLunch || !lunchTimeDuration) return (minutes) => minutes;
  return (minutes) => (minutes < minDurationForSubtractingLunch ? minutes : Math.max(0, minutes - lunchTimeDuration));
}
