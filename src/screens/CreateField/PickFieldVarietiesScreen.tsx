import { StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { CropSection, getOutlineArea, isFieldEntered, useFieldMetaStore, useSaveNewField } from '@/farm/fieldForm';
import { getOptionalDetailValues, isFieldComplete } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { useKeptSteps } from '@/ui/forms/keptForms';
import { FormScreen } from '@/ui/FormScreen';
import { closeSteps, type ScreenProps } from '@/ui/navigation';
import { FieldVarietyItem } from './components/FieldVarietyItem';

/** The last step: names the varieties, and creates the field. */
export function PickFieldVarietiesScreen({ navigation, route }: ScreenProps<'PickVarieties'>) {
  const { t } = useIntl();
  const leave = () => {
    // Whoever waits for the field is gone when the app was closed, and the job that was being planned is there again.
    const isForJob = navigation.getState().routes.some(({ name }) => name === 'SelectJobField');
    if (isForJob) closeSteps(navigation, ['DrawField', 'EnterFieldName']);
    else navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  };
  const { save } = useSave();
  const saveNewField = useSaveNewField();
  const { fieldName: name, fieldType, categories, varieties } = useKeptSteps(useFieldMetaStore, isFieldEntered);
  const { onDone = leave, ...outline } = route.params;
  const optionalDetails = getOptionalDetailValues(null, useLocation().isImperialUnitSystem, outline.sigPacFieldId);
  const area = getOutlineArea(outline);

  const isComplete = isFieldComplete({ name, fieldType, varieties });
  const submit = () =>
    void save(
      (key) => saveNewField({ name, fieldType, varieties, optionalDetails, outline }, key),
      'errors.createField.message',
      onDone,
    );
  return (
    <FormScreen
      title={t('fields.createField.fieldVarietiesTitle')}
      action={{ label: t('labels.save'), onPress: isComplete ? submit : undefined }}
      contentStyle={styles.crops}
    >
      {categories.map((category) => (
        <CropSection key={category.id} category={category}>
          {(list) =>
            list.map((variety, index) => (
              <FieldVarietyItem
                key={index}
                variety={variety}
                index={index}
                canDeleteVariety={list.length > 1}
                area={area}
              />
            ))
          }
        </CropSection>
      ))}
    </FormScreen>
  );
}

const styles = StyleSheet.create({ crops: { gap: 24 } });
