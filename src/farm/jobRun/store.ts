import { create } from 'zustand';
import { atSignOut } from '@/core/auth/atSignOut';
import type { UserLocation } from '@/core/currentFarm/farmChoice';
import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import type { Job } from '../jobs/data';
import type { TrackPoint } from '../jobs/track';
import { addPoints, closeStretch, NO_STATS, openStretch, type TrackingStats } from './stats';
import type { JobTracks } from './trackingState';

type CurrentJobData = { jobId: string; jobType: JobTypeEnum };
export type JobRun = NonNullable<Api.GetCurrentJobRunQuery['runIncompleteForDriver']>;

/** No job */
export const INITIAL_JOB_DATA: CurrentJobData = { jobId: '', jobType: JobTypeEnum.Custom };

type State = {
  /** The job that is being run, or was last opened on the run screen */
  currentJobData: CurrentJobData;
  /** The farm of that job, with the user's role there. It stays, whatever farm he looks at meanwhile. */
  farm: UserLocation | null;
  job: Job | null;
  /** Somebody has deleted it under its driver, who has been told. */
  goneJobId: string | null;
  jobTracks: JobTracks | null;
  /** The user's own run that has not ended: undefined while it isn't known, null when there is none. */
  run: JobRun | null | undefined;
  stats: TrackingStats;
  /** Whether positions are recorded on this job */
  shouldTrackLocation: boolean;
  /** This device records the run; another one may have taken it over. */
  isRecordedHere: boolean;
  /** Should record the way, and can't */
  isWayMissing: boolean;
  /** The device tells only about where it is: that is no way. Undefined while it tells nothing at all. */
  isWayRough: boolean | undefined;
  canTrackInForeground: boolean;
  canTrackInBackground: boolean;
  /** A request is on its way, or something is missing that the controls need. */
  processing: boolean;
  /** Job or run could not be read */
  error: unknown;
};

/** `onDone` follows a success. A failure is told by the action itself. */
type RunAction = (onDone?: () => void) => Promise<void>;
type Actions = {
  startJobRun: RunAction;
  stopJobRun: RunAction;
  finishJobRun: (comment: string, onDone?: () => void) => Promise<void>;
  refetchJob: () => Promise<Job | null>;
  /** `stats` follow the answer; a failure leaves them as they are. */
  refetchJobTracks: () => Promise<JobTracks | null>;
  /** After an `error` */
  readAgain: () => Promise<unknown>;
};

type Store = State &
  Actions & {
    /** Whoever opens a job hands its farm over; the one of a job that is held already stays. */
    setCurrentJobData: (jobData: CurrentJobData, farm: UserLocation) => void;
    clearCurrentJobData: () => void;
    resetStats: (stats?: TrackingStats) => void;
    appendCoords: (points: readonly TrackPoint[]) => void;
    startStats: () => void;
    stopStats: () => void;
  };

const notYet = () => Promise.reject(new Error('The run controls are not there yet'));

const initialState: State & Actions = {
  currentJobData: INITIAL_JOB_DATA,
  farm: null,
  job: null,
  goneJobId: null,
  jobTracks: null,
  run: undefined,
  stats: NO_STATS,
  shouldTrackLocation: false,
  isRecordedHere: true,
  isWayMissing: false,
  isWayRough: false,
  canTrackInForeground: false,
  canTrackInBackground: false,
  processing: true,
  error: undefined,
  startJobRun: notYet,
  stopJobRun: notYet,
  finishJobRun: notYet,
  refetchJob: notYet,
  refetchJobTracks: notYet,
  readAgain: notYet,
};

/**
 * The running job. `JobTrackingInitializer` fills it. The first screen reads it, for the banner under its header: nothing
 * here may bring the data functions of jobs along.
 */
export const useJobTrackingStore = create<Store>((set) => ({
  ...initialState,
  setCurrentJobData: (currentJobData, farm) =>
    set((held) =>
      held.currentJobData.jobId === currentJobData.jobId
        ? { currentJobData }
        : { currentJobData, farm, stats: NO_STATS },
    ),
  clearCurrentJobData: () => set({ currentJobData: INITIAL_JOB_DATA, farm: null, stats: NO_STATS }),
  resetStats: (stats = NO_STATS) => set({ stats }),
  appendCoords: (points) => set(({ stats }) => ({ stats: addPoints(stats, points) })),
  startStats: () => set(({ stats }) => ({ stats: openStretch(stats) })),
  stopStats: () => set(({ stats }) => ({ stats: closeStretch(stats) })),
}));

atSignOut(() => useJobTrackingStore.setState(initialState));
