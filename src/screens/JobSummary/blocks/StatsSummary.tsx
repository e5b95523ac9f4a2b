import { useLocation } from '@/core/currentFarm';
import type { Job } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { getJobDistanceUnits, getJobSpeedUnits, type JobStats } from '@/farm/jobs/track';
import { useIntl } from '@/i18n';
import { formatElapsedTime } from '@/lib/elapsedTime';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { getDuration } from '../times';

const TO_COME = '…';

/**
 * How long work took that is done, and what else is known of its way. Its figures have their places before they are there:
 * nothing below moves under a finger.
 */
export function StatsSummary({ job, jobStats, ...rest }: SummaryProps & { job: Job; jobStats: JobStats | undefined }) {
  const { t, toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { customJobType, multiLocationJobType, jobType } = job;
  const places = multiLocationJobType?.jobPoints;
  const isDriven = JOB_TYPES[jobType].isTracked && customJobType?.isTrackingEnabled !== false;
  const write = (value: number) => toNumber(value, { precision: 2 });
  return (
    <>
      <SummaryWrapper label={t('jobs.jobRunning.stats.duration')} {...rest}>
        <SummaryText>{jobStats ? formatElapsedTime(getDuration(job, jobStats)) : TO_COME}</SummaryText>
      </SummaryWrapper>
      {places && (
        <SummaryWrapper label={t('jobs.jobSummary.locations')}>
          <SummaryText>{`${places.filter(({ completed }) => completed).length}/${places.length}`}</SummaryText>
        </SummaryWrapper>
      )}
      {isDriven && jobStats?.totalDistance !== 0 && (
        <>
          <SummaryWrapper
            label={t('jobs.jobRunning.stats.distance', {
              unit: t(`units.${getJobDistanceUnits(isImperialUnitSystem)}`),
            })}
          >
            <SummaryText>{jobStats ? write(jobStats.totalDistance) : TO_COME}</SummaryText>
          </SummaryWrapper>
          <SummaryWrapper
            label={t('jobs.jobRunning.stats.averageSpeed', {
              unit: t(`units.${getJobSpeedUnits(isImperialUnitSystem)}`),
            })}
          >
            <SummaryText>{jobStats ? write(jobStats.averageSpeed) : TO_COME}</SummaryText>
          </SummaryWrapper>
        </>
      )}
    </>
  );
}
