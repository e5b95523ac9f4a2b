import { useEffect, useState } from 'react';
import { useSeasonBoundaries, useShownDay } from '@/core/currentFarm';
import type { TabScreenProps } from '@/ui/navigation';
import type { DayRange } from './filters';

/**
 * The days of the list: those with which another screen opened the tab (`openedWith`), else the present season, or that of a
 * harvest just entered. What the user chooses stays until the season, the first harvest or what the tab was opened with is
 * another one.
 */
export function useHarvestDays({ navigation, route: { params } }: TabScreenProps<'Harvest'>, firstDay?: string) {
  const given = params?.filters;
  const season = useSeasonBoundaries(useShownDay('Harvest')); // a tab may stay open for days
  const [held, setHeld] = useState<{ openedWith?: DayRange; ground: string; chosen?: DayRange }>({ ground: '' });
  // A press on the tab itself gives no parameters at all, and shows the season again.
  const openedWith = params && (given ?? held.openedWith);
  const ground = [season.dateFrom, season.dateTo, firstDay].join(' ');
  if (openedWith !== held.openedWith || ground !== held.ground) setHeld({ openedWith, ground });
  // This screen holds them: another farm has one of its own, which begins without them.
  useEffect(() => {
    if (given) navigation.setParams({ filters: undefined });
  }, [given, navigation]);
  return {
    openedWith,
    days: held.chosen ?? openedWith ?? season,
    chooseDays: (dateFrom?: string, dateTo?: string) => setHeld({ openedWith, ground, chosen: { dateFrom, dateTo } }),
  };
}
