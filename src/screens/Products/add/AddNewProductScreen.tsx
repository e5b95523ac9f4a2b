import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import {
  useAddNewProductList,
  useCopyLibraryTreatments,
  useCreateGovernmentTreatments,
  useCreateLibraryTreatments,
} from '@/farm/products/catalogueData';
import { TreatmentRow } from '@/farm/products/TreatmentRow';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { AppButton } from '@/ui/controls/buttons';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { PagedList } from '@/ui/feedback/PagedList';
import { tellMissing } from '@/ui/forms/missing';
import { TextFilterExpanded } from '@/ui/forms/search/TextFilterExpanded';
import { AppHeader } from '@/ui/headers/AppHeader';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useScreenRest } from '@/ui/savingScreen';
import { AddNewProductPickerHeader } from './AddNewProductPickerHeader';

/** Treatments of the official catalogue or of a partner's library, to take them over with their products */
export function AddNewProductScreen({ navigation, route }: ScreenProps<'AddNewProduct'>) {
  const { t } = useIntl();
  const { isGovernmentProduct, forProduct, company, library, onDone } = route.params;
  const { country } = useLocation();
  const [searchValue, setSearchValue] = useState('');
  const productId = forProduct?.governmentProductSpec?.governmentProductId;
  const list = useAddNewProductList({ libraryId: library?.id, filterBy: { searchValue, productId } });
  const [chosenIds, setChosenIds] = useState<readonly string[]>([]);
  const toggle = (id: string) =>
    setChosenIds((ids) => (ids.includes(id) ? ids.filter((one) => one !== id) : [...ids, id]));

  const takeOfficial = useCreateGovernmentTreatments();
  const takeFromLibrary = useCreateLibraryTreatments();
  const copyLibrary = useCopyLibraryTreatments();
  const { save } = useSave();
  const tellSaved = useTellSaved();
  const isSaving = useScreenRest();
  const add = (steps: () => Promise<unknown>) =>
    void save(steps, 'errors.createTreatment.message', () => {
      setChosenIds([]);
      tellSaved();
      onDone?.();
    });
  const addChosen = () => add(() => (library ? takeFromLibrary : takeOfficial)([...chosenIds]));
  const askToCopy = ({ id, name }: { id: string; name: string }) =>
    showAlert(
      t('treatments.newTreatmentsAndProducts.addNewProduct.copyAllTreatmentsConfirmationText', { companyName: name }),
      undefined,
      [
        { text: t('labels.cancel'), style: 'cancel' },
        { text: t('labels.add'), onPress: () => add(() => copyLibrary(id)) },
      ],
    );
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('treatments.newTreatmentsAndProducts.addProductButton')} />
      <PagedList
        list={list}
        loadingText={t('products.loadingText')}
        empty={t('products.productPicker.searchEmptyState')}
        ListHeaderComponent={
          <View style={styles.head}>
            <AddNewProductPickerHeader company={company} library={library} />
            {library && list.rows.length > 0 && (
              <AppButton testID="addAllButton" busy={isSaving} onPress={() => askToCopy(library)}>
                {t('treatments.newTreatmentsAndProducts.addNewProduct.copyAllTreatmentsFromCompany')}
              </AppButton>
            )}
            <TextFilterExpanded onChange={setSearchValue} />
          </View>
        }
        ItemSeparatorComponent={Divider}
        contentContainerStyle={styles.list}
        extraData={chosenIds}
        renderRow={(treatment) => (
          <TreatmentRow
            name={treatment.productName}
            treatment={treatment}
            productCountry={isGovernmentProduct ? country : undefined}
            libraryImage={company?.image?.path}
            isSelected={chosenIds.includes(treatment.id)}
            onPress={() => toggle(treatment.id)}
          />
        )}
      />
      <FooterBar>
        <FooterBarButton secondary testID="cancelButton" disabled={isSaving} onPress={navigation.goBack}>
          {t('labels.cancel')}
        </FooterBarButton>
        <FooterBarButton
          testID="doneButton"
          greyBecause={tellMissing([chosenIds.length === 0 && t('products.title')])}
          disabled={list.loading}
          busy={isSaving}
          onPress={addChosen}
        >
          {t('labels.done')}
        </FooterBarButton>
      </FooterBar>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16 },
  head: { gap: 16, paddingVertical: 16 },
});
