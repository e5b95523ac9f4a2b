import { changeLatest } from '@/core/graphql/changeLatest';
import { keyOfPart, type RecordKey } from '@/core/graphql/recordKeys';
import { AnsweredError, getRefusal } from '@/core/graphql/useApiErrorHandler';
import { JobStatusEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { lookAtClock } from '@/lib/steadyClock';
import { noop } from '@/lib/values';
import { showAlert } from '@/platform/alert';
import { useCreateJobRunWithoutRefill, useFinishJobRunWithoutRefill } from '../jobs/changes';
import type { Job } from '../jobs/data';
import { getJobName } from '../jobs/jobName';
import { getPlan, writePlanChange } from '../jobs/plan';
import { findBegunPlan, goBy } from '../jobs/presses';

/**
 * Fails once where the plan is another one than was shown, or than he has begun with: the record would tell what nobody has
 * done.
 */
export function useRefusePlanChange() {
  const { t } = useIntl();
  return (shown: Job, latest: Job): void => {
    const begun = findBegunPlan(shown.id);
    const planChange = writePlanChange(begun ?? getPlan(shown), latest, 'jobs.planChange.notCompleted', t);
    if (!planChange) return;
    if (begun) goBy(shown.id, getPlan(latest)); // he hears of it now
    throw new AnsweredError(() => showAlert(getJobName(shown, t), planChange));
  };
}

/** Somebody else was faster, perhaps days ago. */
const OVERTAKEN = ['JOB_IS_COMPLETED', 'JOB_IS_LONG_COMPLETED'];

/**
 * Gives the function that completes a job by one press, for whoever has done it, and by no other plan than was `shown`: the
 * office may change the dose until the press arrives. It answers the job as it was before; nothing where somebody else was
 * faster, for his times are the true ones.
 *
 * `getEnd` tells when the work was over, as far as that is known. The press says so itself: once its answer is lost, the page
 * shows a record, and nobody presses again.
 */
export function useCompleteAsShown(readJob: () => Promise<Job | null>) {
  const createRun = useCreateJobRunWithoutRefill();
  const finishRun = useFinishJobRunWithoutRefill();
  const refusePlanChange = useRefusePlanChange();
  return async (
    shown: Job,
    driverId: string,
    key: RecordKey,
    getEnd: (latest: Job) => string | null | undefined,
  ): Promise<Job | undefined> => {
    const jobId = shown.id;
    if (shown.jobStatus === JobStatusEnum.NotStarted) await createRun({ jobId, driverId }, key).catch(noop); // finishing works without a run
    return changeLatest(readJob, async (latest) => {
      refusePlanChange(shown, latest);
      const end = getEnd(latest);
      // One that lies ahead, as noon does in the morning, counts as now.
      const doneAt = end ? { ...lookAtClock(), moment: dateFromApiFormat(end).getTime() } : undefined;
      const done = await finishRun({ jobId }, keyOfPart(key, 'end'), doneAt).catch((error: unknown) => {
        if (!OVERTAKEN.includes(getRefusal(error) ?? '')) throw error;
      });
      goBy(jobId);
      return done ? latest : undefined;
    });
  };
}
