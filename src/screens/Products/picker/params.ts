import type { JobTypeEnum } from '@/core/schema/enums';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';

export type ProductsPickerParams = {
  /** On farms of the Spanish registry it decides what can be chosen. */
  jobType: JobTypeEnum;
  title: string;
  /** What the job has now */
  selectedTreatments: readonly TreatmentListItemType[];
  /** Receives the whole new list, once the user has confirmed it */
  setSelectedTreatments: (treatments: TreatmentListItemType[]) => void;
  /** Opened to edit a job that exists */
  modal?: boolean;
  singlePick?: boolean;
};
