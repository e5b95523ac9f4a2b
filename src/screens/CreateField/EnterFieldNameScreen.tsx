import { useEffect } from 'react';
import { useFieldMetaStore } from '@/farm/fieldForm';
import { useAllCategories } from '@/farm/fields';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';

/** The first step after a field was drawn */
export function EnterFieldNameScreen({ navigation, route }: ScreenProps<'EnterFieldName'>) {
  const { t } = useIntl();
  const name = useFieldMetaStore((form) => form.fieldName);
  const { setFieldName, resetFieldMetaStore } = useFieldMetaStore.getState();
  useEffect(resetFieldMetaStore, []);
  useAllCategories(); // asked ahead: a slow line brings them while the name is typed

  const openNext = name.trim() ? () => navigation.navigate('PickFieldType', route.params) : undefined;
  return (
    <FormScreen title={t('fields.createField.fieldNameTitle')} action={{ label: t('labels.next'), onPress: openNext }}>
      <InputOutlined
        autoFocus
        required
        label={t('fields.meta.name')}
        value={name}
        onChangeText={setFieldName}
        returnKeyType="next"
        onSubmitEditing={openNext}
      />
    </FormScreen>
  );
}
