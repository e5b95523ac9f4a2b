import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { formatUserName } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';
import type { Notification, Row } from './rows';

type NotificationItemProps = Pick<Notification, 'createdBy' | 'createdAt' | 'seen'> & { row: Row };

/** Who did what, and how long ago. */
export function NotificationItem({ createdBy, createdAt, seen, row }: NotificationItemProps) {
  const { formatDistance } = useIntl();
  const date = dateFromApiFormat(createdAt);
  const now = Math.max(useCurrentDate().getTime(), date.getTime()); // the server's clock may be ahead
  return (
    <TouchableComponent
      onPress={row.open}
      disabled={row.isDisabled}
      style={[styles.row, !seen && styles.unread, row.isDisabled && styles.disabled]}
    >
      <View style={styles.content}>
        <AppText style={styles.message}>
          <AppText weight="bold">{formatUserName(createdBy?.firstName, createdBy?.lastName, createdBy?.email)}</AppText>{' '}
          {row.message}
        </AppText>
        {row.buttonLabel && (
          <AppButton onPress={row.open} style={styles.button}>
            {row.buttonLabel}
          </AppButton>
        )}
      </View>
      <AppText style={styles.date}>{formatDistance(date, now, { addSuffix: true })}</AppText>
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  row: { gap: 4, paddingVertical: 14, paddingHorizontal: 16, borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  unread: { backgroundColor: COLOR_RED_6 },
  disabled: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  message: { flex: 1, fontSize: 16, lineHeight: 22 },
  button: { paddingVertical: 8, paddingHorizontal: 16 },
  date: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
