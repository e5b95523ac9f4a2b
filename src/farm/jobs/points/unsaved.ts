import { useShallow } from 'zustand/react/shallow';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { useProfile } from '@/core/profile';
import { createWaitingList } from '@/platform/storage';
import { tellNoRoom } from '@/ui/tellNoRoom';

/** A place that was marked here, until the server's list has it */
type UnsavedPoint = { key: RecordKey; input: Api.MultiLocationJobPointInput; savedId?: string };

type JobOfPoints = {
  /** Who has marked them, and on which farm: two people may mark places of one job on the same tablet. */
  owner: string;
  /** Its id, or the key of the record of a new one */
  job: string;
  /** Of a job that is new itself */
  name?: string;
};
type KeptPoint = UnsavedPoint & JobOfPoints;

/**
 * They outlive the app: phones close it while one walks to the next tree. They also stay when he signs out, and only he
 * meets them again.
 */
const useUnsavedPlaces = createWaitingList<KeptPoint>('unsavedPlaces', {
  onNoRoom: tellNoRoom,
  readEarlier: (kept: Record<string, Omit<JobOfPoints, 'job'> & { job?: string; points: UnsavedPoint[] }>) =>
    Object.entries(kept).flatMap(
      ([job, { points, ...others }]) => points.map((point) => ({ job, ...others, ...point })), // the first version has kept them by the job alone
    ),
});

/** False while the places of an earlier run are still being read: until then nothing is added, and nothing sent. */
export const useAreUnsavedPointsRead = (): boolean => useUnsavedPlaces(({ isRead }) => isRead);

const useOwner = () => JSON.stringify([useProfile().id, useLocation().id]);

/** For a new job: its key is nobody else's. */
export const forgetUnsavedPoints = (recordKey: RecordKey): void =>
  useUnsavedPlaces.setState(({ waiting }) => ({ waiting: waiting.filter(({ job }) => job !== recordKey) }));

/** The places of one job that only this device knows. `name` is given for a new job. */
export function useUnsavedPoints(job: string, name?: string) {
  const owner = useOwner();
  const isOfJob = (point: KeptPoint) => point.owner === owner && point.job === job;
  const select = ({ waiting }: { waiting: readonly KeptPoint[] }) => waiting.filter(isOfJob);
  /** As they are now: two presses can come before anything is drawn. */
  const getPoints = (): readonly UnsavedPoint[] => select(useUnsavedPlaces.getState());
  return {
    points: useUnsavedPlaces(useShallow(select)) as readonly UnsavedPoint[],
    getPoints,
    add: (input: UnsavedPoint['input']) =>
      useUnsavedPlaces.setState(({ waiting }) => ({
        waiting: [...waiting, { key: newRecordKey(), input, owner, job, name }],
      })),
    change: (key: RecordKey, changes: Partial<UnsavedPoint>) =>
      useUnsavedPlaces.setState(({ waiting }) => ({
        waiting: waiting.map((point) => (point.key === key ? { ...point, ...changes } : point)),
      })),
    remove: (isGone: (point: UnsavedPoint) => boolean) =>
      useUnsavedPlaces.setState(({ waiting }) => ({
        waiting: waiting.filter((point) => !isOfJob(point) || !isGone(point)),
      })),
    /** Somebody has deleted the job: what was marked since waits for a new one. Answers whether there is anything. */
    moveToNewJob(jobName: string): boolean {
      const newJob = newRecordKey();
      const move = (point: KeptPoint) => (isOfJob(point) ? { ...point, job: newJob, name: jobName } : point);
      const isLeft = (point: KeptPoint) => !isOfJob(point) || !point.savedId;
      useUnsavedPlaces.setState(({ waiting }) => ({ waiting: waiting.filter(isLeft).map(move) }));
      return useUnsavedPlaces.getState().waiting.some((point) => point.job === newJob);
    },
  };
}

/** Gives the new job whose places were marked, but neither saved nor discarded. */
export function useFindUnsavedJob() {
  const owner = useOwner();
  return (): { recordKey: RecordKey; name: string } | undefined => {
    const found = useUnsavedPlaces.getState().waiting.find((point) => point.name && point.owner === owner);
    return found && { recordKey: found.job, name: found.name! };
  };
}
