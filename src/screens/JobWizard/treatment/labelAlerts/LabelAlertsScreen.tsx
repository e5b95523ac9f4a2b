import { ScrollView, StyleSheet, View } from 'react-native';
import { formatExcess, formatRemainingVolume } from '@/farm/jobDraft/labelAlerts';
import { useJobStore } from '@/farm/jobDraft/store';
import { useLabelAlerts } from '@/farm/jobDraft/useLabelAlerts';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { finish } from '@/ui/forms/screens/InputScreenLayout';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { WarningFrame } from './WarningAlertCard';

type Section = { id: string; title: string; rows: { name: string | null; value: string }[]; onAdjust?: () => void };

/** What the label of a product says against the planned treatment, field by field */
export function LabelAlertsScreen({ navigation, route: { params } }: ScreenProps<'LabelAlerts'>) {
  const { t, format } = useIntl();
  const { fieldIds, onAdjustAmount, ...planned } = params;
  const fields = useJobStore((draft) => draft.fields).filter(({ id }) => fieldIds.includes(id));
  const { maxApplications, intervals, perApplication, compliantRate, perSeason } = useLabelAlerts(planned, fields);
  const sections: Section[] = [
    {
      id: 'maxApplication',
      title: t('products.alert.maxApplications'),
      rows: maxApplications.map(({ fieldName, actualApplications, allowedMaxApplications }) => ({
        name: fieldName,
        value: `${actualApplications}/${allowedMaxApplications}`,
      })),
    },
    {
      id: 'applicationInterval',
      title: t('products.alert.applicationInterval'),
      rows: intervals.map(({ fieldName, allowedApplicationDate }) => ({
        name: fieldName,
        value: t('products.alert.waitUntil', {
          date: format(dayFromApiFormat(allowedApplicationDate!), getDayFormat(DISPLAY_DATE_FORMAT)),
        }),
      })),
    },
    {
      id: 'maxVolumePerApplication',
      title: t('products.alert.maxVolumePerApplication'),
      rows: compliantRate
        ? [
            {
              name: t('products.alert.currentApplication'),
              value: Object.values(formatExcess({ ...perApplication!, applicationRateUnit: null }, t)).join(' / '),
            },
          ]
        : [],
      onAdjust: onAdjustAmount && (() => finish(navigation, () => onAdjustAmount(compliantRate!))),
    },
    {
      id: 'maxVolumePerSeason',
      title: t('products.alert.remainingVolume'),
      rows: perSeason.map((alert) => ({ name: alert.fieldName, value: formatRemainingVolume(alert, t) })),
    },
  ];
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('products.alert.title')} />
      <ScrollView contentContainerStyle={[COLUMN, styles.list]}>
        {sections
          .filter(({ rows }) => rows.length > 0)
          .map(({ id, title, rows, onAdjust }) => (
            <WarningFrame key={id}>
              <View style={styles.section}>
                <AppText weight="bold" accessibilityRole="header" style={styles.title}>
                  {title.toUpperCase()}
                </AppText>
                {rows.map(({ name, value }, index) => (
                  <View key={index} style={[styles.row, index > 0 && styles.line]}>
                    <AppText style={styles.name}>{name}</AppText>
                    <AppText style={styles.value}>{value}</AppText>
                  </View>
                ))}
                {onAdjust && (
                  <OutlinedPrimaryButton onPress={onAdjust} style={styles.button}>
                    {t('products.alert.changeToCompliantRate')}
                  </OutlinedPrimaryButton>
                )}
              </View>
            </WarningFrame>
          ))}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 8 },
  section: { flex: 1 },
  title: { fontSize: 16 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 10 },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: COLOR_BLACK_12 },
  name: { flex: 1, minWidth: 0 },
  value: { flexShrink: 1, textAlign: 'right' },
  button: { alignSelf: 'flex-start', marginTop: 4 },
});
