import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddNewProductBottomSheet } from '@/farm/products/add/AddNewProductBottomSheet';
import { type Product, useProducts } from '@/farm/products/data';
import { withNewFirst } from '@/farm/products/newFirst';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FootButton } from '@/ui/controls/FootButton';
import { PagedList } from '@/ui/feedback/PagedList';
import { TextFilterExpanded } from '@/ui/forms/search/TextFilterExpanded';
import { AppHeader } from '@/ui/headers/AppHeader';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { ProductListItem } from './ProductListItem';

type ProductsListProps = {
  header: string;
  title?: string;
  /** Products with a stock, or those without one; both where it is left out */
  hasInventory?: boolean;
  onItemPress: (product: Product) => void;
  /** Leads back here from a product that was added; left out where only what is in stock can be chosen */
  comeBack?: () => void;
};

/** A screen to choose the product that has come in, was counted or went to waste */
export function ProductsList({ header, title, hasInventory, onItemPress, comeBack }: ProductsListProps) {
  const { t } = useIntl();
  const [searchValue, setSearch] = useState('');
  const list = useProducts({ filterBy: { searchValue, hasInventory } });
  const addSheet = useModalControls();
  const [made, setMade] = useState<Product>();
  const search = (text: string) => {
    setSearch(text);
    setMade(undefined);
  };
  const addProduct = t('treatments.newTreatmentsAndProducts.addProductButton');
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={header} />
      <PagedList
        list={{ ...list, rows: withNewFirst(list.rows, made) }}
        empty={comeBack && !searchValue ? t('products.emptyText', { buttonLabel: addProduct }) : t('labels.noData')}
        ListHeaderComponent={
          <View style={styles.head}>
            <TextFilterExpanded onChange={search} />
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
      {comeBack && (
        <>
          <FootButton onPress={addSheet.open}>{addProduct}</FootButton>
          <AddNewProductBottomSheet
            isOpen={addSheet.visible}
            onClose={addSheet.close}
            onDone={(product) => {
              setMade(product);
              comeBack();
            }}
          />
        </>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  head: { gap: 16, padding: 16 },
  title: { fontSize: 20 },
});
