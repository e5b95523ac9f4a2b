import { MEMBERS } from './access';
import type { Context } from './context';
import { refusal } from './errors';
import { EQUIPMENT } from './features/equipment';
import { isSold } from './features/harvests/batches';
import { requireRight } from './features/jobs/access';
import { renewReview } from './features/jobs/changes';
import { settleCompletion } from './features/jobs/completion';
import { JOBS, type JobRecord } from './features/jobs/records';
import { SALES } from './features/sales/records';
import { refuse } from './overtaken';
import { RUNS } from './runs';
import type { Write } from './store/journal';
import type { Kind, Store, Stored } from './store/store';

/**
 * A machine that is another one than it was made as, or an invited person who has proved his address or owns the farm by now:
 * whoever made them can't take that back.
 */
const isOnItsOwn = (store: Store, id: string, made: Write['after']): boolean =>
  [EQUIPMENT, MEMBERS].some((kind: Kind<any>) => {
    const held = store.get(kind, id);
    return held !== undefined && JSON.stringify(held) !== JSON.stringify(made);
  });

/**
 * What the farm has accepted or begun meanwhile is its own: whoever proposed it can't write another dose into it. Neither
 * is a harvest another one once it was sold, or a sale once it has ended: storage has the goods back.
 */
export function refuseLateCorrection(context: Context, writes: readonly Write[]): void {
  for (const { id, before, after } of writes) {
    if (!before && isSold(context.store, id))
      throw refusal('HARVEST_COULD_NOT_BE_UPDATED', 'A sale has taken from this harvest');
    if (!before && isOnItsOwn(context.store, id, after)) refuse();
    const sale = before ? undefined : context.store.get(SALES, id);
    if (sale && sale.status !== after?.status) refuse();
    const held = context.store.get(JOBS, id);
    const isHis = held?.assignedAccountId === context.callerId;
    if (held && held.assignedAccountId !== after?.assignedAccountId) requireRight(context, held, isHis); // given to others since
    const job = before ? undefined : held;
    if (!job || job.jobStatus === after?.jobStatus) continue;
    requireRight(context, job, isHis);
    // The record tells what somebody else has done, not what was planned. Work that one registers himself is his to correct.
    if (job.jobStatus === 'COMPLETED' && job.completedById !== context.callerId)
      throw refusal('JOB_IS_COMPLETED', 'Somebody has completed this job');
  }
}

/**
 * What a correction leaves out may have hours, a stock or a loss by now. Without it these are nobody's, and no list that
 * holds them can be read.
 */
export function refuseOrphans(store: Store, earlier: readonly Write[], found: ReadonlyMap<string, unknown>): void {
  const isLeftOut = ({ kind, id, before }: Write) => !before && found.has(id) && !store.get(kind, id);
  const leftOut = earlier.filter(isLeftOut).map(({ id }) => id);
  if (store.isNamed(leftOut, RUNS)) refuse();
}

/** A job that was corrected is reviewed, and has used up its products, as it is now; `found` is how it was before. */
export function followCorrection(
  context: Context,
  writes: readonly Write[],
  found: ReadonlyMap<string, unknown>,
): void {
  for (const { id } of writes) {
    const [job, before] = [context.store.get(JOBS, id), found.get(id) as Stored<JobRecord> | undefined];
    if (!job || !before) continue;
    renewReview(context, job, before);
    if (job.jobStatus === 'COMPLETED') settleCompletion(context, job, before);
  }
}
