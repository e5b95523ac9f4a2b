import { ScrollView } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useCircleFieldStore, useShapeFieldStore } from '@/farm/fieldDrawing';
import { getOutlineArea, isFieldComplete, useFieldMetaStore, useSaveNewField } from '@/farm/fieldForm';
import { useOptionalDetails } from '@/farm/fields';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/navigation/routes';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { CreateFieldCategoryBlock } from './components/CreateFieldCategoryBlock';
import { getDrawnOutline } from './logic';
import { styles } from './styles';

/** The last step: names the varieties, and creates the field. */
export function PickFieldVarietiesScreen({ navigation, route }: ScreenProps<'PickVarieties'>) {
  const { t } = useIntl();
  const { saving, save } = useSave();
  const saveNewField = useSaveNewField();
  const form = useFieldMetaStore();
  const shape = useShapeFieldStore();
  const circle = useCircleFieldStore();
  const [optionalDetails] = useOptionalDetails(null, shape.sigPacFieldId);
  const { fieldName: name, fieldType, categories, varieties, isVarietiesBalanced } = form;

  const outline = getDrawnOutline(shape, circle);
  const area = shape.fieldAreaSize || getOutlineArea(outline); // the registry knows how large its parcels are

  const submit = () => {
    if (!navigation.isFocused()) return; // already saved, and sliding away
    void save(async () => {
      const field = await saveNewField({ name, fieldType, varieties, optionalDetails, outline });
      if (route.params?.onDone) route.params.onDone(field);
      else navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
    }, 'errors.createField.message');
  };
  const canSave = isFieldComplete({ name, varieties, isVarietiesBalanced }) && !saving;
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
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {categories.map((category) => (
          <CreateFieldCategoryBlock
            key={category.id}
            category={category}
            percentageChangeDisabled={categories.length === 1}
            area={area}
          />
        ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}
