import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { getJobName } from '../jobs/jobName';
import { useJobTrackingStore } from './store';

/**
 * Somebody has deleted the job that is being run. Its driver hears once, wherever he is by now, that his work is in no
 * record; the run screen closes. `name` is for a job that is held no longer.
 */
export function leaveDeletedJob(jobId: string, name?: string): void {
  const { job, deletedJobId, currentJobData, clearCurrentJobData } = useJobTrackingStore.getState();
  if (jobId === deletedJobId) return;
  const heldName = job?.id === jobId ? getJobName(job, t) : t('jobs.jobRunning.title');
  useJobTrackingStore.setState({ deletedJobId: jobId });
  if (currentJobData.jobId === jobId) clearCurrentJobData();
  showAlert(name ?? heldName, t('jobs.jobRunning.deleted'));
}
