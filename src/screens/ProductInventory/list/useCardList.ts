import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import {
  type StockMovement,
  type StockRecord,
  useProductInventoryMovementsPaginated,
  useStockProductInventoryPaginated,
} from '@/farm/stock/data';
import { filtersToProductInventoryApiFilters, type StockFilter } from '@/farm/stock/filter';
import type { PagedRows } from '@/ui/feedback/PagedList';
import { ProductInventoryStatsCardsEnum } from '../params';

const { Purchased, InStock, Used } = ProductInventoryStatsCardsEnum;
const { Purchase, Consumption, Dispose, Recount } = InventoryMovementTypeEnum;

/** The list that belongs to the chosen figure. Only that one is read. */
export function useCardList(card: ProductInventoryStatsCardsEnum, filter: StockFilter) {
  const filterBy = filtersToProductInventoryApiFilters(filter);
  const purchased = useProductInventoryMovementsPaginated({
    filterBy: { ...filterBy, movementTypes: [Purchase] },
    skip: card !== Purchased,
  });
  const used = useProductInventoryMovementsPaginated({
    filterBy: { ...filterBy, movementTypes: [Consumption, Dispose, Recount] },
    skip: card !== Used,
  });
  const inStock = useStockProductInventoryPaginated({
    filterBy: { productName: filter.productName },
    skip: card !== InStock,
  });
  return { [Purchased]: purchased, [InStock]: inStock, [Used]: used }[card] as PagedRows<StockMovement | StockRecord>;
}
