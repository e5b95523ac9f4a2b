import { useLocationCurrency, useWeightParts } from '@/core/currentFarm';
import type { SalesTotals } from '@/farm/sales/data';
import { getCountedNoun, useIntl } from '@/i18n';
import { TON_IN_KILOGRAMS } from '@/lib/units';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';

const NOTHING: SalesTotals = { count: 0, totalVolume: 0, totalRevenue: 0, currency: null, month: null };

/** What the list adds up to: one card for each currency */
export function SalesStatsCards({ data }: { data: readonly SalesTotals[] }) {
  const { t, toNumber } = useIntl();
  const ownCurrency = useLocationCurrency();
  const getWeight = useWeightParts({ limitKg: TON_IN_KILOGRAMS });
  const write = (value: number | null | undefined) => toNumber(value ?? 0, { precision: 0 });
  const cards = (data.length ? data : [NOTHING]).map(({ count, totalVolume, totalRevenue, currency }) => {
    const [weight, unit] = getWeight(totalVolume ?? 0, 0);
    const stats = [
      { label: getCountedNoun(t, 'entries', count ?? 0), labelValue: write(count) },
      { label: unit, labelValue: weight },
      { label: currency ?? ownCurrency ?? '', labelValue: write(totalRevenue) },
    ];
    return { title: t('sales.tabName'), stats };
  });
  return <StatsCards cards={cards} />;
}
