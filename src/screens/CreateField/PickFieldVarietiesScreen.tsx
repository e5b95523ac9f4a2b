import { ScrollView, StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { CropSection, getOutlineArea, useFieldMetaStore, useSaveNewField } from '@/farm/fieldForm';
import { getOptionalDetailValues, isFieldComplete } from '@/farm/fields';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { FieldVarietyItem } from './components/FieldVarietyItem';
import { styles } from './styles';

/** The last step: names the varieties, and creates the field. */
export function PickFieldVarietiesScreen({ navigation, route }: ScreenProps<'PickVarieties'>) {
  const { t } = useIntl();
  const { saving, save } = useSave();
  const saveNewField = useSaveNewField();
  const { fieldName: name, fieldType, categories, varieties } = useFieldMetaStore();
  const { onDone, ...outline } = route.params;
  const optionalDetails = getOptionalDetailValues(null, useLocation().isImperialUnitSystem, outline.sigPacFieldId);
  const area = getOutlineArea(outline);

  const submit = () => {
    if (!navigation.isFocused()) return; // already saved, and sliding away
    void save(async () => {
      const field = await saveNewField({ name, fieldType, varieties, optionalDetails, outline });
      if (onDone) onDone(field);
      else navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
    }, 'errors.createField.message');
  };
  const canSave = isFieldComplete({ name, fieldType, varieties }) && !saving;
  return (
    <SafeScreenContainer top={false} keyboardAware style={styles.screen}>
      <AppHeader
        title={t('fields.createField.fieldVarietiesTitle')}
        headerRight={
          <ActionButton disabled={!canSave} onPress={submit}>
            {t('labels.save')}
          </ActionButton>
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[styles.content, layout.crops]}>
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
      </ScrollView>
    </SafeScreenContainer>
  );
}

const layout = StyleSheet.create({ crops: { gap: 24 } });
