import { useMemo } from 'react';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { atSignOut, beforeSignOut } from '@/core/auth/atSignOut';
import { readOwner } from '@/core/auth/idToken';
import { onSignedIn } from '@/core/auth/session';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { JobRunStatusEnum, JobStatusEnum } from '@/core/schema/enums';
import { t } from '@/i18n';
import { dateToApiFormat } from '@/lib/dates';
import { getMoment } from '@/lib/farmCalendar';
import { type DoneAt, lookAtClock } from '@/lib/steadyClock';
import { noop, wait } from '@/lib/values';
import { createWaitingList, plainRecord } from '@/platform/storage';
import { onWrittenElsewhere } from '@/platform/tabs';
import { isConfirmed } from '@/ui/askToConfirm';
import { tellNoRoom } from '@/ui/tellNoRoom';
import type { Job } from './data';
import { getJobName } from './jobName';
import { followChange, getPlan, type Plan } from './plan';

/** "I wear what protects me, and have read the labels" */
export const AGREED = 'AGREED';

type Pressed = {
  farmId: string;
  jobId: string;
  /** What the run is from then on */
  status: Exclude<JobRunStatusEnum, typeof JobRunStatusEnum.New> | typeof AGREED;
  /** What the driver says at the end */
  comment?: string;
  /** For what has to be told of it later, when he is at something else or no longer on the farm */
  jobName?: string;
  farmName?: string;
  /** When the job had begun, if the server knew of it */
  begunAt?: string | null;
  /** What he works by */
  plan?: Plan;
};

/** The job of a press, as its driver sees it */
export const asSeen = (farm: { id: string; name: string }, job: Job) => ({
  farmId: farm.id,
  farmName: farm.name,
  jobId: job.id,
  jobName: getJobName(job, t),
  begunAt: job.startDate,
  plan: getPlan(job),
});

/** What a driver presses holds from the press on, and waits here until the server knows of it. */
export type Press = Pressed & DoneAt & { key: RecordKey };

/**
 * All tabs of a browser keep them in one place. What another one has sent stays here until this one has sent it, too: it may
 * have the track, and what comes twice counts once.
 */
export const useRunPresses = createWaitingList<Press>('runPresses', {
  onNoRoom: tellNoRoom,
  staysHere: true,
  readOwner,
  readEarlier({ waiting, startKey }: { waiting: Press[]; startKey: RecordKey | null }) {
    if (startKey) useLastStart.setState({ key: startKey });
    return waiting;
  },
});
type Presses = Pick<ReturnType<typeof useRunPresses.getState>, 'waiting'>;

const LAST_START = 'lastStart';
/** The key of the last start or resumption on this device: what was started elsewhere since is recorded there. */
export const useLastStart = create<{ key: RecordKey | null }>()(
  persist((): { key: RecordKey | null } => ({ key: null }), { name: LAST_START, storage: plainRecord() }),
);
onWrittenElsewhere(LAST_START, () => void useLastStart.persist.rehydrate());

/** Whether this device has started a run, or resumed it, last: only there its way is recorded. */
export const isStartedHere = (run?: { startKey: string | null } | null, last = useLastStart.getState().key): boolean =>
  !run?.startKey || run.startKey === last;

atSignOut(() => {
  useLastStart.setState({ key: null });
  return Promise.all([useRunPresses.clear(), useLastStart.persist.clearStorage()]);
});

/** What he has begun his jobs with, by their ids, until he ends them: the tank is filled, whatever the office plans since. */
const useBegunPlans = createWaitingList<{ key: string; plan: Plan }>('begunPlans', {
  onNoRoom: noop,
  readOwner,
  readEarlier: () => [],
});
atSignOut(useBegunPlans.clear);
onSignedIn(() => void Promise.all([useRunPresses.readAgain(), useBegunPlans.readAgain()]));
/** Others may have ended the oldest ones. */
const MOST_BEGUN = 30;

/** From now on he goes by this plan; by none once the job has ended. */
export const goBy = (jobId: string, plan?: Plan): void =>
  useBegunPlans.setState(({ waiting }) => {
    const others = waiting.filter(({ key }) => key !== jobId).slice(-MOST_BEGUN);
    return { waiting: plan ? [...others, { key: jobId, plan }] : others };
  });

