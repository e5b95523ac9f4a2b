import { useState } from 'react';
import { getDefaultJobsFilterValues, type JobsFilterValues } from '@/farm/jobs/filters';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { changeFilter, followToday } from './logic';

/** What the list is narrowed down to. Whoever opens the tab with filters of his own starts it anew. */
export function useJobsFilterValues(given: Partial<JobsFilterValues> | undefined) {
  const [held, setFilters] = useState(() => getDefaultJobsFilterValues(given));
  const [applied, setApplied] = useState(given);
  if (given !== applied) {
    setApplied(given);
    if (given) setFilters(getDefaultJobsFilterValues(given));
  }
  return {
    filterValues: followToday(held, dayToApiFormat(useCurrentDate())),
    setFilters,
    change: (change: Partial<JobsFilterValues>) => setFilters((latest) => changeFilter(latest, change)),
  };
}
