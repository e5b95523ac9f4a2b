import type { ProductUnitEnum } from '@/core/schema/enums';
import {
  useGetMaxVolumePerApplicationAlert,
  useGetMaxVolumePerSeasonAlerts,
  useGetProductFieldAlerts,
} from '../jobs/alerts';
import { calculateAdjustedAmount, getFieldConversionParams } from './labelAlerts';
import type { DraftField } from './types';

export type PlannedTreatment = {
  treatmentId: string;
  applicationRate: number;
  applicationRateUnit: ProductUnitEnum | null;
};

/** What the label of a product says against this treatment of these fields */
export function useLabelAlerts(planned: PlannedTreatment, fields: readonly DraftField[]) {
  const { treatmentId, applicationRate, applicationRateUnit } = planned;
  const fieldIds = fields.map(({ id }) => id);
  const input = { ...planned, ...getFieldConversionParams(fields, applicationRateUnit) };
  const { alerts } = useGetProductFieldAlerts({ treatmentId, fieldIds });
  const { perApplicationAlert } = useGetMaxVolumePerApplicationAlert(input);
  const { perSeasonAlerts } = useGetMaxVolumePerSeasonAlerts({ ...input, fieldIds });
  return {
    maxApplications: alerts?.maxApplicationsAlerts ?? [],
    intervals: alerts?.applicationIntervalAlerts ?? [],
    perApplication: perApplicationAlert,
    /** The most that the label allows, once the rate is above that */
    compliantRate: calculateAdjustedAmount(perApplicationAlert, applicationRate),
    perSeason: perSeasonAlerts,
  };
}
