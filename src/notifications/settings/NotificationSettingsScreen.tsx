import { useMutation, useQuery } from '@apollo/client/react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import { changeAtOnce } from '@/core/graphql/inTurn';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useIntl } from '@/i18n';
import { AppSwitch } from '@/ui/controls/AppSwitch';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { GET_NOTIFICATION_SETTINGS, UPDATE_NOTIFICATION_SETTINGS } from './documents';

type Settings = Api.NotificationSettingsFragment;

const PUSH_SETTINGS = [
  'jobsPushNotifications',
  'fieldNotesPushNotifications',
  'timesheetsPushNotifications',
  'harvestPushNotifications',
] as const;

/** The record without what the cache adds to it. */
const makeNotificationSettingsInput = (settings: Settings): Api.NotificationSettingsInput => ({
  marketingEmails: settings.marketingEmails,
  jobsPushNotifications: settings.jobsPushNotifications,
  fieldNotesPushNotifications: settings.fieldNotesPushNotifications,
  timesheetsPushNotifications: settings.timesheetsPushNotifications,
  harvestPushNotifications: settings.harvestPushNotifications,
});

/** What the user is told about outside the app: on all his farms, by push message and by e-mail. */
export function NotificationsSettingsScreen() {
  const { t } = useIntl();
  const handleError = useApiErrorHandler();
  const { data, error, refetch } = useQuery(GET_NOTIFICATION_SETTINGS);
  const [update, { client }] = useMutation(UPDATE_NOTIFICATION_SETTINGS);
  const settings = data?.notificationSettings;

  const change = (name: keyof Settings, value: boolean) =>
    changeAtOnce(
      client,
      { query: GET_NOTIFICATION_SETTINGS, variables: {} },
      (held) => held && { notificationSettings: { ...held.notificationSettings, [name]: value } },
      ({ notificationSettings }) =>
        update({ variables: { settings: makeNotificationSettingsInput(notificationSettings) } }),
    ).catch((failure: unknown) => handleError(failure, 'errors.updateNotificationSettings.message'));

  const renderSwitch = (name: keyof Settings, label: string) => {
    const value = settings?.[name] ?? false;
    return (
      <View key={name} style={styles.row}>
        <AppText style={styles.label}>{label}</AppText>
        {/* The whole row for a thumb in a glove; keyboards and screen readers get the switch alone. */}
        <Pressable
          accessible={false}
          focusable={false}
          disabled={!settings}
          onPress={() => change(name, !value)}
          style={StyleSheet.absoluteFill}
        />
        <AppSwitch
          accessibilityLabel={label}
          value={value}
          disabled={!settings}
          onValueChange={(isOn) => change(name, isOn)}
        />
      </View>
    );
  };

  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('profile.notifications.title')} />
      {error && !settings ? (
        <ScreenLoader error={error} onRetry={refetch} />
      ) : (
        <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
          <AppText weight="bold" style={styles.title}>
            {t('profile.notifications.pushNotifications')}
          </AppText>
          {PUSH_SETTINGS.map((name) => renderSwitch(name, t(`profile.notifications.settings.${name}.title`)))}
          <Divider style={styles.divider} />
          <AppText weight="bold" style={styles.title}>
            {t('profile.notifications.newsAndUpdates')}
          </AppText>
          {renderSwitch('marketingEmails', t('labels.email'))}
        </ScrollView>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16 },
  title: { marginBottom: 8, fontSize: 18, lineHeight: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, gap: 16 },
  label: { flex: 1, fontSize: 16, lineHeight: 24 },
  divider: { marginTop: 16, marginBottom: 24 },
});
