import { useEffect, useState } from 'react';
import { getDefaultJobsFilterValues, type JobsFilterValues } from '@/farm/jobs/filters';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import type { TabScreenProps } from '@/ui/navigation';
import { changeFilter, followToday } from './logic';

/** What the list is narrowed down to. Whoever opens the tab with filters of his own (`openedWith`) starts it anew. */
export function useJobsFilterValues({ navigation, route: { params } }: TabScreenProps<'Jobs'>) {
  const given = params?.filters;
  const [held, setFilters] = useState(() => getDefaultJobsFilterValues(given));
  const [openedWith, setOpenedWith] = useState(given);
  const [seen, setSeen] = useState(given);
  if (given !== seen) {
    setSeen(given);
    if (given) {
      setOpenedWith(given);
      setFilters(getDefaultJobsFilterValues(given));
    }
  }
  // They hold once: the same ones may be given again, and another farm's list begins without them.
  useEffect(() => {
    if (given) navigation.setParams({ filters: undefined });
  }, [given, navigation]);
  return {
    openedWith,
    filterValues: followToday(held, dayToApiFormat(useCurrentDate())),
    setFilters,
    change: (change: Partial<JobsFilterValues>) => setFilters((latest) => changeFilter(latest, change)),
  };
}
