import { useSyncExternalStore } from 'react';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { useProfile } from '@/core/profile';
import { emptyArr } from '@/lib/values';
import { plainRecord } from '@/platform/storage';

/** A place that was marked here, until the server's list has it */
type UnsavedPoint = { key: RecordKey; input: Api.MultiLocationJobPointInput; savedId?: string };

type Points = readonly UnsavedPoint[];

type UnsavedPlaces = {
  /** Who has marked them, and on which farm */
  owner: string;
  /** Of a job that is new itself */
  name?: string;
  points: Points;
};
type ByJob = { [job: string]: UnsavedPlaces | undefined };

/**
 * By the id of their job, or the key of a new one's record. They outlive the app: phones close it while one walks to the
 * next tree. They also stay when he signs out, and only he meets them again.
 */
const useUnsavedPlaces = create<ByJob>()(persist(() => ({}), { name: 'unsavedPlaces', storage: plainRecord() }));

/** False while the places of an earlier run are still being read: until then nothing is added, and nothing sent. */
export const useAreUnsavedPointsRead = (): boolean =>
  useSyncExternalStore(useUnsavedPlaces.persist.onFinishHydration, useUnsavedPlaces.persist.hasHydrated);

const useOwner = () => JSON.stringify([useProfile().id, useLocation().id]);

export const forgetUnsavedPoints = (job: string): void => void useUnsavedPlaces.setState({ [job]: undefined });

/** The places of one job that only this device knows. `name` is given for a new job. */
export function useUnsavedPoints(job: string, name?: string) {
  const owner = useOwner();
  const select = ({ [job]: held }: ByJob): Points => (held?.owner === owner ? held.points : (emptyArr as Points));
  return {
    points: useUnsavedPlaces(select),
    /** As they are now: two presses can come before anything is drawn. */
    getPoints: () => select(useUnsavedPlaces.getState()),
    change(next: (points: Points) => Points): void {
      const points = next(select(useUnsavedPlaces.getState()));
      if (points.length > 0) useUnsavedPlaces.setState({ [job]: { owner, name, points } });
      else forgetUnsavedPoints(job);
    },
  };
}

/** Gives the new job whose places were marked, but neither saved nor discarded. */
export function useFindUnsavedJob() {
  const owner = useOwner();
  return (): { recordKey: RecordKey; name: string } | undefined => {
    const jobs = Object.entries(useUnsavedPlaces.getState());
    const found = jobs.find(([, places]) => places?.name && places.owner === owner);
    return found && { recordKey: found[0], name: found[1]!.name! };
  };
}