export const findBegunPlan = (jobId: string) => useBegunPlans.getState().waiting.find(({ key }) => key === jobId)?.plan;

/** What he has planned anew himself, in the middle of it, is no news to him. */
export function followOwnChange(before: Job, after: Job): void {
  const begun = findBegunPlan(after.id);
  if (begun) goBy(after.id, followChange(begun, before, after));
}

/** A job ends once, however often its end is pressed. */
export function press(pressed: Pressed): void {
  const { jobId, status } = pressed;
  if (hasEnded(useRunPresses.getState(), jobId)) return;
  const key = newRecordKey();
  const plan = findBegunPlan(jobId) ?? pressed.plan;
  useRunPresses.setState(({ waiting }) => ({ waiting: [...waiting, { ...pressed, plan, key, ...lookAtClock() }] }));
  if (status !== AGREED) goBy(jobId, status === JobRunStatusEnum.Completed ? undefined : plan);
  if (status === JobRunStatusEnum.Running) useLastStart.setState({ key });
}

const forget = (isGone: (press: Press) => boolean) =>
  useRunPresses.setState(({ waiting }) => ({ waiting: waiting.filter((one) => !isGone(one)) }));

export const forgetPress = ({ key }: Press) => forget((one) => one.key === key);
/** What follows a press that was refused can't hold either. */
export function forgetPressesOn(jobId: string): void {
  forget((one) => one.jobId === jobId);
  goBy(jobId);
}

export const isWaiting = (jobId?: string): boolean =>
  useRunPresses.getState().waiting.some((one) => !jobId || one.jobId === jobId);

const hasEnded = (presses: Presses, jobId: string): boolean =>
  findPressed(presses, jobId).some(({ status }) => status === JobRunStatusEnum.Completed);

/** What the driver has made of his run, as far as the server does not know of it yet */
export const findPressed = ({ waiting }: Presses, jobId?: string) =>
  waiting.flatMap((one) =>
    one.jobId === jobId && one.status !== AGREED ? [{ status: one.status, moment: getMoment(one) }] : [],
  );
export const findPressedStatus = (presses: Presses, jobId?: string) => findPressed(presses, jobId).at(-1)?.status;

type ShownJob = { id: string; jobStatus: JobStatusEnum; startDate?: string | null; completedDate: string | null };

/** Gives a job as its driver has left it: what he has begun or finished without a signal is under way, or done. */
export function useAsLeft<Job extends ShownJob>(job: Job): Job {
  const waiting = useRunPresses((presses) => presses.waiting);
  return useMemo(() => {
    const pressed = findPressed({ waiting }, job.id);
    if (pressed.length === 0 || job.jobStatus === JobStatusEnum.Completed) return job;
    const findTime = (wanted: JobRunStatusEnum) => {
      const press = pressed.find(({ status }) => status === wanted);
      return press ? dateToApiFormat(press.moment) : null;
    };
    const startDate = job.startDate ?? findTime(JobRunStatusEnum.Running);
    const completedDate = findTime(JobRunStatusEnum.Completed);
    const jobStatus = completedDate ? JobStatusEnum.Completed : JobStatusEnum.InProgress;
    return { ...job, jobStatus, startDate, completedDate };
  }, [job, waiting]);
}

const LONGEST_WAIT_MS = 5000;

/** Resolves once the server knows of all that was pressed, on one job or on all; false when that takes too long. */
export async function waitUntilKnown(jobId?: string, longestMs = LONGEST_WAIT_MS): Promise<boolean> {
  let stop = noop;
  // In a dead spot it takes hours: nothing may look at it all the time.
  const known = new Promise<void>((resolve) => {
    stop = useRunPresses.subscribe(() => isWaiting(jobId) || resolve());
  });
  if (isWaiting(jobId)) await (longestMs === Infinity ? known : Promise.race([known, wait(longestMs)]));
  stop();
  return !isWaiting(jobId);
}

beforeSignOut(async () => (await waitUntilKnown()) || isConfirmed('unsentWork'));
