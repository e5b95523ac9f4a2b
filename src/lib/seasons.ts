/**
 * The day on which the season of a year starts. `cutOff` is a month and day such as "07-01"; "02-29" is the 28th where
 * there is no 29th.
 */
export function getSeasonStart(year: number, cutOff: string): string {
  const [month, day] = cutOff.split('-').map(Number);
  const isDay = new Date(Date.UTC(year, month - 1, day)).getUTCDate() === day;
  return `${year}-${isDay ? cutOff : '02-28'}`;
}

/** The year in which the season of a day starts */
export function getSeasonYear(day: string, cutOff: string): number {
  const year = Number(day.slice(0, 4));
  return day < getSeasonStart(year, cutOff) ? year - 1 : year;
}
