import { useState } from 'react';
import { dayFromApiFormat } from '@/lib/dates';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { useLocationQuery } from './data';
import {
  DEFAULT_SEASON_CUT_OFF_DATE,
  getSeasonBoundaries,
  getSeasonLabel,
  getSeasonMonths,
  getSeasons,
  injectSeasonLabels,
  type SeasonBoundaries,
} from './seasons';

/** The day and month on which the farm's season starts. Advisors and crew don't see it: for them it is the year's. */
const useSeasonCutOffDate = (): string =>
  useLocationQuery().data?.location?.seasonCutoffDate || DEFAULT_SEASON_CUT_OFF_DATE;

export function useSeasonBoundaries(date?: string): SeasonBoundaries {
  const today = useCurrentDay();
  return getSeasonBoundaries(date ?? today, useSeasonCutOffDate());
}

export const useCurrentSeasonStartDate = (): Date => dayFromApiFormat(useSeasonBoundaries().dateFrom);

export function useSeasonLabelGetter(): (date: string) => string {
  const cutOff = useSeasonCutOffDate();
  return (date) => getSeasonLabel(date, cutOff);
}

export function useSeasonLabelsInjector<Item>(items: readonly Item[], getDate: (item: Item) => string) {
  const getLabel = useSeasonLabelGetter();
  return injectSeasonLabels(items, (item) => getLabel(getDate(item)), getLabel(useCurrentDay()));
}

/** Every season from that of the first date, or of the farm's creation, to the current one. */
export function useLocationSeasons(firstDate?: string | null): Record<string, SeasonBoundaries> {
  const cutOff = useSeasonCutOffDate();
  const createdAt = useLocationQuery().data?.location?.createdAt;
  const today = useCurrentDay();
  return getSeasons(firstDate ?? createdAt ?? today, today, cutOff);
}

/**
 * The choice of a season above a list whose first record is of `firstDate`. Until the user chooses, it is that of
 * `latestDate`, or the newest one. `days` are those of the season; undefined where all count.
 */
export function useFilterBySeason(firstDate?: string | null, latestDate?: string) {
  const seasons = useLocationSeasons(firstDate);
  const labels = Object.keys(seasons).sort().reverse();
  const today = useCurrentDay();
  const latest = useSeasonLabelGetter()(latestDate ?? today);
  const [chosen, choose] = useState<{ label: string | undefined }>();
  const value = chosen ? chosen.label : latest;
  const filter = {
    options: labels.map((label) => ({ id: label, value: label })),
    value,
    onChange: (label: string | undefined) => choose({ label }),
  };
  return { filter, days: value ? seasons[value] : undefined };
}

export const useSeasonMonths = (label?: string): string[] =>
  getSeasonMonths(label, useSeasonCutOffDate(), useCurrentDay());
