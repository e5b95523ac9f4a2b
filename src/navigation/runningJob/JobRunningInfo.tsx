import { StyleSheet } from 'react-native';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { useIntl } from '@/i18n';
import { formatElapsedTime } from '@/lib/elapsedTime';
import { closeLayers } from '@/lib/openLayers';
import { AppText, BAR_TEXT } from '@/ui/AppText';
import { askToConfirm } from '@/ui/askToConfirm';
import type { HeaderBanner } from '@/ui/headers/banner';
import { ArrowRight } from '@/ui/icons';
import { isBackWaiting, isUnsaved } from '@/ui/savingScreen';
import { COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { useAppNavigation } from '@/ui/navigation';
import { isVisit } from '../goBackToOpenRoute';

const JOB_RUNNING_HEIGHT = 34;

/** Under every header while a job runs: how long already, and the way back to it. */
function JobRunningInfo() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const job = useJobTrackingStore((state) => state.job);
  const status = useJobTrackingStore((state) => state.run?.status);
  const duration = useJobTrackingStore(({ stats }) => formatElapsedTime(stats.trackedTime + stats.trackingTime));
  /** Whoever has come from there goes back, and is asked first if he has entered something on the way. */
  const open = () => {
    closeLayers(); // the calendar of a form has this bar as well, and would hide the run
    const { routes } = navigation.getState();
    const place = routes.findIndex(({ name }) => name === 'JobRunning');
    if (place < 0) return job && navigation.navigate('JobRunning', { job });
    if (isBackWaiting(routes.at(-1)?.key)) return; // a save that failed would find its form gone
    const goBack = () => navigation.pop(routes.length - 1 - place);
    const form = routes.slice(routes.findLastIndex(isVisit)).findLast(({ key }) => isUnsaved(key));
    if (form && form !== routes.at(-1)) askToConfirm('formGuard', goBack);
    else goBack(); // the form in front asks by itself
  };
  return (
    <Touchable activeOpacity={0.8} hitSlop={hitSlop(0, 0, 10)} onPress={open} style={styles.bar}>
      <AppText weight="bold" {...BAR_TEXT} numberOfLines={1} style={styles.text}>
        {status === JobRunStatusEnum.Paused && `${t('jobs.jobRunning.status.paused')} ${duration}`}
        {status === JobRunStatusEnum.Running && t('jobs.jobRunning.status.recording', { duration })}
      </AppText>
      <ArrowRight color={COLOR_WHITE} style={styles.arrow} />
    </Touchable>
  );
}

// Not drawn anew each second with the time: headers and all that measures itself by them stay as they are.
const banner: HeaderBanner = { element: <JobRunningInfo />, height: JOB_RUNNING_HEIGHT, hiddenOn: ['JobRunning'] };

/** Irrigation goes on without anybody driving, so it has no run of its own. */
export const useRunningJobBanner = (): HeaderBanner | null =>
  useJobTrackingStore(({ job, run }) => job && (run || JOB_TYPES[job.jobType].hasZones)) ? banner : null;

const styles = StyleSheet.create({
  bar: { height: JOB_RUNNING_HEIGHT, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR_MAIN },
  text: { fontSize: 14, color: COLOR_WHITE },
  arrow: { position: 'absolute', right: 12 },
});
