import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import { useIntl } from '@/i18n';
import type { PickedPhoto } from '@/platform/photos';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { CountryPicker } from '@/ui/forms/pickers/CountryPicker';
import { type Form, textField } from '@/ui/forms/record/form';
import { FormScreen } from '@/ui/FormScreen';
import { AvatarIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { PictureButton } from '@/ui/photos/PictureButton';
import { COLOR_BLACK_38 } from '@/ui/theme';
import type { CustomerDraft } from './draft';

export type CustomerImage = { id: string; path: string; filename: string | null };

const PICTURE_SIZE = 64;

type CustomerFormProps = Pick<ComponentProps<typeof FormScreen>, 'title'> & {
  form: Form<CustomerDraft>;
  customer: { id: string; name: string; image?: { path: string } | null };
  onPick: (photo: Pick<PickedPhoto, 'uri' | 'name' | 'type'>, key: RecordKey) => Promise<void>;
  onSave: () => void;
};

/** What is asked of a customer, new or stored */
export function CustomerForm({ title, form, customer, onPick, onSave }: CustomerFormProps) {
  const { t } = useIntl();
  const picture = useSave();
  const [inputs] = useState(() => new InputHelper(['customerName', 'customerAddress', 'customerCity', 'customerZip']));
  return (
    <FormScreen modal title={title} action={{ label: t('labels.save'), onPress: onSave }}>
      <PictureButton
        label={t(`customers.form.${customer.image ? 'updateImage' : 'addImage'}`)}
        busy={picture.saving}
        onPick={(photo) =>
          void picture.save(async (key) => {
            const { uri, name, type } = await photo;
            await onPick({ uri, name, type }, key);
          }, 'errors.uploadImage.allFailed.one')
        }
      >
        {customer.image ? (
          <CustomerPic customer={customer} size={PICTURE_SIZE} />
        ) : (
          <AvatarIcon width={PICTURE_SIZE} height={PICTURE_SIZE} color={COLOR_BLACK_38} />
        )}
      </PictureButton>
      <Divider style={styles.divider} />
      <InputOutlined
        {...inputs.getInputProps('customerName')}
        label={t('customers.form.name')}
        {...textField(form, 'name')}
        required
      />
      <CountryPicker value={form.values.country} onChange={(country) => form.change({ country })} />
      <InputOutlined
        {...inputs.getInputProps('customerAddress')}
        label={t('customers.form.address')}
        {...textField(form, 'address')}
      />
      <View style={styles.row}>
        <InputOutlined
          {...inputs.getInputProps('customerZip')}
          label={t('customers.form.zip')}
          {...textField(form, 'zip')}
          containerStyle={styles.zip}
        />
        <InputOutlined
          {...inputs.getInputProps('customerCity')}
          label={t('customers.form.city')}
          {...textField(form, 'city')}
          containerStyle={styles.city}
        />
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  divider: { marginBottom: 24 },
  row: { flexDirection: 'row', gap: 12 },
  zip: { flex: 1 },
  city: { flex: 2 },
});
