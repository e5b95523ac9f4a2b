import { View } from 'react-native';
import { useLocation, useLocationPermissions, useLocationType } from '@/core/currentFarm';
import { LocationTypeEnum } from '@/core/schema/enums';
import { FieldTypeTiles, OptionalDetailInputs, useFieldEdit } from '@/farm/fieldForm';
import { getSelectedVarietiesFromField } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import type { ScreenProps } from '@/ui/navigation';
import { FieldForm } from './components/FieldForm';
import { SowPlantBlock } from './components/SowPlantBlock';
import { ReadonlyVarietiesList } from './crops/ReadonlyVarietiesList';

/** Name and details of a stored field. Its crops are changed by a job. */
export function EditFieldScreen({ route }: ScreenProps<'EditField'>) {
  const { t } = useIntl();
  const { onDone } = route.params;
  const { field, values, change, saveField } = useFieldEdit(route.params.field);
  const { fieldType } = field;
  const { canReplantField } = useLocationPermissions();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  const varieties = getSelectedVarietiesFromField(field, useLocation().isImperialUnitSystem);
  return (
    <FieldForm
      title={t('fields.edit.title')}
      field={field}
      fieldType={fieldType}
      varieties={varieties}
      values={values}
      onChange={change}
      onSave={saveField}
      errorKey="errors.updateField.message"
      onDone={onDone}
    >
      {canReplantField && <SowPlantBlock field={field} />}
      <View>
        <SectionTitle title="fields.meta.fieldType" />
        <FieldTypeTiles chosen={fieldType} />
      </View>
      {isSIEXLocation && (
        <OptionalDetailInputs.registrationNumber value={field.registrationNumber} onChange={noop} disabled />
      )}
      <ReadonlyVarietiesList varieties={varieties} fieldType={fieldType} fieldAreaSize={field.areaSize} />
    </FieldForm>
  );
}
