import { useState } from 'react';
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobTypeEnum } from '@/core/schema/enums';
import { RenderJobStatusEnum } from '@/farm/jobs/status';
import { useGetCuadernoDashboard } from '@/farm/registries/data';
import { useIntl } from '@/i18n';
import { TAB_FOOT } from '@/ui/constants';
import { AppText } from '@/ui/AppText';
import { SpainRegistryMark } from '@/ui/brand/illustrations';
import { Tabs } from '@/ui/controls/Tabs';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { LocationHeader } from '@/ui/headers/LocationHeader';
import { FertilizeIcon, HarvestIcon, SprayIcon } from '@/ui/icons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { TabScreenProps } from '@/ui/navigation';
import { DashboardItem } from './DashboardItem';
import { formatVolume, getDateRangeForMonth, useGetMonthsNamesUntilPresent } from './months';

/** What the farm's official record book counts, month by month. Each figure leads to the records behind it. */
export function CuadernoDashboardScreen({ navigation }: TabScreenProps<'CuadernoDashboard'>) {
  const { t } = useIntl();
  const months = useGetMonthsNamesUntilPresent();
  const [chosen, setChosen] = useState(months.length - 1);
  const range = getDateRangeForMonth(months[chosen].month);
  const { data, error, refetch } = useGetCuadernoDashboard(range);
  useKeepFresh(refetch);
  const pull = usePull(refetch);

  const openJobs = (type: JobTypeEnum) =>
    navigation.navigate('Jobs', {
      filters: {
        completedDateFrom: range.dateFrom,
        completedDateTo: range.dateTo,
        jobType: `predefined-${type}`,
        jobStatuses: [RenderJobStatusEnum.Completed],
      },
    });
  const figures = data?.getSiexCuadernoDashboard;
  return (
    <SafeScreenContainer top={false} bottom={false}>
      <LocationHeader />
      <View style={styles.heading}>
        <SpainRegistryMark width={48} height={32} />
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {t('spain.labels.cuadernoDigital')}
        </AppText>
      </View>
      <Tabs items={months.map(({ name }) => name)} activeTab={chosen} onTabPress={setChosen} fontSize={12} />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]} refreshControl={<RefreshControl {...pull} />}>
        {figures ? (
          <View style={styles.tiles}>
            <DashboardItem
              title={t('spain.dashboard.sprayJobs')}
              Icon={SprayIcon}
              value={figures.sprayingJobsCount}
              onPress={() => openJobs(JobTypeEnum.Spraying)}
            />
            <DashboardItem
              title={t('spain.dashboard.fertilizer')}
              Icon={FertilizeIcon}
              value={figures.fertilizerJobsCount}
              onPress={() => openJobs(JobTypeEnum.Fertilizer)}
            />
            <DashboardItem
              title={t('spain.dashboard.harvestVoulme')}
              Icon={HarvestIcon}
              value={`${formatVolume(figures.harvestVolume)} ${t('units.kg')}`}
              onPress={() => navigation.navigate('Harvest', { filters: { ...range } })}
              fullWidth
            />
          </View>
        ) : (
          <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
        )}
      </ScrollView>
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12, paddingVertical: 16 },
  title: { fontSize: 24, lineHeight: 32 },
  content: { flexGrow: 1, padding: 16, paddingBottom: TAB_FOOT },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
