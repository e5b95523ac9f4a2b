/** What the form of a field uses of pieces that are not built yet. Each leaves as soon as its own piece is there. */
import { JobTypeEnum } from '@/core/schema/enums';
import type { Field } from '@/farm/fields';
import { noop } from '@/lib/values';

// The store of the job that is being created
type JobStore = {
  resetStore: () => void;
  setJobType: (jobType: JobTypeEnum) => void;
  setFields: (fields: Field[]) => void;
  setJobCreationSourceData: (data: { source: string; initialNavigationDepth?: number }) => void;
};
export const useJobStore = {
  getState: (): JobStore => ({
    resetStore: noop,
    setJobType: noop,
    setFields: noop,
    setJobCreationSourceData: noop,
  }),
};

// src/farm/jobs: whether some of the fields are to be sown or planted, asked of the server each time
export const useActiveSowPlantJobs = (_options: { fieldIds: string[]; skip?: boolean }) => ({
  hasActiveSowPlantJobs: false,
});
