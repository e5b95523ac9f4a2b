import { endOfDay } from 'date-fns/endOfDay';
import type * as Api from '@/core/graphql/api';
import { keyOfPart, type RecordKey } from '@/core/graphql/recordKeys';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import { makeJobInput } from '@/farm/jobDraft/input';
import type { JobDraft } from '@/farm/jobDraft/types';
import { makeJobEditInput } from '@/farm/jobs/editInput';
import type { JobsFilterValues } from '@/farm/jobs/filters';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { RenderJobStatusEnum } from '@/farm/jobs/status';
import { dateToApiFormat, dayToApiFormat, getNoon } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';

type Job = Api.JobFragment;

/** What the server is asked on the way, each with the key of what it makes. All of them fail by throwing. */
export type Calls = {
  createJob: (data: Api.JobInput, key: RecordKey) => Promise<Job>;
  recommendJob: (input: Api.JobInput, key: RecordKey) => Promise<Job>;
  acceptJob: (jobId: string, input: Api.AcceptJobInput) => Promise<Job>;
  updateJob: (jobId: string, input: Api.JobUpdateInput) => Promise<Job>;
  requestReview: (jobId: string, reviewerId: string) => Promise<unknown>;
  addComment: (jobId: string, note: string, key: RecordKey) => Promise<unknown>;
  createRun: (jobId: string, driverId: string, key: RecordKey) => Promise<unknown>;
  finishJob: (jobId: string) => Promise<unknown>;
  editCompletedDate: (jobId: string, completedDate: string) => Promise<unknown>;
  /** What is left to do on the field that is to be sown */
  countActiveJobs: () => Promise<number>;
  /** Says by itself when it has failed. */
  agreeToSafetyChecklist: (jobId: string) => Promise<boolean>;
  /** Tells the user what did not work while the rest went on. */
  report: (error: unknown, message: TextKey) => void;
};

export type Plan = {
  draft: JobDraft;
  calls: Calls;
  isSIEXLocation: boolean;
  userId: string;
};

/** Where the wizard ends */
export type Outcome =
  | { to: 'jobs'; filters?: Partial<JobsFilterValues> }
  /** The job is there, but can't be started from here. */
  | { to: 'summary'; job: Job }
  | { to: 'running'; job: Job }
  /** Nothing was created: other work on the field comes first. */
  | { to: 'activeJobs'; count: number }
  /** Something is missing still, and the user was told. His next press sends that: the rest is known by its keys. */
  | { to: 'preview' };

const JOBS: Outcome = { to: 'jobs' };
const PREVIEW: Outcome = { to: 'preview' };
const SENT = { jobStatuses: [RenderJobStatusEnum.Recommended, RenderJobStatusEnum.Draft] };

/** What was written for whoever does the job; false when it could not be sent. */
async function addComment({ draft, calls }: Plan, job: Job): Promise<boolean> {
  const comment = draft.comment?.trim();
  return (
    !comment ||
    attempt(calls, 'errors.addJobNote.message', () =>
      calls.addComment(job.id, comment, keyOfPart(draft.recordKey, 'comment')),
    )
  );
}

/** Whether it worked. If not, the user is told. */
async function attempt(calls: Calls, message: TextKey, step: () => Promise<unknown>): Promise<boolean> {
  try {
    await step();
    return true;
  } catch (error) {
    calls.report(error, message);
    return false;
  }
}

/** Takes over a saved job whose places were marked before. Its fields are those in which its places lie. */
async function acceptDraft(plan: Plan, saved: Job, dueDate: string): Promise<Job | Outcome> {
  const { draft, calls } = plan;
  const accepted = await calls.acceptJob(saved.id, { assignedAccountId: draft.assignedAccount?.assignedAccountId });
  const fieldIds = saved.multiLocationJobType?.jobPoints?.flatMap(({ field }) => field?.id ?? []) ?? [];
  try {
    // The places stay out of it: somebody may be ticking one off.
    const { multiLocationJobType: _, ...input } = makeJobEditInput(accepted);
    const job = await calls.updateJob(accepted.id, { ...input, dueDate, fields: [...new Set(fieldIds)] });
    return (await addComment(plan, job)) ? job : PREVIEW;
  } catch (error) {
    calls.report(error, 'errors.updateJob.message');
    return { to: 'summary', job: accepted };
  }
}

