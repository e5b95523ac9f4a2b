import type { PlannedTreatment } from '@/farm/jobDraft/useLabelAlerts';

/** The fields are those of the job that is being written. */
export type LabelAlertsParams = PlannedTreatment & {
  /** Receives the rate that the label allows. */
  onAdjustAmount?: (amount: string) => void;
};
