import { useState } from 'react';
import { useLocationSeasons } from '@/core/currentFarm';
import { useFieldsData } from '@/farm/fields';
import { useFirstDayOfWork } from '@/farm/jobs/firstDay';
import { getNewValues, toReportFields } from '@/farm/reports/logic';
import { useIntl } from '@/i18n';
import { isRangeInOrder } from '@/lib/dates';
import { FormScreen } from '@/ui/FormScreen';
import { DateRangeInput } from '@/ui/forms/dateRange/DateRangeInput';
import { QuickDateRanges } from '@/ui/forms/dateRange/QuickDateRanges';
import type { ScreenProps } from '@/ui/navigation';

/** The period of a new report, and what follows for its type */
export function CreateReportScreen({ navigation, route }: ScreenProps<'CreateReport'>) {
  const { t } = useIntl();
  const { type } = route.params;
  const name = t(`reports.standard.reports.${type}`);
  const [period, setPeriod] = useState(getNewValues);
  const seasons = useLocationSeasons(useFirstDayOfWork());
  const { fieldIds } = useFieldsData();
  const changePeriod = (dateFrom: string, dateTo: string) => setPeriod({ dateFrom, dateTo });

  const openNext = () => {
    if (type === 'PRODUCT_INVENTORY') return navigation.navigate('ReportTreatments', { values: period });
    if (type === 'YIELD') return navigation.navigate('ReportHarvestVarieties', { values: period });
    navigation.navigate('SelectField', {
      multiple: true,
      title: t('reports.createReport.selectField.title'),
      subtitle: name,
      actionButton: {
        title: t('labels.next'),
        onPress: (chosen) => {
          const fields = toReportFields(chosen, fieldIds);
          navigation.navigate('ReportSummary', { type, values: { ...period, fields } });
        },
      },
    });
  };
  const missing = [!isRangeInOrder(period.dateFrom, period.dateTo) && t('notes.modals.dateRange')];
  return (
    <FormScreen
      title={t('labels.datePeriod')}
      subtitle={name}
      action={{ label: t('labels.next'), onPress: openNext, missing }}
    >
      <DateRangeInput {...period} onChange={changePeriod} />
      <QuickDateRanges {...period} onChange={changePeriod} seasons={seasons} />
    </FormScreen>
  );
}
