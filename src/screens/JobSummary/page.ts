import type { Job } from '@/farm/jobs/data';
import type { JobTracks } from '@/farm/jobRun/trackingState';
import type { JobStats } from '@/farm/jobs/track';
import type { LocationMember } from '@/farm/members';
import type { Rights } from './rights';
import type { useJobEditors } from './useJobEditors';

/** What the blocks of the summary show, and what they lead to */
export type Page = {
  job: Job;
  /** From now on it is a record. */
  isDone: boolean;
  rights: Rights;
  /** Known to those who manage the farm */
  author: LocationMember | null;
  tracks: JobTracks & { loading: boolean };
  /** Nothing for a job that nobody has run */
  stats: JobStats | undefined;
  start: Date | undefined;
  /** Of a job that is still to be completed */
  pickStart: (start: Date) => void;
  editors: ReturnType<typeof useJobEditors>;
  readJob: () => Promise<Job | null>;
  /** Something of this page is being saved: until the answer is there nothing can be changed. */
  processing: boolean;
};

/** Somebody may fill his tank by what he reads here, while somebody else corrects the dose. */
export const DOSE_LASTS_MS = 30_000;
