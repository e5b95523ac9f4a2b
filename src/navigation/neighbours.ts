/**
 * What navigation uses of pieces that are not built yet, with the least that stands for them. Each leaves as soon as
 * its own piece is there.
 */
import { emptyArr, noop } from '@/lib/values';
import { JobRunStatusEnum, JobTypeEnum } from '@/core/schema/enums';

// src/farm/timesheets
export type ClockIn = { id: string; startTime: string; endTime?: string | null };
export const useClockInsForToday = (_skip?: boolean): ClockIn[] => emptyArr;

// The running job
type RunningJob = {
  job: { id: string; jobType: JobTypeEnum } | null;
  run?: { status: JobRunStatusEnum } | null;
  stats: { trackedTime: number; trackingTime: number };
};
const noJob: RunningJob = { job: null, stats: { trackedTime: 0, trackingTime: 0 } };
export const useJobTrackingStore = <Part>(select: (state: RunningJob) => Part): Part => select(noJob);

// src/farm/registries
export const authCastillaLeonStore = { getState: () => ({ resetStore: noop }) };
