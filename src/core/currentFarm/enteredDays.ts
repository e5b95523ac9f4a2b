import { create } from 'zustand';
import { toDayKey } from '@/lib/dates';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { atSignOut } from '../auth/atSignOut';
import { useLocation } from './LocationProvider';

type SeasonalList = 'Harvest' | 'Sales' | 'ProductInventory';
type Entered = { day: string; today: string };

/** The day of what was entered last in a farm's list */
const useEnteredDays = create<{ [key: string]: Entered | undefined }>(() => ({}));
atSignOut(() => useEnteredDays.setState({}, true));

/** Remembers of which day the new record is, so that its list shows it. */
export function useNoteEntered(list: SeasonalList): (date: Date | string) => void {
  const key = `${useLocation().id}/${list}`;
  const today = useCurrentDay();
  return (date) => useEnteredDays.setState({ [key]: { day: toDayKey(date), today } });
}

/**
 * The day whose season a list shows by itself: today. Whoever enters last autumn's apples in January is shown that season
 * for the rest of the day: else they would seem lost, and be entered twice.
 */
export function useShownDay(list: SeasonalList): string {
  const key = `${useLocation().id}/${list}`;
  const entered = useEnteredDays((days) => days[key]);
  const today = useCurrentDay();
  return entered?.today === today ? entered.day : today;
}
