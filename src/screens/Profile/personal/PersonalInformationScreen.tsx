import { ScrollView, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CenterView, COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import { ProfileImage } from './ProfileImage';
import { useAccountDeletion } from './useAccountDeletion';
import { UserInfo } from './UserInfo';

/** What is known of the signed-in user. Each change is stored by itself. */
export function PersonalInformationScreen() {
  const { t } = useIntl();
  const { step, askToDelete, signOut } = useAccountDeletion();
  if (step === 'deleting') return <ScreenLoader title={t('labels.loading')} />;
  if (step === 'deleted')
    return (
      <CenterView style={styles.screen}>
        <LightButton onPress={signOut}>{t('labels.signOut')}</LightButton>
      </CenterView>
    );
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('profile.personalInformation.headTitle')} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={[COLUMN, styles.content]}>
        <ProfileImage />
        <Divider />
        <UserInfo />
        <CenterView style={styles.deletion}>
          <AppText weight="bold" style={styles.label}>
            {t('prompts.deleteAccountConfirm.title')}
          </AppText>
          <LightButton onPress={askToDelete}>{t('labels.delete')}</LightButton>
        </CenterView>
        <Divider />
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24 },
  deletion: { flexDirection: 'row', minHeight: 56, paddingLeft: 16 },
  label: { flex: 1, fontSize: 14 },
});
