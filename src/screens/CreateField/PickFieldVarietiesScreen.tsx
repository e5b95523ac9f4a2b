import { StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { CropSection, getOutlineArea, useFieldMetaStore, useSaveNewField } from '@/farm/fieldForm';
import { getOptionalDetailValues, isFieldComplete } from '@/farm/fields';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { FieldVarietyItem } from './components/FieldVarietyItem';

/** The last step: names the varieties, and creates the field. */
export function PickFieldVarietiesScreen({ navigation, route }: ScreenProps<'PickVarieties'>) {
  const { t } = useIntl();
  const { save } = useSave();
  const saveNewField = useSaveNewField();
  const { fieldName: name, fieldType, categories, varieties } = useFieldMetaStore();
  const { onDone, ...outline } = route.params;
  const optionalDetails = getOptionalDetailValues(null, useLocation().isImperialUnitSystem, outline.sigPacFieldId);
  const area = getOutlineArea(outline);

  const isComplete = isFieldComplete({ name, fieldType, varieties });
  const submit = () =>
    void save(
      (key) => saveNewField({ name, fieldType, varieties, optionalDetails, outline }, key),
      'errors.createField.message',
      onDone ?? (() => navigation.reset({ index: 0, routes: [{ name: 'Main' }] })),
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
