import type { StockFigures } from '@/farm/stock/data';
import { useIntl } from '@/i18n';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';
import { ProductInventoryStatsCardsEnum } from '../params';

const { Purchased, InStock, Used } = ProductInventoryStatsCardsEnum;

const CARDS = [
  { id: Purchased, label: 'productInventory.statsCards.purchased', figure: 'purchased' },
  { id: InStock, label: 'productInventory.statsCards.inStock', figure: 'stock' },
  { id: Used, label: 'productInventory.statsCards.used', figure: 'used' },
] as const satisfies { id: string; label: string; figure: keyof StockFigures }[];

type ProductInventoryStatsCardsProps = {
  figures: StockFigures;
  activeCard: ProductInventoryStatsCardsEnum;
  setActiveCard: (card: ProductInventoryStatsCardsEnum) => void;
};

/** Money that came in, lies in store and went out; each figure opens its list. */
export function ProductInventoryStatsCards({ figures, activeCard, setActiveCard }: ProductInventoryStatsCardsProps) {
  const { t, toNumber } = useIntl();
  const stats = CARDS.map(({ id, label, figure }) => ({
    id,
    label: t(label),
    labelValue: toNumber(figures[figure] ?? 0, { precision: 0 }),
    active: id === activeCard,
    onPress: () => setActiveCard(id),
  }));
  return (
    <StatsCards isArrowType cards={[{ title: `${t('productInventory.tabName')} (${figures.currency})`, stats }]} />
  );
}
