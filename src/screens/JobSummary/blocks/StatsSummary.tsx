import { useLocation } from '@/core/currentFarm';
import type { Job } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { getJobDistanceUnits, getJobSpeedUnits, type JobStats } from '@/farm/jobs/track';
import { useIntl } from '@/i18n';
import { formatElapsedTime } from '@/lib/elapsedTime';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { getDuration } from '../times';

/** How long work took that is done, and what else is known of its way */
export function StatsSummary({ job, jobStats, ...rest }: SummaryProps & { job: Job; jobStats: JobStats }) {
  const { t, toNumber } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { customJobType, multiLocationJobType, jobType } = job;
  const places = multiLocationJobType?.jobPoints;
  const isDriven = JOB_TYPES[jobType].isTracked && customJobType?.isTrackingEnabled !== false;
  const write = (value: number) => toNumber(value, { precision: 2 });
  return (
    <>
      <SummaryWrapper label={t('jobs.jobRunning.stats.duration')} {...rest}>
        <SummaryText>{formatElapsedTime(getDuration(job, jobStats))}</SummaryText>
      </SummaryWrapper>
      {places && (
        <SummaryWrapper label={t('jobs.jobSummary.locations')}>
          <SummaryText>{`${places.filter(({ completed }) => completed).length}/${places.length}`}</SummaryText>
        </SummaryWrapper>
      )}
      {isDriven && jobStats.totalDistance > 0 && (
        <>
          <SummaryWrapper
            label={t('jobs.jobRunning.stats.distance', {
              unit: t(`units.${getJobDistanceUnits(isImperialUnitSystem)}`),
            })}
          >
            <SummaryText>{write(jobStats.totalDistance)}</SummaryText>
          </SummaryWrapper>
          <SummaryWrapper
            label={t('jobs.jobRunning.stats.averageSpeed', {
              unit: t(`units.${getJobSpeedUnits(isImperialUnitSystem)}`),
            })}
          >
            <SummaryText>{write(jobStats.averageSpeed)}</SummaryText>
          </SummaryWrapper>
        </>
      )}
    </>
  );
}
