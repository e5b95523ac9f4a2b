import { StyleSheet, View } from 'react-native';
import { getTemplateValues, isWorkReport, REPORT_TEMPLATES, type ReportType } from '@/farm/reports/logic';
import { useIntl } from '@/i18n';
import { DISPLAY_DATE_FORMAT_NEW, parseDateText } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { useIsCramped } from '@/ui/windowSize';
import { ReportBadge } from './ReportBadge';
import { useCropNames } from './useCropNames';

export function ReportsScreen({ navigation }: ScreenProps<'Reports'>) {
  const { t } = useIntl();
  return (
    <FormScreen
      title={t('reports.title')}
      action={{ label: t('labels.new'), onPress: () => navigation.navigate('SelectReportType') }}
    >
      <SectionTitle title="labels.templates" />
      {REPORT_TEMPLATES.map((type) => (
        <Template
          key={type}
          type={type}
          onPress={() => navigation.navigate('ReportSummary', { type, values: getTemplateValues() })}
        />
      ))}
    </FormScreen>
  );
}

const SHOWN_CROPS = 3;

function Template({ type, onPress }: { type: ReportType; onPress: () => void }) {
  const { t, format } = useIntl();
  const { dateFrom, dateTo } = getTemplateValues();
  const crops = useCropNames().slice(0, SHOWN_CROPS);
  const write = (day: string) => format(parseDateText(day), getDayFormat(DISPLAY_DATE_FORMAT_NEW));
  return (
    <Touchable onPress={onPress} style={styles.template}>
      {!useIsCramped() && <ReportBadge type={type} />}
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.name}>
          {t(`reports.standard.reports.${type}`)}
        </AppText>
        <AppText style={styles.detail}>{`${write(dateFrom)} - ${write(dateTo)}`}</AppText>
        {isWorkReport(type) && (
          <AppText numberOfLines={1} style={styles.detail}>
            {crops.join(', ')}
          </AppText>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  template: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    marginBottom: 12,
    padding: 16,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
  },
  texts: { flex: 1, gap: 2 },
  name: { fontSize: 16 },
  detail: { fontSize: 14, color: COLOR_BLACK_60 },
});
