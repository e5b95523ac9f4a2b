import type { ProductUnitEnum } from '@/core/schema/enums';
import {
  useGetMaxVolumePerApplicationAlert,
  useGetMaxVolumePerSeasonAlerts,
  useGetProductFieldAlerts,
} from '../jobs/alerts';
import { isWaterBasedUnit } from '../products/units';
import { calculateAdjustedAmount, getFieldConversionParams, getRateByArea } from './labelAlerts';
import { useJobStore } from './store';
import type { DraftField } from './types';

export type PlannedTreatment = {
  treatmentId: string;
  applicationRate: number;
  applicationRateUnit: ProductUnitEnum | null;
  /** Of water, once the sprayer is chosen */
  litersPerHectare?: number;
};

/** What the label of a product says against this treatment of these fields */
export function useLabelAlerts({ litersPerHectare, ...planned }: PlannedTreatment, fields: readonly DraftField[]) {
  const { treatmentId, applicationRate, applicationRateUnit } = planned;
  const fieldIds = fields.map(({ id }) => id);
  const dueDate = useJobStore((draft) => draft.dueDate);
  const input = { ...planned, ...getFieldConversionParams(fields, applicationRateUnit) };
  const fieldAlerts = useGetProductFieldAlerts({ treatmentId, fieldIds });
  const { alerts } = fieldAlerts;
  // A label may limit what is in the water or on a plant, too: then the rate is compared as it was typed.
  const rateByArea = getRateByArea(planned, fields, litersPerHectare);
  const asTyped = useGetMaxVolumePerApplicationAlert(input);
  const byArea = useGetMaxVolumePerApplicationAlert({
    treatmentId,
    ...(rateByArea ?? { applicationRate: 0, applicationRateUnit }),
  });
  const perApplicationAlert = asTyped.perApplicationAlert ?? byArea.perApplicationAlert;
  const ofSeason = useGetMaxVolumePerSeasonAlerts({
    ...input,
    ...(isWaterBasedUnit(applicationRateUnit) && rateByArea),
    fieldIds,
  });
  return {
    maxApplications: alerts?.maxApplicationsAlerts ?? [],
    /** Of fields that have to wait for longer than until the day of the job */
    intervals: (alerts?.applicationIntervalAlerts ?? []).filter(({ allowedApplicationDate: day }) => day! > dueDate),
    perApplication: perApplicationAlert,
    /** The most that the label allows, once the rate is above that */
    compliantRate: calculateAdjustedAmount(perApplicationAlert, applicationRate),
    perSeason: ofSeason.perSeasonAlerts,
    isLoading: [fieldAlerts, asTyped, byArea, ofSeason].some(({ loading, data }) => loading && !data),
  };
}
