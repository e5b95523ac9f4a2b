import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocationTypeCheck } from '@/core/currentFarm';
import { AddNewProductBottomSheet } from '@/farm/products/add/AddNewProductBottomSheet';
import { type Product, useProducts } from '@/farm/products/data';
import { withNewFirst } from '@/farm/products/newFirst';
import { TreatmentRow } from '@/farm/products/TreatmentRow';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { PagedList } from '@/ui/feedback/PagedList';
import { tellMissing } from '@/ui/forms/missing';
import { finish } from '@/ui/forms/screens/InputScreenLayout';
import { TextFilterExpanded } from '@/ui/forms/search/TextFilterExpanded';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { canConfirm, getRegistryProductType, isPicked, makeTreatmentList, togglePick } from './picks';

/** The products of a job, to choose from all that the farm, or the advisor, works with */
export function ProductsPickerScreen({
  navigation,
  route,
}: ScreenProps<'ProductsPicker'> | ScreenProps<'ProductsPickerModal'>) {
  const { t } = useIntl();
  const { jobType, title, selectedTreatments, setSelectedTreatments, modal, singlePick = false } = route.params;
  const { isSIEXLocation } = useLocationTypeCheck();
  const [searchValue, setSearchValue] = useState('');
  const productType = isSIEXLocation ? getRegistryProductType(jobType) : undefined;
  const list = useProducts({ filterBy: { searchValue, productType } });
  const [picks, setPicks] = useState(selectedTreatments);
  const addSheet = useModalControls();
  const [made, setMade] = useState<Product>();
  const search = (text: string) => {
    setSearchValue(text);
    setMade(undefined);
  };

  const missing = tellMissing([!canConfirm(picks, singlePick) && t('products.title')]);
  const isReady = !list.loading && !missing;
  const confirm = () => finish(navigation, () => setSelectedTreatments([...picks]));
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={title}
        subtitle={t('treatments.newTreatmentsAndProducts.addNewProduct.chooseProductsAndTreatments')}
        modal={modal}
        headerRight={
          modal && (
            <ActionButton disabled={!isReady} greyBecause={missing} onPress={confirm}>
              {t('labels.save')}
            </ActionButton>
          )
        }
      />
      <PagedList
        list={{ ...list, rows: makeTreatmentList(withNewFirst(list.rows, made)) }}
        loadingText={t('products.loadingText')}
        empty={t(searchValue ? 'products.productPicker.searchEmptyState' : 'products.productPicker.addNewProduct')}
        ListHeaderComponent={<TextFilterExpanded onChange={search} />}
        ListHeaderComponentStyle={styles.search}
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        extraData={picks}
        renderRow={(item) => (
          <TreatmentRow
            name={item.name}
            treatment={{ ...item, varietyCategory: item.originalTreatment.varietyCategory }}
            productCountry={item.country}
            libraryImage={item.libraryImage}
            isSelected={isPicked(picks, item)}
            onPress={() => setPicks((current) => togglePick(current, item, singlePick))}
          />
        )}
      />
      {!modal && (
        <>
          <FooterBar>
            <View style={styles.ownLine}>
              <AddButton testID="newProductButton" onPress={addSheet.open}>
                {t('treatments.newTreatmentsAndProducts.addProductButton')}
              </AddButton>
            </View>
            <FooterBarButton secondary testID="cancelButton" onPress={navigation.goBack}>
              {t('labels.cancel')}
            </FooterBarButton>
            <FooterBarButton testID="doneButton" disabled={!isReady} greyBecause={missing} onPress={confirm}>
              {`${t('labels.done')} (${picks.length})`}
            </FooterBarButton>
          </FooterBar>
          <AddNewProductBottomSheet
            isOpen={addSheet.visible}
            onClose={addSheet.close}
            onDone={(product) => {
              setMade(product);
              navigation.popTo(route.name, route.params);
            }}
            jobType={jobType}
          />
        </>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  search: { paddingVertical: 16 },
  ownLine: { width: '100%' },
});
