import { useState } from 'react';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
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

const getToday = () => dayToApiFormat(getNow());

/** The day and month on which the farm's season starts. Advisors and crew don't see it: for them it is the year's. */
export const useSeasonCutOffDate = (): string =>
  useLocationQuery().data?.location?.seasonCutoffDate || DEFAULT_SEASON_CUT_OFF_DATE;

export const useSeasonBoundaries = (date?: string): SeasonBoundaries =>
  getSeasonBoundaries(date ?? getToday(), useSeasonCutOffDate());

export const useCurrentSeasonStartDate = (): Date => dayFromApiFormat(useSeasonBoundaries().dateFrom);

export function useSeasonLabelGetter(): (date: string) => string {
  const cutOff = useSeasonCutOffDate();
  return (date) => getSeasonLabel(date, cutOff);
}

export function useSeasonLabelsInjector<Item>(items: readonly Item[], getDate: (item: Item) => string) {
  const getLabel = useSeasonLabelGetter();
  return injectSeasonLabels(items, (item) => getLabel(getDate(item)), getLabel(getToday()));
}

/** Every season from that of the first date, or of the farm's creation, to the current one. */
export function useLocationSeasons(firstDate?: string | null): Record<string, SeasonBoundaries> {
  const cutOff = useSeasonCutOffDate();
  const createdAt = useLocationQuery().data?.location?.createdAt;
  const today = getToday();
  return getSeasons(firstDate ?? createdAt ?? today, today, cutOff);
}

/** The choice of a season above a list. Until the user chooses, it is the newest one offered. */
export function useFilterBySeason(seasons: Record<string, SeasonBoundaries>, withoutAll = false) {
  const { t } = useIntl();
  const labels = Object.keys(seasons).sort().reverse();
  const [chosen, choose] = useState<{ id: string | undefined }>();
  const options = labels.map((label) => ({ id: label, value: label }));
  return {
    filterBySeasonOptions: withoutAll ? options : [{ id: '', value: t('filters.season.all') }, ...options],
    filterBySeason: chosen ? chosen.id : labels[0],
    setFilterBySeason: (id: string | undefined) => choose({ id }),
    isInitialSeason: !chosen && labels.length > 0,
  };
}

export const useSeasonMonths = (label?: string): string[] => getSeasonMonths(label, useSeasonCutOffDate(), getToday());
