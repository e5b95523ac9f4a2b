import { useWeightParts } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { getCountedNoun, useIntl } from '@/i18n';
import { TON_IN_KILOGRAMS } from '@/lib/units';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';

type HarvestStatsCardsProps = { data: Api.GetAggregatedHarvestQuery['getAggregatedHarvest'] };

/** What the list adds up to */
export function HarvestStatsCards({ data }: HarvestStatsCardsProps) {
  const { t, toNumber } = useIntl();
  const getWeight = useWeightParts({ limitKg: TON_IN_KILOGRAMS });
  const { count, totalWeight, totalBoxes, totalPieces } = data;
  const [weight, unit] = getWeight(totalWeight, 0);
  const stats = [
    { label: getCountedNoun(t, 'entries', count), labelValue: toNumber(count, { precision: 0 }) },
    { label: unit, labelValue: weight },
    {
      label: getCountedNoun(t, 'boxes', totalBoxes),
      labelValue: toNumber(totalBoxes, { precision: Number.isInteger(totalBoxes) ? 0 : 1 }),
    },
    { label: getCountedNoun(t, 'pieces', totalPieces), labelValue: toNumber(totalPieces, { precision: 0 }) },
  ];
  return <StatsCards cards={[{ title: t('harvest.tabName'), stats }]} />;
}
