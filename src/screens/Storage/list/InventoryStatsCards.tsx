import { useWeightFormatter } from '@/core/currentFarm';
import type { StorageTotals } from '@/farm/storage/data';
import { getBatchAvailablePieces, isCounted } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';

const NOTHING = { totalVolume: 0, soldVolume: 0, wasteVolume: 0, totalPieces: 0, soldPieces: 0, wastePieces: 0 };

/** What was harvested, what is left of it, and what was sold: in pieces where nothing was weighed, as its rows are */
export function InventoryStatsCards({ data }: { data: readonly StorageTotals[] }) {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 1100 });
  const totals = data.length ? data[0] : NOTHING;
  const { totalVolume, soldVolume, wasteVolume, totalPieces, soldPieces } = totals;
  const figures = [
    [t('inventory.statsCards.harvested'), totalVolume, totalPieces],
    [t('inventory.statsCards.storage'), totalVolume - soldVolume - wasteVolume, getBatchAvailablePieces(totals)],
    [t('inventory.statsCards.sold'), soldVolume, soldPieces],
  ] as const;
  const stats = figures.map(([label, kilograms, pieces]) => ({
    label,
    labelValue: isCounted(totals) ? `${separateNumber(pieces)} ${t('units.pieces')}` : formatWeight(kilograms, 0),
  }));
  return <StatsCards cards={[{ title: t('inventory.tabName'), stats }]} />;
}
