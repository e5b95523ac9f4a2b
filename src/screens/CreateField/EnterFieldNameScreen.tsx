import { isFieldEntered, useFieldMetaStore } from '@/farm/fieldForm';
import { useAllCategories } from '@/farm/fields';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { useKeptSteps } from '@/ui/forms/keptForms';

/** The first step after a field was drawn */
export function EnterFieldNameScreen({ navigation, route }: ScreenProps<'EnterFieldName'>) {
  const { t } = useIntl();
  const { setFieldName, nameDrawnField } = useFieldMetaStore.getState();
  const { fieldName: name } = useKeptSteps(useFieldMetaStore, isFieldEntered, () =>
    nameDrawnField(route.params.recordKey),
  );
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
