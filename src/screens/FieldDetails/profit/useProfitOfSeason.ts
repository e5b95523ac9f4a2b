import { useState } from 'react';
import { useFilterBySeason, useLocationSeasons } from '@/core/currentFarm';
import { useFieldProfit } from '@/farm/fieldEconomics/data';
import type { Visible } from './scales';

/** The field's money in a season that can be chosen, and which of it is drawn */
export function useProfitOfSeason(fieldId: string) {
  const { filterBySeasonOptions, filterBySeason, setFilterBySeason } = useFilterBySeason(useLocationSeasons(), true);
  const [visible, setVisible] = useState<Visible>({ revenue: true, cost: true, profit: true });
  return {
    ...useFieldProfit(fieldId, filterBySeason),
    season: { data: filterBySeasonOptions, value: filterBySeason, onChange: setFilterBySeason },
    visible,
    toggle: (series: keyof Visible) => setVisible((before) => ({ ...before, [series]: !before[series] })),
  };
}
