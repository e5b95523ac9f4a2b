import { format } from 'date-fns/format';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { t } from '@/i18n';
import { dateFromApiFormat, isSameDay } from '@/lib/dates';
import { getMoment, getNow } from '@/lib/farmCalendar';
import { isTruthy } from '@/lib/values';
import { getMomentFormat, getTimeFormat } from '@/ui/timeFormat';
import { getJobName } from '../jobs/jobName';
import { getPlan, writePlan } from '../jobs/plan';
import { AGREED, findBegunPlan, forgetPressesOn, type Press, useRunPresses } from '../jobs/presses';
import { tellDriver } from './DriverNews';
import { type JobRun, useJobTrackingStore } from './store';

/** Whoever is refused that soon after his start has not done anything yet. */
const SHORTEST_WORK_MS = 60_000;

type Run = Pick<JobRun, 'startDate' | 'status'>;
type Span = { from?: Date; to?: Date };

/**
 * When he was at work, as far as no record will tell it: since the first press that waits, or since the start that the farm
 * knows of. Nothing for who has hardly begun.
 */
export function findLostTime(presses: readonly Press[], run: Run | null | undefined): Span | undefined {
  const own = presses.filter(({ status }) => status !== AGREED);
  const [first, last] = [own[0], own.at(-1)];
  const isStart = first?.status === JobRunStatusEnum.Running;
  const knownStart = run?.startDate ?? first?.begunAt;
  const from = isStart ? getMoment(first) : knownStart ? dateFromApiFormat(knownStart) : undefined;
  const isGoing = (last ?? run)?.status === JobRunStatusEnum.Running;
  const to = isGoing ? getNow() : last && getMoment(last);
  const isShort =
    last?.status !== JobRunStatusEnum.Completed && from && to && to.getTime() - from.getTime() < SHORTEST_WORK_MS;
  return (from || to) && !isShort ? { from, to } : undefined;
}

function writeSpan({ from, to }: Span): string {
  const end = to && format(to, from && isSameDay(from, to) ? getTimeFormat() : getMomentFormat());
  return [from && format(from, getMomentFormat()), end].filter(isTruthy).join(' – ');
}

/**
 * The farm takes over nothing of what its driver still has to send of a job. He hears why, and all that the record would have
 * said: from now on nothing else tells it.
 */
export function tellLostWork(jobId: string, why: string): void {
  const { job: held, run: heldRun } = useJobTrackingStore.getState();
  const [job, run] = held?.id === jobId ? [held, heldRun] : [];
  const presses = useRunPresses.getState().waiting.filter((press) => press.jobId === jobId);
  const time = findLostTime(presses, run);
  const plan = presses.at(-1)?.plan ?? findBegunPlan(jobId) ?? (job ? getPlan(job) : []);
  forgetPressesOn(jobId);
  const title = presses.at(-1)?.jobName ?? (job ? getJobName(job, t) : t('jobs.jobRunning.title'));
  const news = { key: `lost ${jobId}`, title };
  if (!time) return tellDriver({ ...news, message: why });
  const comments = presses.map(({ comment }) => comment).filter(isTruthy);
  const work = [writeSpan(time), ...writePlan(plan, t), ...comments].join('\n');
  tellDriver({ ...news, message: `${why} ${t('jobs.lostWork.message')}\n\n${work}`, isOnlyHere: true });
}

/**
 * Somebody has deleted the job that is being run, or its driver may no longer see it. He hears it once, wherever he is by
 * now; the run screen closes.
 */
export function leaveGoneJob(jobId: string, isAdvisor: boolean): void {
  const { goneJobId, currentJobData, clearCurrentJobData } = useJobTrackingStore.getState();
  if (jobId === goneJobId) return void forgetPressesOn(jobId);
  useJobTrackingStore.setState({ goneJobId: jobId });
  tellLostWork(jobId, t(isAdvisor ? 'errors.jobIsOfOther.message' : 'errors.jobIsDeleted.message'));
  if (currentJobData.jobId === jobId) clearCurrentJobData();
}
