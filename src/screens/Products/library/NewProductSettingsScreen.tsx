import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddNewProductBottomSheet } from '@/farm/products/add/AddNewProductBottomSheet';
import { type Product, useGetProductsStats, useMadeProduct, useProducts } from '@/farm/products/data';
import { withNewFirst } from '@/farm/products/newFirst';
import { useIntl } from '@/i18n';
import { FootButton } from '@/ui/controls/FootButton';
import { TAB_BAR_HEIGHT } from '@/ui/controls/TabStrip';
import { PagedList } from '@/ui/feedback/PagedList';
import { TextFilterExpanded } from '@/ui/forms/search/TextFilterExpanded';
import { AppHeader } from '@/ui/headers/AppHeader';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { NewProductTabBar } from './NewProductTabBar';
import { ProductExpanded } from './ProductExpanded';
import { ProductShort } from './ProductShort';
import { makeSourceTabs, type SourceTab } from './sourceTabs';

/** The products that a farm, or an advisor, works with */
export function NewProductSettingsScreen({ navigation }: ScreenProps<'NewProductSettings'>) {
  const { t } = useIntl();
  const stats = useGetProductsStats();
  const tabs = makeSourceTabs(stats, t);
  const [tab, setTab] = useState<SourceTab>();
  const [searchValue, setSearchValue] = useState('');
  const list = useProducts({ filterBy: { ...tab?.filterBy, searchValue } });
  const [expandedIds, setExpandedIds] = useState<readonly string[]>([]);
  const toggle = (id: string) =>
    setExpandedIds((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));
  const addSheet = useModalControls();
  const [made, setMade] = useState<Product>();
  const rows = withNewFirst(list.rows, useMadeProduct(made));
  // One that a search has hidden comes back closed: it would put its buttons in the place of those of another product.
  const stillExpandedIds = expandedIds.filter((id) => rows.some((product) => product.id === id));
  if (stillExpandedIds.length < expandedIds.length) setExpandedIds(stillExpandedIds);
  const search = (text: string) => {
    setSearchValue(text);
    setMade(undefined);
  };
  const openTab = (picked: SourceTab) => {
    setTab(picked);
    setMade(undefined);
  };

  const addProduct = t('treatments.newTreatmentsAndProducts.addProductButton');
  const isSearch = searchValue !== '' || !!tab;
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('treatments.newTreatmentsAndProducts.title')} sideSize={48} />
      {!stats && <View style={styles.tabsToCome} />}
      {tabs.length > 0 && <NewProductTabBar items={tabs} activeTab={tab?.id ?? tabs[0].id} onTabPress={openTab} />}
      <PagedList
        list={{ ...list, rows }}
        loadingText={t('products.loadingText')}
        empty={
          isSearch ? t('products.productPicker.searchEmptyState') : t('products.emptyText', { buttonLabel: addProduct })
        }
        ListHeaderComponent={<TextFilterExpanded onChange={search} />}
        ListHeaderComponentStyle={styles.search}
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        extraData={expandedIds}
        renderRow={(product) =>
          expandedIds.includes(product.id) ? (
            <ProductExpanded key={product.id} product={product} onCollapse={() => toggle(product.id)} />
          ) : (
            <ProductShort product={product} onExpand={() => toggle(product.id)} />
          )
        }
      />
      <FootButton onPress={addSheet.open}>{addProduct}</FootButton>
      <AddNewProductBottomSheet
        isOpen={addSheet.visible}
        onClose={addSheet.close}
        onDone={(product) => {
          setTab(undefined);
          setMade(product);
          navigation.popTo('NewProductSettings');
        }}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 },
  search: { paddingVertical: 16 },
  tabsToCome: { height: TAB_BAR_HEIGHT }, // a product stays where it is when they are there
});
