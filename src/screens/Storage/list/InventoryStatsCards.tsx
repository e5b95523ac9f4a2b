import { useWeightFormatter } from '@/core/currentFarm';
import type { StorageTotals } from '@/farm/storage/data';
import { useIntl } from '@/i18n';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';

const NOTHING = { totalVolume: 0, soldVolume: 0, wasteVolume: 0 };

/** What was harvested, what is left of it, and what was sold */
export function InventoryStatsCards({ data }: { data: readonly StorageTotals[] }) {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 1100 });
  const [{ totalVolume, soldVolume, wasteVolume }] = data.length ? data : [NOTHING];
  const figures = [
    { label: t('inventory.statsCards.harvested'), kilograms: totalVolume },
    { label: t('inventory.statsCards.storage'), kilograms: totalVolume - soldVolume - wasteVolume },
    { label: t('inventory.statsCards.sold'), kilograms: soldVolume },
  ];
  const stats = figures.map(({ label, kilograms }) => ({ label, labelValue: formatWeight(kilograms, 0) }));
  return <StatsCards cards={[{ title: t('inventory.tabName'), stats }]} />;
}
