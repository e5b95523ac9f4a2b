import { atSignOut } from '@/core/auth/atSignOut';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { noop } from '@/lib/values';
import { windowStorage } from '@/platform/storage';
import { claim, isClaimed } from '@/platform/tabs';
import type { RouteName } from '@/ui/navigation';
import type { JobDraft } from './types';

const KEY = 'plannedJob';
/** What was begun in the evening is still there in the morning. Later nobody expects it. */
const KEPT_MS = 12 * 60 * 60 * 1000;

/** A job in the middle of the wizard, as this device keeps it */
export type PlannedJob = {
  userId: string;
  farmId: string;
  keptAt: number;
  /** The wizard's open screens, the one in front last */
  steps: { name: RouteName; params?: object }[];
  draft: JobDraft;
  /** How often the app has opened it since the wizard kept it */
  openings?: number;
};

const getClaim = ({ recordKey }: Pick<JobDraft, 'recordKey'>) => `planning ${recordKey}`;

/** Tells the browser's other tabs that this one makes the job, until it calls the function given back. */
export const claimPlannedJob = (draft: Pick<JobDraft, 'recordKey'>) => claim(getClaim(draft));
export const isPlanned = (draft: Pick<JobDraft, 'recordKey'>) => isClaimed(getClaim(draft));

/** Without room for it the job lives in memory alone. */
export const keepPlannedJob = (job: PlannedJob): void => void windowStorage.set(KEY, JSON.stringify(job)).catch(noop);

export const forgetPlannedJob = (): void => void windowStorage.remove(KEY).catch(noop);
atSignOut(forgetPlannedJob);

const MOST_OPENINGS = 3;
/** To be called before its screens open, which keep it anew. One that can't be opened stands in the way of few starts. */
export const countOpening = ({ openings = 1, ...job }: PlannedJob): void =>
  openings < MOST_OPENINGS ? keepPlannedJob({ ...job, openings: openings + 1 }) : forgetPlannedJob();

/** What the user was planning on this farm when the app ended */
export async function findPlannedJob(user: Pick<PlannedJob, 'userId' | 'farmId'>): Promise<PlannedJob | undefined> {
  const job = JSON.parse((await windowStorage.get(KEY)) ?? 'null') as PlannedJob | null;
  if (job && job.userId !== user.userId) forgetPlannedJob(); // that one has signed out in another tab
  const isHis = job?.userId === user.userId && job.farmId === user.farmId;
  if (!isHis || Date.now() - job.keptAt > KEPT_MS) return undefined;
  // A tab that was duplicated makes a job of its own.
  const isElsewhere = await isPlanned(job.draft);
  return isElsewhere ? { ...job, draft: { ...job.draft, recordKey: newRecordKey() } } : job;
}
