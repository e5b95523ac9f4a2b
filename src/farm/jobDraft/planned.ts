import { atSignOut } from '@/core/auth/atSignOut';
import { noop } from '@/lib/values';
import { windowStorage } from '@/platform/storage';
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
};

/** Without room for it the job lives in memory alone. */
export const keepPlannedJob = (job: PlannedJob): void => void windowStorage.set(KEY, JSON.stringify(job)).catch(noop);

export const forgetPlannedJob = (): void => void windowStorage.remove(KEY).catch(noop);
atSignOut(forgetPlannedJob);

/** What the user was planning on this farm when the app ended */
export async function findPlannedJob(user: Pick<PlannedJob, 'userId' | 'farmId'>): Promise<PlannedJob | undefined> {
  const job = JSON.parse((await windowStorage.get(KEY)) ?? 'null') as PlannedJob | null;
  if (job && job.userId !== user.userId) forgetPlannedJob(); // that one has signed out in another tab
  const isHis = job?.userId === user.userId && job.farmId === user.farmId;
  return isHis && Date.now() - job.keptAt < KEPT_MS ? job : undefined;
}
