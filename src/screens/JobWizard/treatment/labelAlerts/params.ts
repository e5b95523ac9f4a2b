import type { PlannedTreatment } from '@/farm/jobDraft/useLabelAlerts';

export type LabelAlertsParams = PlannedTreatment & {
  /** Of the job that is being written, those that get it */
  fieldIds: readonly string[];
  /** Receives the rate that the label allows. */
  onAdjustAmount?: (amount: string) => void;
};
