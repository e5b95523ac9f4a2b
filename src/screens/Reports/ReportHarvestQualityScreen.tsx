import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RatingFieldItem, RATINGS } from '@/farm/harvests/RatingField';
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
      <View style={styles.row}>
        {RATINGS.map((rating) => (
          <RatingFieldItem
            key={rating}
            first={rating === 1}
            last={rating === RATINGS.length}
            active={quality.includes(rating)}
            onPress={() => toggle(rating)}
          >
            {rating}
          </RatingFieldItem>
        ))}
      </View>
    </FormScreen>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
