import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFilterBySeason } from '@/core/currentFarm';
import { useFieldProfit } from '@/farm/fieldEconomics/data';
import { useFirstDayOfWork } from '@/farm/jobs/firstDay';
import { useFirstSale } from '@/farm/sales/data';
import { useFirstTimesheetDate } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { CenterView } from '@/ui/layout';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';
import { MoneyNotices } from '../sheet/MoneyNotices';
import type { Series, Visible } from './scales';

/** What was sold and worked before all else has its figures, too. */
function useFirstDay(): string | undefined {
  const dates = [useFirstDayOfWork(), useFirstSale().sale?.date, useFirstTimesheetDate()];
  const days = dates.flatMap((date) => (date ? [toDayKey(date)] : []));
  return days.sort().at(0);
}

/** What a field has earned in the season that is chosen, and which of the figures are drawn */
export function useProfitView(fieldId: string) {
  const season = useFilterBySeason(useFirstDay()).filter;
  const profit = useFieldProfit(fieldId, season.value);
  const [visible, setVisible] = useState<Visible>({ revenue: true, cost: true, profit: true });
  const toggle = (series: Series) => setVisible({ ...visible, [series]: !visible[series] });
  return { ...profit, hasData: !!profit.months?.length, season, visible, toggle };
}

/** Of what stands above the figures */
export const PROFIT_HEADER_HEIGHT = 64;

type ProfitFrameProps = {
  view: ReturnType<typeof useProfitView>;
  /** Of the chart, which stands among the children */
  height: number;
  children: ReactNode;
};

/** The choice of a season above its figures, and what is to be said where there are none, or not all */
export function ProfitFrame({ view, height, children }: ProfitFrameProps) {
  const { t } = useIntl();
  const { months, hasData, error, refetch } = view;
  const { options, ...season } = view.season;
  return (
    <>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('fields.profitability.labels.profit')}
        </AppText>
        <InfoTooltip size={20} text={t('fields.profitability.info')} />
        <FilterPicker
          title={t('filters.season.placeholder')}
          placeholder={t('filters.season.placeholder')}
          data={options}
          {...season}
          style={styles.season}
        />
      </View>
      {!months && <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />}
      {months && !hasData && (
        <CenterView style={{ height }}>
          <AppText>{t('fields.profitability.noData')}</AppText>
        </CenterView>
      )}
      {children}
      <MoneyNotices {...view} />
    </>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, minHeight: PROFIT_HEADER_HEIGHT },
  title: { fontSize: 16 },
  season: { marginLeft: 'auto' },
});
