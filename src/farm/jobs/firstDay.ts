import { useLocationQuery, useUserData } from '@/core/currentFarm';
import { toDayKey } from '@/lib/dates';
import { useFirstHarvest } from '../harvests/data';
import { useFirstCompletion } from './lists';

/** When the farm began, or its first work was done: a new farm also enters the papers of the season before it. */
export function useFirstDayOfWork(): string | undefined {
  const createdAt = useLocationQuery().data?.location?.createdAt;
  const { isAdvisor } = useUserData(); // he sees no harvest
  const dates = [createdAt, useFirstCompletion(), useFirstHarvest(isAdvisor).harvest?.date];
  const days = dates.flatMap((date) => (date ? [toDayKey(date)] : []));
  return days.sort().at(0);
}