/** The job on the server; or, if it is there but incomplete, where to go on with it. Throws when there is none. */
async function saveJob(plan: Plan, dueDate: string): Promise<Job | Outcome> {
  const { draft, calls } = plan;
  const { reviewerId, hasChosenStart } = draft;
  if (draft.multiLocationJob) return acceptDraft(plan, draft.multiLocationJob, dueDate);
  const { startDate, ...data } = makeJobInput(draft, plan.isSIEXLocation);
  const job = await calls.createJob(
    { ...data, ...(hasChosenStart && startDate && { startDate }), dueDate },
    draft.recordKey,
  );
  const isAsked =
    !reviewerId || (await attempt(calls, 'errors.updateJob.message', () => calls.requestReview(job.id, reviewerId)));
  return isAsked && (await addComment(plan, job)) ? job : PREVIEW;
}

const isOutcome = (result: Job | Outcome): result is Outcome => 'to' in result;

/** A job that is still to be done. An earlier press may have completed it, and its answer was lost: then it is shown. */
async function saveOpenJob(plan: Plan, dueDate: string): Promise<Job | Outcome> {
  const job = await saveJob(plan, dueDate);
  return !isOutcome(job) && job.jobStatus === JobStatusEnum.Completed ? { to: 'summary', job } : job;
}

/** Plans the job for its day, for whoever does it. */
export async function scheduleForLater(plan: Plan): Promise<Outcome> {
  const job = await saveOpenJob(plan, plan.draft.dueDate);
  return isOutcome(job) ? job : JOBS;
}

/** Begins at once: the run is recorded on the next screen. */
export async function startNotSavedJob(plan: Plan, hasAgreedToSafety: boolean): Promise<Outcome> {
  const { calls } = plan;
  const job = await saveOpenJob(plan, dayToApiFormat(getNow()));
  if (isOutcome(job)) return job;
  const isReady = !hasAgreedToSafety || (await calls.agreeToSafetyChecklist(job.id));
  return { to: isReady ? 'running' : 'summary', job };
}

/** When the work ended, as far as the day tells. A sowing of today gets its moment from the server. */
function getCompletion({ jobType, dueDate }: JobDraft, now: Date): string | undefined {
  if (JOB_TYPES[jobType].hasStartTime) return dateToApiFormat(endOfDay(now));
  if (jobType === JobTypeEnum.SowPlant && dueDate === dayToApiFormat(now)) return undefined;
  return dateToApiFormat(getNoon(dueDate));
}

async function completeJob({ draft, calls, userId }: Plan, job: Job): Promise<void> {
  const { jobType, startDate, dueDate } = draft;
  const driverId = draft.assignedAccount?.assignedAccountId || userId;
  // Finishing works without a run.
  await calls.createRun(job.id, driverId, keyOfPart(draft.recordKey, 'run')).catch(() => undefined);
  await calls.finishJob(job.id);
  const completedDate = getCompletion(draft, getNow());
  if (completedDate) await calls.editCompletedDate(job.id, completedDate);
  if (JOB_TYPES[jobType].hasStartTime && startDate)
    await calls.updateJob(job.id, { startDate, completedDate: startDate, dueDate });
}

/** Registers work that is done. The field must be clear before something else is sown on it. */
export async function createAndCompleteJob(plan: Plan): Promise<Outcome> {
  const { draft, calls } = plan;
  let count = 0;
  const isKnown = await attempt(calls, 'errors.fetchActiveJobs.message', async () => {
    count = await calls.countActiveJobs();
  });
  if (!isKnown) return PREVIEW;
  if (count > 0) return { to: 'activeJobs', count };
  // Who gives up now and completes it later, from its summary, finds the day on which it was done.
  const job = await saveJob({ ...plan, draft: { ...draft, hasChosenStart: true } }, draft.dueDate);
  if (isOutcome(job)) return job;
  // Finishing writes the present moment. Until the true day is there the record is wrong, and the preview stays.
  return (await attempt(calls, 'errors.completeJob.message', () => completeJob(plan, job))) ? JOBS : PREVIEW;
}

/** An advisor's word to the farm: what to do, and with what. Who does it, and with which machine, the farm decides. */
export async function recommendJob(plan: Plan): Promise<Outcome> {
  const { jobType, fields, causeIds, treatments, dueDate, multiLocationJobType, ...input } = makeJobInput(
    plan.draft,
    plan.isSIEXLocation,
  );
  const { bbchStages, justificationIds, harvestCountingUnit } = input;
  const job = await plan.calls.recommendJob(
    {
      jobType,
      fields,
      causeIds,
      treatments,
      dueDate,
      multiLocationJobType,
      customJobTypeId: null,
      assignedAccountId: null,
      ...(bbchStages?.length && { bbchStages }),
      ...(justificationIds && { justificationIds }),
      ...(harvestCountingUnit && { harvestCountingUnit }),
    },
    plan.draft.recordKey,
  );
  if (!(await addComment(plan, job))) return PREVIEW;
  return { to: 'jobs', filters: SENT }; // until the farm accepts it, it isn't among what is to be done
}
