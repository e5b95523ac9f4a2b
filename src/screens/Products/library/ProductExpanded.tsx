import { StyleSheet, View } from 'react-native';
import { useLocationPermissions, useLocationTypeCheck } from '@/core/currentFarm';
import { useIsTreatmentForIntegrationExist } from '@/farm/products/catalogueData';
import { useDeleteProduct, type Product } from '@/farm/products/data';
import { ProductImages } from '@/farm/products/ProductImages';
import { useIntl } from '@/i18n';
import { pick } from '@/lib/records';
import { showAlert } from '@/platform/alert';
import { AppText } from '@/ui/AppText';
import { askToConfirm } from '@/ui/askToConfirm';
import { AddButton } from '@/ui/controls/buttons';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { CloseIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_2, COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { TreatmentItem } from './TreatmentItem';
import { useRemoval } from './useRemoval';

/** What the product's own form edits: treatments have forms of their own. */
const EDITED = ['id', 'name', 'type', 'productSpec', 'ingredients', 'governmentProductSpec'] as const;

type ProductExpandedProps = { product: Product; onCollapse: () => void };

/** A product with all that can be done with it */
export function ProductExpanded({ product, onCollapse }: ProductExpandedProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const deleteProduct = useDeleteProduct();
  const { remove, isRemoving } = useRemoval(() => deleteProduct(product.id), 'errors.deleteProduct.message');

  const explainStock = () =>
    showAlert(t('prompts.deleteProductWithInventory.title'), t('prompts.deleteProductWithInventory.message'), [
      { text: t('prompts.deleteProductWithInventory.ok') },
    ]);
  const askToRemove = () => askToConfirm('deleteProduct', remove);
  const name = product.name ?? '';
  return (
    <View style={[styles.card, isRemoving && styles.leaving]}>
      <View style={styles.title}>
        <AppText weight="bold" numberOfLines={1} style={styles.name}>
          {name}
        </AppText>
        <ProductImages
          productCountry={product.governmentProductSpec?.country}
          libraryImage={product.library?.company?.image?.path}
        />
        <Touchable
          accessibilityLabel={`${t('labels.close')} ${name}`}
          hitSlop={hitSlop(16)}
          onPress={onCollapse}
          style={styles.close}
        >
          <CloseIcon color={COLOR_BLACK_60} />
        </Touchable>
      </View>
      <AppText weight="bold" style={styles.heading}>
        {t('treatments.productDetails.title')}
      </AppText>
      <View style={styles.details}>
        <AppText style={styles.detailsText}>{t('treatments.editProductDetails')}</AppText>
        <RecordMenu
          record={name}
          onEdit={() => navigation.navigate('EditProduct', { product: pick(product, EDITED) })}
          onDelete={product.hasInventory ? explainStock : askToRemove}
          disabled={isRemoving}
        />
      </View>
      <Divider />
      <AppText weight="bold" style={styles.heading}>
        {t('treatments.categoriesTreatments')}
      </AppText>
      {product.treatments?.map((treatment, _, { length }) => (
        <TreatmentItem key={treatment.id} treatment={treatment} productId={product.id} isLastTreatment={length === 1} />
      ))}
      <AddTreatmentButtons product={product} />
    </View>
  );
}

/** More uses: of the official catalogue where it has some, or of one's own */
function AddTreatmentButtons({ product }: { product: Product }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canCreateGovernmentTreatments } = useLocationPermissions();
  const { isSIEXLocation } = useLocationTypeCheck();
  const productId = product.governmentProductSpec?.governmentProductId;
  const { isTreatmentForIntegrationExist: hasOfficial, loading } = useIsTreatmentForIntegrationExist({
    productId,
    skip: !productId || !canCreateGovernmentTreatments,
  });
  const onDone = () => navigation.popTo('NewProductSettings');
  return (
    <View style={styles.buttons}>
      {hasOfficial && (
        <AddButton
          disabled={loading}
          onPress={() =>
            navigation.navigate('AddNewProduct', { isGovernmentProduct: true, forProduct: product, onDone })
          }
        >
          {t('treatments.newTreatmentsAndProducts.addNewProduct.addNewGovernmentProductButton')}
        </AddButton>
      )}
      {!(isSIEXLocation && hasOfficial) && (
        <AddButton
          disabled={loading}
          onPress={() =>
            navigation.navigate('CreateProductTreatment', {
              causes: [],
              productId: product.id,
              unit: product.treatments?.at(-1)?.unit,
              onDone,
            })
          }
        >
          {t('treatments.newTreatments.addTreatment')}
        </AddButton>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: -16, padding: 16, backgroundColor: COLOR_BLACK_2 }, // as wide as the screen
  leaving: { opacity: 0.4 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 24 },
  name: { flexShrink: 1, fontSize: 18 },
  close: { marginLeft: 'auto' },
  heading: { marginTop: 24, fontSize: 16 },
  details: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  detailsText: { flex: 1, fontSize: 16 },
  buttons: { gap: 8, marginTop: 16 },
});
