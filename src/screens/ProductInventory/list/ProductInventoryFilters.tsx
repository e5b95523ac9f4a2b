import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import type { StockFilter } from '@/farm/stock/filter';
import { useIntl } from '@/i18n';
import { DaysFilter } from '@/ui/forms/filters/DaysFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { TextFilter } from '@/ui/forms/search/TextFilter';
import { ProductInventoryStatsCardsEnum } from '../params';

type ProductInventoryFiltersProps = {
  activeStatsCard: ProductInventoryStatsCardsEnum;
  filter: StockFilter;
  setFilter: (change: Partial<StockFilter>) => void;
};

/** Which days and products the figures and the lists are about. What is in stock has no day. */
export function ProductInventoryFilters({ activeStatsCard, filter, setFilter }: ProductInventoryFiltersProps) {
  const { t } = useIntl();
  const bar = useRef<ScrollView>(null);
  return (
    <FilterBar ref={bar}>
      {activeStatsCard !== ProductInventoryStatsCardsEnum.InStock && (
        <DaysFilter
          placeholder={t('filters.date.placeholder')}
          dateFrom={filter.dateFrom}
          dateTo={filter.dateTo}
          onChange={(dateFrom, dateTo) => setFilter({ dateFrom, dateTo })}
        />
      )}
      <TextFilter
        placeholder={t('products.productPicker.searchPlaceholder')}
        onChange={(productName) => setFilter({ productName })}
        onAnimatingEnd={() => bar.current?.scrollToEnd()}
      />
    </FilterBar>
  );
}
