import { addDays } from '../days';

/** The last two times that a day of the calendar came round. */
export function lastTwo(monthAndDay: string, today: string): string[] {
  const year = Number(today.slice(0, 4));
  const days = [year, year - 1, year - 2].map((one) => `${one}-${monthAndDay}`);
  return days.filter((day) => day < addDays(today, -2)).slice(0, 2);
}
