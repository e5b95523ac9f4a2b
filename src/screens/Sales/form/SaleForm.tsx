import { type ComponentProps, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomerPicker } from '@/farm/customers/CustomerPicker';
import { RatingField } from '@/farm/harvests/RatingField';
import type { FullSale, useSalePhotos } from '@/farm/sales/data';
import { type TextKey, useIntl } from '@/i18n';
import { OutlinedButton } from '@/ui/controls/buttons';
import { FooterBar } from '@/ui/controls/footerButtons';
import { CalendarField } from '@/ui/forms/calendar/CalendarField';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { CurrencyPicker } from '@/ui/forms/pickers/CurrencyPicker';
import { type Form, textField } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { FormScreen } from '@/ui/FormScreen';
import { CameraIcon } from '@/ui/icons';
import { LocationImage } from '@/ui/photos/LocationImage';
import { COLOR_MAIN } from '@/ui/theme';
import { findMissingTerms, type SaleTerms } from './draft';

type SaleFormProps = Pick<ComponentProps<typeof FormScreen>, 'title' | 'modal'> & {
  form: Form<SaleTerms>;
  photos: ReturnType<typeof useSalePhotos>;
  /** For how much of it the price is */
  priceUnit: TextKey;
  /** The stored sale that is being corrected */
  sale?: FullSale;
  /** Undefined while it can't be saved */
  onSave: (() => void) | undefined;
  /** What is sold, which can't be corrected */
  renderVariety?: () => ReactNode;
  renderAmount?: (inputProps: ReturnType<InputHelper['getInputProps']>) => ReactNode;
};

/** What is asked of a sale, new or stored */
export function SaleForm({
  form,
  photos,
  priceUnit,
  sale,
  onSave,
  renderVariety,
  renderAmount,
  ...header
}: SaleFormProps) {
  const { t } = useIntl();
  const { values, change } = form;
  const missing = findMissingTerms(values);
  const [inputs] = useState(() => new InputHelper(['amount', 'price', 'comment']));
  return (
    <FormScreen
      {...header}
      action={{ label: t('labels.save'), onPress: onSave }}
      renderFoot={() => (
        <FooterBar>
          <OutlinedButton
            prepend={<CameraIcon color={COLOR_MAIN} />}
            onPress={photos.pickImages}
            style={styles.photoButton}
          >
            {t('labels.photo')}
          </OutlinedButton>
        </FooterBar>
      )}
    >
      <SectionTitle title="sales.registerSale.details" />
      <CalendarField
        label={t('sales.registerSale.date')}
        hint={t('sales.registerSale.dateFormat')}
        value={values.date}
        onChange={(date) => change({ date })}
      />
      <CustomerPicker
        warning={missing.customerId}
        label={t('sales.registerSale.customer')}
        value={values.customerId}
        held={sale?.customer}
        onChange={({ id }) => change({ customerId: id })}
      />
      {renderVariety?.()}
      {renderAmount && (
        <>
          <SectionTitle title="sales.registerSale.batch" />
          {renderAmount(inputs.getInputProps('amount'))}
        </>
      )}

      <SectionTitle title="sales.registerSale.price" />
      <View style={sideBySide.row}>
        <NumberField
          {...inputs.getInputProps('price')}
          label={t('sales.registerSale.estimatedPrice')}
          hint={t('sales.registerSale.estimatedPriceHint', { unit: t(priceUnit) })}
          {...textField(form, 'price')}
          warning={missing.price}
          containerStyle={sideBySide.long}
        />
        <CurrencyPicker
          compact
          warning={missing.currency}
          label={t('labels.currency')}
          value={values.currency}
          onChange={(currency) => change({ currency })}
          containerStyle={sideBySide.short}
        />
      </View>
      <SectionTitle title="sales.registerSale.quality" />
      <MarkedArea name={t('sales.registerSale.quality')} isMissing={missing.quality} style={styles.quality}>
        <RatingField value={values.quality} onChange={(quality) => change({ quality })} />
      </MarkedArea>
      <SectionTitle title="sales.registerSale.comment" />
      <InputOutlined
        {...inputs.getInputProps('comment')}
        multiline
        accessibilityLabel={t('sales.registerSale.comment')}
        placeholder={t('sales.registerSale.commentPlaceholder')}
        {...textField(form, 'comment')}
      />
      {photos.images.map((image) => (
        <LocationImage
          key={image.localId}
          image={image}
          removable
          confirmBeforeRemove={!!sale}
          onImageRemove={photos.deleteImage}
          onSendAgain={photos.sendAgain}
        />
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  quality: { marginBottom: 24 },
  photoButton: { gap: 8, minHeight: 44, marginRight: 0, borderRadius: 22 },
});
