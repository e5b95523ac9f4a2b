import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { useEditSale, useReadSale, useSalePhotos } from '@/farm/sales/data';
import { getPriceUnit } from '@/farm/sales/price';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { mergePhotos } from '@/ui/photos/mergePhotos';
import { makeTermsInput, toSaleTerms } from './draft';
import { SaleForm } from './SaleForm';

/** Corrects a stored sale: to whom, when and for what. What was sold stays. */
export function EditSaleScreen({ navigation, route }: ScreenProps<'EditSaleModal'>) {
  const { t } = useIntl();
  const { sale, onDone } = route.params;
  const { isImperialUnitSystem } = useLocation();
  const readSale = useReadSale();
  const { item, values, change, saveLatest } = useEditedRecord(sale, () => readSale(sale.id), toSaleTerms);
  const photos = useSalePhotos(item);
  const editSale = useEditSale();
  const { save } = useSave();

  const submit = () =>
    void save(
      () =>
        saveLatest((terms, latest) => {
          const imageIds = mergePhotos(sale.images, photos.imageIds, latest.images);
          return editSale({ saleId: sale.id, input: makeTermsInput(terms, imageIds)! });
        }),
      'errors.editSale.message',
      () => (onDone ? onDone() : navigation.navigate('Sales')),
    );
  return (
    <SaleForm
      modal
      title={t('sales.registerSale.editTitle')}
      form={{ values, change }}
      photos={photos}
      priceUnit={getPriceUnit({ ...item, isImperialUnitSystem })}
      sale={item}
      onSave={makeTermsInput(values, []) && !photos.loading ? submit : undefined}
    />
  );
}
