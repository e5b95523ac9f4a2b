import { useState } from 'react';
import { useSeasonBoundaries, useShownDay } from '@/core/currentFarm';
import type { DayRange } from './filters';

/**
 * The days of the list: those with which another screen opened the tab, else the present season, or that of a harvest
 * just entered. What the user chooses stays until the season, the first harvest or what the tab was opened with is another
 * one.
 */
export function useHarvestDays(given: DayRange | undefined, firstDay: string | undefined) {
  const season = useSeasonBoundaries(useShownDay('Harvest')); // a tab may stay open for days
  const [held, setHeld] = useState<{ given?: DayRange; ground: string; chosen?: DayRange }>({ given, ground: '' });
  const ground = [season.dateFrom, season.dateTo, firstDay].join(' ');
  if (given !== held.given || ground !== held.ground) setHeld({ given, ground });
  return {
    days: held.chosen ?? given ?? season,
    chooseDays: (dateFrom?: string, dateTo?: string) => setHeld({ given, ground, chosen: { dateFrom, dateTo } }),
  };
}
