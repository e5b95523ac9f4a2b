import { ScrollView, StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/auth';
import { useLocationsContext } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { useIntl, type TextKey } from '@/i18n';
import { noop } from '@/lib/values';
import type { ScreenProps } from '@/ui/navigation';
import { openInAppBrowser, openStorePage } from '@/platform/links';
import { supportChat } from '@/platform/supportChat';
import { AppText } from '@/ui/AppText';
import { SettingsLink } from '@/ui/controls/SettingsLink';
import { AppHeader } from '@/ui/headers/AppHeader';
import {
  ContactSupportIcon,
  DocumentBigIcon,
  LogOutIcon,
  ProfileIdIcon,
  QuestionMarkIcon,
  RocketIcon,
  SettingsIcon,
  WriteIcon,
} from '@/ui/icons';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import { formatUserName, UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_WHITE } from '@/ui/theme';

/** The article of the support chat that shows a new user around */
const GETTING_STARTED_ARTICLE = 'getting-started';

export function ProfileScreen({ navigation }: ScreenProps<'Profile'>) {
  const { t } = useIntl();
  const { onSignOut, processing } = useAuth();
  const openPage = (address: TextKey) => () => void openInAppBrowser(t(address)).catch(noop);
  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <AppHeader />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        <UserBlock />
        <SettingsLink
          icon={<ProfileIdIcon color={COLOR_BLACK_87} />}
          text={t('profile.personalInformation.title')}
          onPress={() => navigation.navigate('PersonalInformation')}
        />
        <SettingsLink
          icon={<SettingsIcon color={COLOR_BLACK_87} />}
          text={t('profile.notifications.title')}
          onPress={() => navigation.navigate('NotificationSettings')}
        />
        <Section title={t('profile.subTitle.support')} />
        {supportChat.isSetUp && (
          <SettingsLink
            icon={<RocketIcon color={COLOR_BLACK_87} />}
            text={t('profile.links.gettingStarted')}
            onPress={() => void supportChat.openArticle(GETTING_STARTED_ARTICLE).catch(noop)}
          />
        )}
        <SettingsLink
          icon={<QuestionMarkIcon color={COLOR_BLACK_87} />}
          text={t('profile.links.helpCenter')}
          onPress={openPage('profile.links.helpCenterUrl')}
        />
        {supportChat.isSetUp && (
          <SettingsLink
            icon={<ContactSupportIcon color={COLOR_BLACK_87} />}
            text={t('profile.links.contactSupport')}
            onPress={() => void supportChat.openMessageComposer().catch(noop)}
          />
        )}
        <Section title={t('profile.subTitle.moreInformation')} />
        <SettingsLink
          icon={<WriteIcon color={COLOR_BLACK_87} />}
          text={t('profile.links.writeReview')}
          onPress={() => void openStorePage().catch(noop)}
        />
        <SettingsLink
          icon={<DocumentBigIcon color={COLOR_BLACK_87} />}
          text={t('profile.links.privacyPolicy')}
          onPress={openPage('profile.links.privacyPolicyUrl')}
        />
        <SettingsLink
          icon={<DocumentBigIcon color={COLOR_BLACK_87} />}
          text={t('profile.links.terms')}
          onPress={openPage('profile.links.termsUrl')}
        />
        <Section />
        <SettingsLink
          icon={<LogOutIcon color={COLOR_BLACK_87} />}
          text={t('labels.signOut')}
          disabled={processing}
          onPress={onSignOut}
        />
      </ScrollView>
    </SafeScreenContainer>
  );
}

/** Who is signed in, and what he is on the current farm. */
function UserBlock() {
  const { t } = useIntl();
  const profile = useProfile();
  const farm = useLocationsContext()?.userLocation;
  const role = farm && farm.relation !== 'ADMIN' && t(`location.role.${farm.relation}`);
  return (
    <View style={styles.user}>
      <View style={styles.names}>
        <AppText weight="bold" style={styles.name}>
          {formatUserName(profile.firstName, profile.lastName, profile.email)}
        </AppText>
        {role && (
          <AppText numberOfLines={1} style={styles.role}>
            {t('profile.farmRelation', { role, farmName: farm.name })}
          </AppText>
        )}
      </View>
      <UserPic user={profile} size={68} />
    </View>
  );
}

const Section = ({ title }: { title?: string }) => (
  <>
    <Divider style={styles.divider} />
    {title && <AppText style={styles.section}>{title}</AppText>}
  </>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  content: { paddingBottom: 24 },
  user: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 24,
    paddingTop: 8,
    paddingBottom: 24,
  },
  names: { flex: 1 },
  name: { fontSize: 24 },
  role: { marginTop: 4, fontSize: 14, color: COLOR_BLACK_60 },
  divider: { marginVertical: 8 },
  section: { paddingHorizontal: 24, paddingVertical: 8, fontSize: 12, color: COLOR_BLACK_60 },
});
