import { ScrollView } from 'react-native';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import { FieldTypePicker } from './components/FieldTypePicker';
import { styles } from './styles';

export function PickFieldTypeScreen({ navigation, route }: ScreenProps<'PickFieldType'>) {
  const { t } = useIntl();
  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <AppHeader
        title={t('fields.createField.fieldTypeTitle')}
        headerRight={
          <ActionButton onPress={() => navigation.navigate('PickFieldCategory', route.params)}>
            {t('labels.next')}
          </ActionButton>
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        <FieldTypePicker />
      </ScrollView>
    </SafeScreenContainer>
  );
}
