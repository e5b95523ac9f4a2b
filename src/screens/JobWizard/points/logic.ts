import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { JobTypeEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import type { Job } from '@/farm/jobs/data';
import type { makePlaceInput } from '@/farm/jobs/points/inputs';
import { RenderJobStatusEnum } from '@/farm/jobs/status';

export type PointInput = Api.MultiLocationJobPointInput;
export type Place = ReturnType<typeof makePlaceInput>;

/** A place on the map, with the server's id or one of this device */
export type MarkedPoint = PointInput & {
  id: string;
  /** The server still lacks it. */
  isUnsent?: boolean;
};

/** For the jobs tab: where a draft is found again */
export const DRAFTS = { filters: { jobStatuses: [RenderJobStatusEnum.Draft] } };

/** As long as the map holds still, each press means the very same numbers. */
export const isSamePlace =
  ({ point: { x, y } }: Pick<PointInput, 'point'>) =>
  ({ point }: Pick<PointInput, 'point'>): boolean =>
    point.x === x && point.y === y;

export const toInput = ({ point, completed, fieldId, comment }: MarkedPoint): PointInput => ({
  point,
  completed,
  fieldId,
  comment,
});

/**
 * Hands the places over to the next steps of the wizard: who does the job, and when. They are those of a saved draft, or
 * of a new job, which has the key of its record.
 */
export function handOver(
  name: string,
  points: readonly MarkedPoint[],
  { job = null, recordKey }: { job?: Job | null; recordKey?: RecordKey },
): void {
  const draft = useJobStore.getState();
  // Whoever has been further already finds his choices again. Those for another job are gone.
  if (job ? draft.multiLocationJob?.id !== job.id : draft.recordKey !== recordKey) draft.resetStore(recordKey);
  draft.setJobType(JobTypeEnum.MultiLocation);
  draft.setMultiLocationJob(job);
  draft.setMultiLocationJobType({ name, jobPoints: points.map(toInput) });
}
