import { useSyncExternalStore } from 'react';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { useProfile } from '@/core/profile';
import { emptyArr } from '@/lib/values';
import { plainRecord } from '@/platform/storage';

/** A place that was marked here, until the server's list has it */
type UnsavedPoint = { key: RecordKey; input: Api.MultiLocationJobPointInput; savedId?: string };

type Points = readonly UnsavedPoint[];

type UnsavedPlaces = {
  /** Who has marked them, and on which farm */
  owner: string;
  /** Its id, or the key of the record of a new one */
  job: string;
  /** Of a job that is new itself */
  name?: string;
  points: Points;
};
/** By their owner and their job: two people may mark places of one job on the same tablet. */
type ByOwner = { [ownerAndJob: string]: UnsavedPlaces | undefined };

const makeKey = (owner: string, job: string) => `${owner} ${job}`;

/** What lies on the device. An earlier version of the app has kept it by the job alone. */
export function readKept(kept: unknown): ByOwner {
  const places = (kept ?? {}) as { [key: string]: Omit<UnsavedPlaces, 'job'> & { job?: string } };
  const all = Object.entries(places).map(([key, held]): UnsavedPlaces => ({ job: key, ...held }));
  return Object.fromEntries(all.map((one) => [makeKey(one.owner, one.job), one]));
}

/**
 * They outlive the app: phones close it while one walks to the next tree. They also stay when he signs out, and only he
 * meets them again.
 */
const useUnsavedPlaces = create<ByOwner>()(
  persist(() => ({}), {
    name: 'unsavedPlaces',
    storage: plainRecord(),
    merge: (kept, marked) => ({ ...marked, ...readKept(kept) }),
  }),
);

/** False while the places of an earlier run are still being read: until then nothing is added, and nothing sent. */
export const useAreUnsavedPointsRead = (): boolean =>
  useSyncExternalStore(useUnsavedPlaces.persist.onFinishHydration, useUnsavedPlaces.persist.hasHydrated);

const useOwner = () => JSON.stringify([useProfile().id, useLocation().id]);

/** For a new job: its key is nobody else's. */
export function forgetUnsavedPoints(recordKey: RecordKey): void {
  const keys = Object.entries(useUnsavedPlaces.getState()).flatMap(([key, places]) =>
    places?.job === recordKey ? key : [],
  );
  useUnsavedPlaces.setState(Object.fromEntries(keys.map((key) => [key, undefined])));
}

/** The places of one job that only this device knows. `name` is given for a new job. */
export function useUnsavedPoints(job: string, name?: string) {
  const owner = useOwner();
  const key = makeKey(owner, job);
  const select = ({ [key]: held }: ByOwner): Points => held?.points ?? emptyArr;
  return {
    points: useUnsavedPlaces(select),
    /** As they are now: two presses can come before anything is drawn. */
    getPoints: () => select(useUnsavedPlaces.getState()),
    change(next: (points: Points) => Points): void {
      const points = next(select(useUnsavedPlaces.getState()));
      useUnsavedPlaces.setState({ [key]: points.length > 0 ? { owner, job, name, points } : undefined });
    },
    /** Somebody has deleted the job: what was marked since waits for a new one. Answers whether there is anything. */
    moveToNewJob(jobName: string): boolean {
      const points = select(useUnsavedPlaces.getState()).filter(({ savedId }) => !savedId);
      const newJob = newRecordKey();
      const moved = points.length > 0 ? { owner, job: newJob, name: jobName, points } : undefined;
      useUnsavedPlaces.setState({ [key]: undefined, [makeKey(owner, newJob)]: moved });
      return points.length > 0;
    },
  };
}

/** Gives the new job whose places were marked, but neither saved nor discarded. */
export function useFindUnsavedJob() {
  const owner = useOwner();
  return (): { recordKey: RecordKey; name: string } | undefined => {
    const found = Object.values(useUnsavedPlaces.getState()).find((places) => places?.name && places.owner === owner);
    return found && { recordKey: found.job, name: found.name! };
  };
}
