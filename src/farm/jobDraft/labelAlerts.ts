import type * as Api from '@/core/graphql/api';
import type { ProductUnitEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { isCanopyBasedUnit, isLeafWallAreaBaseUnit } from '../products/units';
import { rateToInput } from './treatments';
import type { DraftField } from './types';

type ApplicationAlert = NonNullable<Api.GetMaxVolumePerApplicationAlertQuery['getMaxVolumePerApplicationAlert']>;
type SeasonAlert = Api.GetMaxVolumePerSeasonAlertQuery['getMaxVolumePerSeasonAlert'][number];

/** Of the fields where it is known. Null: it is known nowhere. */
function getMean(fields: readonly DraftField[], measure: 'plantHeight' | 'leafWallArea' | 'areaSize'): number | null {
  const known = fields.map((field) => field[measure] ?? 0).filter((value) => value > 0);
  return known.length > 0 ? known.reduce((sum, value) => sum + value, 0) / known.length : null;
}

/** What the server needs to compare a rate in this unit with the one of the label */
export function getFieldConversionParams(
  fields: readonly DraftField[],
  unit: ProductUnitEnum | null | undefined,
): Pick<Api.MaxVolumeAlertInput, 'plantHeight' | 'leafWallArea' | 'fieldArea'> {
  if (isCanopyBasedUnit(unit)) return { plantHeight: getMean(fields, 'plantHeight') };
  if (isLeafWallAreaBaseUnit(unit))
    return { leafWallArea: getMean(fields, 'leafWallArea'), fieldArea: getMean(fields, 'areaSize') };
  return {};
}

/** What a field may still get this season */
export const getRemainingVolumeFromSeason = ({ allowedMaxVolume, accumulatedVolume }: SeasonAlert): number =>
  Math.max(0, allowedMaxVolume - (accumulatedVolume ?? 0));

export const formatLabelRate = (amount: number | null, unit: ProductUnitEnum | null, t: Translate): string =>
  `${rateToInput(amount ?? 0)}${unit ? ` ${t(`apiConstants.productUnits.${unit}`)}` : ''}`;

export const formatRemainingVolume = (alert: SeasonAlert, t: Translate): string =>
  formatLabelRate(getRemainingVolumeFromSeason(alert), alert.allowedMaxVolumeUnit, t);

/** Of the field that may get the least. Null without alerts. */
export function formatRemainingVolumeFromSeason(alerts: readonly SeasonAlert[], t: Translate): string | null {
  const [least] = [...alerts].sort((a, b) => getRemainingVolumeFromSeason(a) - getRemainingVolumeFromSeason(b));
  return least ? formatRemainingVolume(least, t) : null;
}

/**
 * The most that the label allows, in the unit of the row: the alert may be in another one. It is rounded down, or it
 * would be too much again. Null: the rate is within the label's.
 */
export function calculateAdjustedAmount(alert: ApplicationAlert | null, rate: number): string | null {
  const { applicationRate, allowedMaxVolume } = alert ?? {};
  if (!applicationRate || !allowedMaxVolume || applicationRate <= allowedMaxVolume) return null;
  return rateToInput(rate * (allowedMaxVolume / applicationRate), Math.floor);
}
