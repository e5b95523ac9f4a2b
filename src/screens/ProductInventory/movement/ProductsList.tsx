import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Product, useProducts } from '@/farm/products/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { PagedList } from '@/ui/feedback/PagedList';
import { TextFilterExpanded } from '@/ui/forms/search/TextFilterExpanded';
import { AppHeader } from '@/ui/headers/AppHeader';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import { ProductListItem } from './ProductListItem';

type ProductsListProps = {
  header: string;
  title?: string;
  /** Products with a stock, or those without one; both where it is left out */
  hasInventory?: boolean;
  onItemPress: (product: Product) => void;
};

/** A screen to choose the product that has come in, was counted or went to waste */
export function ProductsList({ header, title, hasInventory, onItemPress }: ProductsListProps) {
  const { t } = useIntl();
  const [searchValue, setSearch] = useState('');
  const list = useProducts({ filterBy: { searchValue, hasInventory } });
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={header} />
      <PagedList
        list={list}
        empty={t('labels.noData')}
        ListHeaderComponent={
          <View style={styles.head}>
            <TextFilterExpanded onChange={setSearch} />
            {!!title && (
              <AppText weight="bold" accessibilityRole="header" style={styles.title}>
                {title}
              </AppText>
            )}
          </View>
        }
        ItemSeparatorComponent={Divider}
        renderRow={(product) => <ProductListItem item={product} onItemPress={onItemPress} />}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, padding: 16 },
  title: { fontSize: 20 },
});
