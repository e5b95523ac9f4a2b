import { useEffect } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useLocation, useLocationsContext } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { JobRunStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { FarmOfJob } from '@/farm/jobRun/FarmOfJob';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { isAssignedTo } from '@/farm/jobs/assignee';
import type { Job } from '@/farm/jobs/data';
import { useAsLeft } from '@/farm/jobs/presses';
import { useIntl } from '@/i18n';
import { OverlayBlock } from '@/map';
import { useMarkJobAsSeen } from '@/notifications/useMarkJobAsSeen';
import { backgroundPosition } from '@/platform/backgroundPosition';
import { useKeepAwake } from '@/platform/keepAwake';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { formatUserName } from '@/ui/people/UserPic';
import { COLOR_BLACK_75, COLOR_LIGHT_GRAY, COLOR_WHITE } from '@/ui/theme';
import { useIsTablet } from '@/ui/useDeviceWidth';
import { AddHarvestButton } from './controls/AddHarvestButton';
import { HideButton } from './controls/HideButton';
import { RunControls } from './controls/RunControls';
import { JobRunningHeader } from './JobRunningHeader';
import { getRunStatus } from './logic';
import { RunMap } from './map/RunMap';
import type { JobRunningParams } from './params';
import { RunFigures } from './RunFigures';
import { useLeaveRun } from './useLeaveRun';
import { useOnlooker } from './useOnlooker';
import { SprayingWarnings } from './warnings/SprayingWarnings';

/** The live screen of a job, for who does it and for who looks on */
export function JobRunningScreen({ route }: ScreenProps<'JobRunning'>) {
  useHeldJob(route.params.job);
  return (
    <FarmOfJob>
      <RunningJob {...route.params} />
    </FarmOfJob>
  );
}

/** Makes the job the one that is run, and its farm the current one: screens that are opened from here belong to it. */
function useHeldJob({ id: jobId, jobType }: Job) {
  const farm = useLocation();
  const farms = useLocationsContext();
  useEffect(() => {
    useJobTrackingStore.getState().setCurrentJobData({ jobId, jobType }, farm);
    const farmOfJob = useJobTrackingStore.getState().farm;
    if (farmOfJob && farmOfJob.id !== farm.id) void farms?.setCurrentLocationId(farmOfJob.id);
  }, [jobId, jobType]);
}

function RunningJob({ job: opened, onHide }: JobRunningParams) {
  const userId = useProfile().id;
  const { width, height } = useWindowDimensions();
  // All of it is known from the start; what the server says of it now follows.
  const job = useAsLeft(useJobTrackingStore((held) => (held.job?.id === opened.id ? held.job : opened)));
  const isAssignee = isAssignedTo(job, userId);
  const status = useJobTrackingStore(({ run }) => run?.status);
  const isRunning = status === JobRunStatusEnum.Running;
  const { isFollowing, letGo, isReading, update } = useOnlooker(job, isAssignee);
  const hide = useLeaveRun(opened.id);
  useMarkJobAsSeen(opened);
  const isTablet = useIsTablet();
  const isBeside = width > height && width >= SMALLEST_BESIDE;
  return (
    <SafeScreenContainer top={false} style={styles.screen}>
      <JobRunningHeader job={job} isAssignee={isAssignee} />
      <ScrollView bounces={false} contentContainerStyle={[styles.rest, isBeside ? styles.beside : styles.column]}>
        <View style={[styles.map, !isBeside && styles.above]}>
          <View style={StyleSheet.absoluteFill}>
            <RunMap job={job} isAssignee={isAssignee} isFollowing={isFollowing} letGo={letGo} />
          </View>
          <View style={styles.top}>
            <StatusBanner job={job} isAssignee={isAssignee} />
            {isAssignee && (isRunning || status === JobRunStatusEnum.Paused) && <HideButton onPress={onHide ?? hide} />}
          </View>
          {job.jobType === JobTypeEnum.Spraying && <SprayingWarnings />}
          {job.jobType === JobTypeEnum.Harvest && isAssignee && <AddHarvestButton job={job} />}
        </View>
        <View style={[isBeside ? styles.panel : styles.below, isBeside && isTablet && styles.widePanel]}>
          <ScrollView style={styles.figures}>
            {isAssignee && isRunning && <RecordingHint />}
            <RunFigures job={job} isAssignee={isAssignee} />
          </ScrollView>
          {isAssignee && <MissingRun />}
          <RunControls job={job} isAssignee={isAssignee} isReading={isReading} update={update} />
        </View>
      </ScrollView>
      {isRunning && <KeepAwake />}
    </SafeScreenContainer>
  );
}

function KeepAwake() {
  useKeepAwake();
  return null;
}

function StatusBanner({ job, isAssignee }: { job: Job; isAssignee: boolean }) {
  const { t } = useIntl();
  const userId = useProfile().id;
  const run = useJobTrackingStore((state) => state.run);
  const canTrackInBackground = useJobTrackingStore((state) => state.canTrackInBackground || !state.isRecordedHere);
  const status = getRunStatus(job, { userId, isAssignee, run, canTrackInBackground });
  const { firstName, lastName, email } = job.assignedAccount ?? {};
  return (
    status && (
      <OverlayBlock style={styles.banner}>
        <AppText weight="bold" style={styles.bannerText}>
          {t(`jobs.jobRunning.status.${status}`, { name: formatUserName(firstName, lastName, email) })}
        </AppText>
      </OverlayBlock>
    )
  );
}

/** Who records the way, where the driver could lose it or wonder */
function RecordingHint() {
  const { t } = useIntl();
  const isTracked = useJobTrackingStore((state) => state.shouldTrackLocation);
  const isRecordedHere = useJobTrackingStore((state) => state.isRecordedHere);
  const isWayMissing = useJobTrackingStore((state) => state.isWayMissing);
  const isWayRough = useJobTrackingStore((state) => state.isWayRough);
  if (!isTracked || (isRecordedHere && !isWayMissing && !backgroundPosition.endsBehind)) return null;
  const inBrowser = isWayRough ? 'prompts.roughPosition.message' : 'jobs.jobRunning.status.runningInBrowser';
  const ownHint = isWayMissing || isWayRough === undefined ? 'errors.trackRun.message' : inBrowser;
  return (
    <AppText accessibilityLiveRegion="polite" style={styles.hint}>
      {t(isRecordedHere ? ownHint : 'jobs.jobRunning.status.recordedElsewhere')}
    </AppText>
  );
}

/** Without a signal nobody knows whether the driver has a run that goes on. */
function MissingRun() {
  const { t } = useIntl();
  const isMissing = useJobTrackingStore(({ run }) => run === undefined);
  const error = useJobTrackingStore((state) => state.error);
  const readAgain = useJobTrackingStore((state) => state.readAgain);
  return (
    isMissing && <ScreenLoader title={t('labels.loading')} error={error} onRetry={readAgain} style={styles.loader} />
  );
}

/** Held sideways, and on wide screens, the figures stand beside the map. */
const SMALLEST_BESIDE = 560;

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  rest: { height: '100%' },
  beside: { flexDirection: 'row' },
  column: { minHeight: 300 }, // where the window is lower still, one scrolls down to the buttons
  panel: { width: 300, justifyContent: 'center' },
  widePanel: { width: 340 }, // "00:00:00" in large figures
  map: { flex: 1, justifyContent: 'space-between', backgroundColor: COLOR_LIGHT_GRAY },
  above: { flexBasis: 'auto', flexShrink: 0 }, // holds all that lies on it; in a very low window the figures scroll
  below: { flexShrink: 1 },
  figures: { flexGrow: 0 },
  top: { pointerEvents: 'box-none' },
  banner: { position: 'relative', pointerEvents: 'none', backgroundColor: COLOR_BLACK_75 },
  bannerText: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: COLOR_WHITE },
  hint: { paddingTop: 8, paddingHorizontal: 16, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  loader: { paddingVertical: 8 },
});
