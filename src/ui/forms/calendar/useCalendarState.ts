import { useState } from 'react';
import type { DateSelection } from './months';

/** The picked day of a screen that shows a calendar, and what to hand to the calendar. */
export function useCalendarState(initialDay: string) {
  return useCalendarStoreState(initialDay);
}

/** The same for a day that lives in a store: the setter hears of every picked day, the initial one included. */
export function useCalendarStoreState(initialDay: string, setDay?: (day: string) => void) {
  const [pickedDay, setPickedDay] = useState(initialDay);
  const onDatesChange = ({ startDate }: DateSelection) => {
    if (!startDate) return;
    setPickedDay(startDate);
    setDay?.(startDate);
  };
  const initialDates: DateSelection = { startDate: pickedDay, endDate: null };
  return [pickedDay, { initialDates, onDatesChange }] as const;
}
