import { StyleSheet, View } from 'react-native';
import { REPORT_TYPES } from '@/farm/reports/logic';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { ReportBadge } from './ReportBadge';

export function SelectReportTypeScreen({ navigation }: ScreenProps<'SelectReportType'>) {
  const { t } = useIntl();
  return (
    <FormScreen title={t('reports.createReport.title')}>
      <View style={styles.grid}>
        {REPORT_TYPES.map((type) => (
          <Touchable key={type} onPress={() => navigation.navigate('CreateReport', { type })} style={styles.tile}>
            <ReportBadge type={type} />
            <AppText weight="bold" numberOfLines={2} adjustsFontSizeToFit minimumFontScale={0.6} style={styles.name}>
              {t(`reports.standard.reports.${type}`)}
            </AppText>
          </Touchable>
        ))}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexBasis: '40%',
    minWidth: 120,
    flexGrow: 1,
    alignItems: 'center',
    gap: 12,
    paddingVertical: 24,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
  },
  name: { textAlign: 'center' },
});
