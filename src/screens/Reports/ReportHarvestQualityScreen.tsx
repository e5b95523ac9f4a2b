import { useState } from 'react';
import { RatingField, RATINGS } from '@/farm/harvests/RatingField';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';

/** Which ratings a yield report is about */
export function ReportHarvestQualityScreen({ navigation, route }: ScreenProps<'ReportHarvestQuality'>) {
  const { t } = useIntl();
  const [quality, setQuality] = useState(RATINGS);
  const toggle = (rating: number) =>
    setQuality(quality.includes(rating) ? quality.filter((one) => one !== rating) : [...quality, rating]);
  const openNext = () =>
    navigation.navigate('ReportSummary', { type: 'YIELD', values: { ...route.params.values, quality } });
  return (
    <FormScreen
      title={t('reports.createReport.quality.title')}
      subtitle={t('reports.standard.reports.YIELD')}
      action={{ label: t('labels.next'), onPress: openNext }}
    >
      <RatingField value={quality} onChange={toggle} />
    </FormScreen>
  );
}
