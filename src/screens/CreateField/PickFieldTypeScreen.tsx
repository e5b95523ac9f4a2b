import { isFieldEntered, useFieldMetaStore } from '@/farm/fieldForm';
import { useIntl } from '@/i18n';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { FieldTypePicker } from './components/FieldTypePicker';

export function PickFieldTypeScreen({ navigation, route }: ScreenProps<'PickFieldType'>) {
  const { t } = useIntl();
  useKeptSteps(useFieldMetaStore, isFieldEntered);
  const openNext = () => navigation.navigate('PickFieldCategory', route.params);
  return (
    <FormScreen title={t('fields.createField.fieldTypeTitle')} action={{ label: t('labels.next'), onPress: openNext }}>
      <FieldTypePicker />
    </FormScreen>
  );
}
