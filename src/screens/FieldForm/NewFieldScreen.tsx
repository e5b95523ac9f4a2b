import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions, useLocationType } from '@/core/currentFarm';
import { LocationTypeEnum, type FieldTypeEnum } from '@/core/schema/enums';
import {
  FieldTypeTiles,
  isFieldEntered,
  OptionalDetailInputs,
  useFieldMetaStore,
  useSaveNewField,
  type FieldValues,
} from '@/farm/fieldForm';
import { getOptionalDetailValues } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { useKeptState, useKeptSteps } from '@/ui/forms/keptForms';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import type { ScreenProps } from '@/ui/navigation';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { FieldForm } from './components/FieldForm';
import { CategoryBlock } from './crops/CategoryBlock';
import { CategoryPicker } from './crops/CategoryPicker';

/** All about a new field on one screen */
export function NewFieldScreen({ route }: ScreenProps<'FieldMeta'>) {
  const { t } = useIntl();
  const { onDone, ...outline } = route.params;
  const { canReplantField } = useLocationPermissions();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  const saveNewField = useSaveNewField();
  const { isImperialUnitSystem } = useLocation();
  const [values, setValues, isTouched] = useKeptState<FieldValues>('values', () => ({
    name: '',
    ...getOptionalDetailValues(null, isImperialUnitSystem, outline.sigPacFieldId),
  }));
  const { name, ...optionalDetails } = values;
  const form = useKeptSteps(useFieldMetaStore, isFieldEntered, useFieldMetaStore.getState().resetFieldMetaStore);
  const { fieldType, categories, varieties } = form;
  useTouchedGuard(isTouched || isFieldEntered(form));

  const chooseType = (next: FieldTypeEnum) => {
    if (next === fieldType) return;
    form.setFieldType(next);
    form.setCategories([]); // another type describes its crops in another way
  };
  return (
    <FieldForm
      title={t('fields.register.meta.title')}
      subtitle={t('fields.register.meta.subtitle')}
      outline={outline}
      fieldType={fieldType}
      varieties={varieties}
      values={values}
      onChange={(changes) => setValues((held) => ({ ...held, ...changes }))}
      // Fields of a registry farm come from the registry.
      onSave={
        isSIEXLocation
          ? undefined
          : (key) => saveNewField({ name, fieldType, optionalDetails, varieties, outline }, key)
      }
      errorKey="errors.createField.message"
      onDone={onDone}
    >
      <View>
        <SectionTitle title="fields.meta.fieldType" />
        <FieldTypeTiles chosen={fieldType} onChoose={chooseType} disabled={isSIEXLocation} />
      </View>
      <View style={styles.type}>
        <AppText weight="bold">{t(`fields.meta.types.${fieldType}`)}</AppText>
        <AppText style={styles.description}>{t(`fields.meta.description.${fieldType}`)}</AppText>
      </View>
      {isSIEXLocation && <OptionalDetailInputs.registrationNumber onChange={noop} disabled />}
      <CategoryPicker disabled={!canReplantField} />
      {categories.map((category) => (
        <CategoryBlock key={category.id} category={category} disabled={!canReplantField} />
      ))}
    </FieldForm>
  );
}

const styles = StyleSheet.create({ type: { gap: 4 }, description: { fontSize: 14, color: COLOR_BLACK_60 } });
