import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSeasonBoundaries } from '@/core/currentFarm';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { type StockMovement, type StockRecord, useProductInventoryStats } from '@/farm/stock/data';
import { filtersToProductInventoryApiFilters, type StockFilter } from '@/farm/stock/filter';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { SafeScreenContainer } from '@/ui/layout';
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
  const season = useSeasonBoundaries();
  const [chosen, setChosen] = useState<StockFilter>({});
  const filter = { ...season, ...chosen };
  const { figures, error, refetch } = useProductInventoryStats(filtersToProductInventoryApiFilters(filter));
  const list = useCardList(activeCard, filter);

  const open = (row: StockMovement | StockRecord) => {
    if ('product' in row) return navigation.navigate('ProductInventoryInStock', { movementId: row.product.id });
    return navigation.navigate(MOVEMENT_ROUTES[row.type], { movementId: row.id });
  };
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      {figures === null ? (
        <NoDataScreenInfo />
      ) : !figures && error ? (
        <ScreenLoader error={error} onRetry={refetch} />
      ) : (
        <PagedList
          testID="productInventoryList"
          list={{
            ...list,
            loading: list.loading || !figures, // else a farm that never bought anything would first have no results
            refresh: () => Promise.all([list.refresh(), refetch()]),
          }}
          loadingText={t('productInventory.loadingText')}
          ListHeaderComponent={
            <View style={styles.head}>
              {figures ? (
                <ProductInventoryStatsCards figures={figures} activeCard={activeCard} setActiveCard={setActiveCard} />
              ) : (
                <View style={styles.figuresToCome} />
              )}
              <ProductInventoryFilters
                activeStatsCard={activeCard}
                filter={filter}
                setFilter={(change) => setChosen((held) => ({ ...held, ...change }))}
              />
            </View>
          }
          empty={
            <NoData isFiltered title={t('filters.emptyResult.title')} style={styles.empty}>
              {t('filters.emptyResult.message')}
            </NoData>
          }
          renderRow={(row) => {
            if ('product' in row) return <InStockItem item={row} onPress={() => open(row)} />;
            const Item = row.type === InventoryMovementTypeEnum.Purchase ? PurchasedItem : UsedItem;
            return <Item item={row} onPress={() => open(row)} />;
          }}
          contentContainerStyle={styles.content}
        />
      )}
    </SafeScreenContainer>
  );
}

const MOVEMENT_ROUTES = {
  [InventoryMovementTypeEnum.Purchase]: 'ProductInventoryPurchase',
  [InventoryMovementTypeEnum.Recount]: 'ProductInventoryRecount',
  [InventoryMovementTypeEnum.Dispose]: 'ProductInventoryDispose',
  [InventoryMovementTypeEnum.Consumption]: 'ProductInventoryConsumption',
} as const;

const styles = StyleSheet.create({
  head: { paddingBottom: 4 },
  figuresToCome: { height: 105 }, // a row stays where it is when they are there
  content: { paddingBottom: 48 }, // clear of the round button over the tab bar
  empty: { marginTop: 24 },
});
