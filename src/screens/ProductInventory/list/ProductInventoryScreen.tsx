import { useState } from 'react';
import { useSeasonBoundaries, useShownDay } from '@/core/currentFarm';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { type StockMovement, type StockRecord, useProductInventoryStats } from '@/farm/stock/data';
import { filtersToProductInventoryApiFilters, type StockFilter } from '@/farm/stock/filter';
import { useIntl } from '@/i18n';
import { useValues } from '@/ui/forms/useValues';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { ProductInventoryStatsCardsEnum, type ProductInventoryParams } from '../params';
import { InStockItem, PurchasedItem, UsedItem } from './items';
import { NoDataScreenInfo } from './NoDataScreenInfo';
import { ProductInventoryFilters } from './ProductInventoryFilters';
import { ProductInventoryStatsCards } from './ProductInventoryStatsCards';
import { useCardList } from './useCardList';

/** Whoever has entered something is shown the list that has it, each time anew. */
function useActiveCard(params: ProductInventoryParams | undefined) {
  const [active, setActive] = useState<ProductInventoryStatsCardsEnum>(
    params?.defaultTab ?? ProductInventoryStatsCardsEnum.InStock,
  );
  const [followed, setFollowed] = useState(params);
  if (params !== followed) {
    setFollowed(params);
    if (params?.defaultTab) setActive(params.defaultTab);
  }
  return [active, setActive] as const;
}

/** What the farm has in store, what it has bought, and what became of it */
export function ProductInventoryScreen({ navigation, route }: TabScreenProps<'ProductInventory'>) {
  const { t } = useIntl();
  const [activeCard, setActiveCard] = useActiveCard(route.params);
  const season = useSeasonBoundaries(useShownDay('ProductInventory'));
  const { values: chosen, change } = useValues<StockFilter>({});
  const filter = { ...season, ...chosen };
  const { figures, loading, error, refetch } = useProductInventoryStats(filtersToProductInventoryApiFilters(filter));
  const list = useCardList(activeCard, filter);

  const open = (row: StockMovement | StockRecord) => {
    if ('product' in row) return navigation.navigate('ProductInventoryInStock', { movementId: row.product.id });
    return navigation.navigate(MOVEMENT_ROUTES[row.type], { movementId: row.id });
  };
  return (
    <ListTab
      testID="productInventoryList"
      // Until the figures are there, nobody knows whether the farm has ever bought anything.
      list={{
        ...list,
        loading: list.loading || figures === undefined,
        error: list.error ?? (figures ? undefined : error),
      }}
      loadingText={t('productInventory.loadingText')}
      figures={
        figures && (
          <ProductInventoryStatsCards figures={figures} activeCard={activeCard} setActiveCard={setActiveCard} />
        )
      }
      areFiguresToCome={loading}
      readFigures={refetch}
      filters={<ProductInventoryFilters activeStatsCard={activeCard} filter={filter} setFilter={change} />}
      intro={figures === null && <NoDataScreenInfo />}
      emptyTexts="filters.emptyResult"
      renderRow={(row) => {
        if ('product' in row) return <InStockItem item={row} onPress={() => open(row)} />;
        const Item = row.type === InventoryMovementTypeEnum.Purchase ? PurchasedItem : UsedItem;
        return <Item item={row} onPress={() => open(row)} />;
      }}
    />
  );
}

const MOVEMENT_ROUTES = {
  [InventoryMovementTypeEnum.Purchase]: 'ProductInventoryPurchase',
  [InventoryMovementTypeEnum.Recount]: 'ProductInventoryRecount',
  [InventoryMovementTypeEnum.Dispose]: 'ProductInventoryDispose',
  [InventoryMovementTypeEnum.Consumption]: 'ProductInventoryConsumption',
} as const;
