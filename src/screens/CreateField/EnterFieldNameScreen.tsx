import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { useFieldMetaStore } from '@/farm/fieldForm';
import { useAllCategories } from '@/farm/fields';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { styles } from './styles';

/** The first step after a field was drawn */
export function EnterFieldNameScreen({ navigation, route }: ScreenProps<'EnterFieldName'>) {
  const { t } = useIntl();
  const name = useFieldMetaStore((form) => form.fieldName);
  const { setFieldName, resetFieldMetaStore } = useFieldMetaStore.getState();
  useEffect(resetFieldMetaStore, []);
  useAllCategories(); // asked ahead: a slow line brings them while the name is typed

  const openNext = name ? () => navigation.navigate('PickFieldType', route.params) : undefined;
  return (
    <SafeScreenContainer top={false} keyboardAware style={styles.screen}>
      <AppHeader
        title={t('fields.createField.fieldNameTitle')}
        headerRight={
          <ActionButton disabled={!openNext} onPress={openNext}>
            {t('labels.next')}
          </ActionButton>
        }
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <InputOutlined
          autoFocus
          label={t('fields.meta.name')}
          value={name}
          onChangeText={setFieldName}
          returnKeyType="next"
          onSubmitEditing={openNext}
        />
      </ScrollView>
    </SafeScreenContainer>
  );
}
