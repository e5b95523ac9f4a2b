import type { JobsFilterValues } from '@/farm/jobs/filters';
import { RenderJobStatusEnum } from '@/farm/jobs/status';
import { useIntl } from '@/i18n';
import { NoData, NoDataPressable } from '@/ui/feedback/NoData';

type NoJobsLeftProps = { hasJobs: boolean; onChange: (change: Partial<JobsFilterValues>) => void };

/** Nothing is to be done. Whoever has just done his last job finds it from here. */
export function NoJobsLeft({ hasJobs, onChange }: NoJobsLeftProps) {
  const { t } = useIntl();
  const title = t('jobs.allDone.title');
  const showCompleted = () => onChange({ jobStatuses: [RenderJobStatusEnum.Completed] });
  return hasJobs ? (
    <NoDataPressable title={title} onPress={showCompleted} style={MARGIN}>
      {t('jobs.allDone.showCompleted')}
    </NoDataPressable>
  ) : (
    <NoData title={title} style={MARGIN} />
  );
}

const MARGIN = { marginTop: 24 };
