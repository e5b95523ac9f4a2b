import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { getBoxSizeUnits } from '@/farm/harvests/boxes/logic';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { convertJobStatsToImperialIfNeeded, getJobDistanceUnits, getJobSpeedUnits } from '@/farm/jobs/track';
import { useIntl } from '@/i18n';
import { formatElapsedTime } from '@/lib/elapsedTime';
import { separateNumber } from '@/lib/numbers';
import { kilogramsToPounds } from '@/lib/units';
import { useHasLasted } from '@/lib/useHasLasted';
import { AppText } from '@/ui/AppText';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK, COLOR_BLACK_75 } from '@/ui/theme';
import { useIsTablet } from '@/ui/useDeviceWidth';
import { useIsLow } from '@/ui/windowSize';
import { countDone, getCurrentSpeed, getJobPoints, getMeanSpeed } from './logic';

type FiguresProps = { job: Job; isAssignee: boolean };

/** How far the work has come, in figures that can be read on a tractor */
export function RunFigures({ job, isAssignee }: FiguresProps) {
  const isTracked = useJobTrackingStore(({ shouldTrackLocation }) => shouldTrackLocation);
  const isHarvest = job.jobType === JobTypeEnum.Harvest;
  const isMultiLocation = job.jobType === JobTypeEnum.MultiLocation;
  return (
    <View>
      <Row>
        <Duration job={job} isAssignee={isAssignee} />
        {!isHarvest && !isMultiLocation && <Distance />}
      </Row>
      <Divider />
      {isMultiLocation && <PlacesDone job={job} />}
      {isHarvest && <Harvested job={job} />}
      {!isHarvest && !isMultiLocation && isTracked && <Speeds job={job} isAssignee={isAssignee} />}
    </View>
  );
}

/** Two to a row; beside the map of a tablet one under the other, as large as they get there */
const Row = ({ children }: { children: ReactNode }) => {
  const { width, height } = useWindowDimensions();
  const isTablet = useIsTablet();
  const isLow = useIsLow();
  return (
    <View style={[styles.row, isLow && styles.lowRow, isTablet && width > height && styles.column]}>{children}</View>
  );
};

function Figure({ label, children }: { label: string; children: string }) {
  const isTablet = useIsTablet();
  return (
    <View style={styles.figure}>
      <AppText numberOfLines={1} adjustsFontSizeToFit style={[styles.label, isTablet && styles.largeLabel]}>
        {label}
      </AppText>
      <AppText
        weight="bold"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.5}
        style={[styles.value, isTablet && styles.largeValue]}
      >
        {children}
      </AppText>
    </View>
  );
}

/** Whoever looks on gets it once a minute: seconds that stand still would look as if the driver did. */
function Duration({ job, isAssignee }: FiguresProps) {
  const { t } = useIntl();
  const isWhole = isAssignee || job.jobStatus === JobStatusEnum.Completed;
  const duration = useJobTrackingStore(({ stats }) =>
    formatElapsedTime(stats.trackedTime + stats.trackingTime, !isWhole),
  );
  return <Figure label={t('jobs.jobRunning.stats.duration')}>{duration}</Figure>;
}

/** Kilometres and kilometres per hour in the units of the farm, with two decimals */
function useWriteDriven() {
  const { toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  return (value: number) => toNumber(convertJobStatsToImperialIfNeeded(value, isImperialUnitSystem), { precision: 2 });
}

function Distance() {
  const { t } = useIntl();
  const write = useWriteDriven();
  const unit = t(`units.${getJobDistanceUnits(useLocation().isImperialUnitSystem)}`);
  const distance = useJobTrackingStore(({ stats }) => stats.trackedDistance + stats.trackingDistance);
  return <Figure label={t('jobs.jobRunning.stats.distance', { unit })}>{write(distance)}</Figure>;
}

/** Without a new position for so long the tractor stands: they only come when it moves. */
const STANDING_MS = 10_000;

function Speeds({ job, isAssignee }: FiguresProps) {
  const { t } = useIntl();
  const write = useWriteDriven();
  const unit = t(`units.${getJobSpeedUnits(useLocation().isImperialUnitSystem)}`);
  const currentTrack = useJobTrackingStore(({ stats }) => stats.currentTrack);
  const meanSpeed = useJobTrackingStore(({ stats }) => getMeanSpeed(stats));
  const isStanding = useHasLasted(STANDING_MS, currentTrack);
  const isSomebodyElses = !isAssignee && job.assignedAccount;
  return (
    <Row>
      <Figure label={t('jobs.jobRunning.stats.currentSpeed', { unit })}>
        {isSomebodyElses
          ? t('jobs.jobRunning.stats.currentSpeedNotAvailable')
          : write(isStanding ? 0 : getCurrentSpeed(currentTrack))}
      </Figure>
      <Figure label={t('jobs.jobRunning.stats.averageSpeed', { unit })}>{write(meanSpeed)}</Figure>
    </Row>
  );
}

function PlacesDone({ job }: { job: Job }) {
  const { t } = useIntl();
  const points = getJobPoints(job);
  return (
    <Row>
      <Figure label={t('jobs.jobSummary.locations')}>{`${countDone(points)}/${points.length}`}</Figure>
    </Row>
  );
}

function Harvested({ job: { harvestJobType } }: { job: Job }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const kilograms = harvestJobType?.totalWeight ?? 0;
  const weight = isImperialUnitSystem ? kilogramsToPounds(kilograms) : kilograms;
  return (
    <Row>
      <Figure label={t('tracking.labels.boxes')}>{separateNumber(harvestJobType?.totalBoxes ?? 0)}</Figure>
      <Figure label={t(`units.${getBoxSizeUnits(isImperialUnitSystem)}Full`)}>{separateNumber(weight, 0)}</Figure>
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 8, paddingHorizontal: 8 },
  lowRow: { paddingVertical: 0 },
  column: { flexDirection: 'column', alignItems: 'stretch', gap: 8 },
  figure: { flex: 1, alignItems: 'center' },
  label: { fontSize: 12, lineHeight: 16, textTransform: 'uppercase', color: COLOR_BLACK_75 },
  largeLabel: { fontSize: 16, lineHeight: 22 },
  largeValue: { fontSize: 64, lineHeight: 72 },
  value: { fontSize: 32, lineHeight: 40, color: COLOR_BLACK, fontVariant: ['tabular-nums'] },
});
