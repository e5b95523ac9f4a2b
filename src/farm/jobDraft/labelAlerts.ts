import type * as Api from '@/core/graphql/api';
import { ProductUnitEnum as Unit, type ProductUnitEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { groupDigits } from '@/lib/numbers';
import { HECTARE_IN_SQUARE_METERS } from '@/lib/units';
import {
  getProductUnitNormalizer,
  isCanopyBasedUnit,
  isLeafWallAreaBaseUnit,
  isLiquidUnit,
  isPlantBasedUnit,
  isWaterBasedUnit,
} from '../products/units';
import { rateToInput } from './treatments';
import type { DraftField } from './types';

type ApplicationAlert = NonNullable<Api.GetMaxVolumePerApplicationAlertQuery['getMaxVolumePerApplicationAlert']>;
type SeasonAlert = Api.GetMaxVolumePerSeasonAlertQuery['getMaxVolumePerSeasonAlert'][number];

/** The field that gets most of a rate by plants or by the size of trees. A label's limit holds there, too. */
const findMost = (fields: readonly DraftField[], measure: (field: DraftField) => number): DraftField | undefined =>
  fields.filter((field) => measure(field) > 0).sort((a, b) => measure(b) - measure(a))[0];

/** What the server needs to compare a rate in this unit with the one of the label */
export function getFieldConversionParams(
  fields: readonly DraftField[],
  unit: ProductUnitEnum | null | undefined,
): Pick<Api.MaxVolumeAlertInput, 'plantHeight' | 'leafWallArea' | 'fieldArea'> {
  if (isCanopyBasedUnit(unit))
    return { plantHeight: findMost(fields, ({ plantHeight }) => plantHeight ?? 0)?.plantHeight ?? null };
  if (isLeafWallAreaBaseUnit(unit)) {
    const most = findMost(fields, ({ leafWallArea, areaSize }) => (leafWallArea ?? 0) / areaSize);
    return { leafWallArea: most?.leafWallArea ?? null, fieldArea: most?.areaSize ?? null };
  }
  return {};
}

type Rate = { applicationRate: number; applicationRateUnit: ProductUnitEnum | null };

/** A rate by plants or by water as it is on a hectare, which most labels limit. Undefined for all others. */
export function getRateByArea(
  { applicationRate, applicationRateUnit: unit }: Rate,
  fields: readonly DraftField[],
  litersPerHectare = 0,
): Rate | undefined {
  const countPlants = ({ numberOfPlants, areaSize }: DraftField) =>
    ((numberOfPlants ?? 0) / areaSize) * HECTARE_IN_SQUARE_METERS;
  const densest = isPlantBasedUnit(unit) && findMost(fields, countPlants);
  const perHectare = densest ? countPlants(densest) : isWaterBasedUnit(unit) ? litersPerHectare : 0;
  if (!unit || !perHectare) return undefined;
  return {
    applicationRate: applicationRate * getProductUnitNormalizer(unit) * perHectare,
    applicationRateUnit: isLiquidUnit(unit) ? Unit.LiterPerHectare : Unit.KilogramPerHectare,
  };
}

/** What a field may still get this season */
const getRemainingVolumeFromSeason = ({ allowedMaxVolume, accumulatedVolume }: SeasonAlert): number =>
  Math.max(0, allowedMaxVolume - (accumulatedVolume ?? 0));

const writeRate = (amount: string, unit: ProductUnitEnum | null, t: Translate): string =>
  `${groupDigits(amount)}${unit ? ` ${t(`apiConstants.productUnits.${unit}`)}` : ''}`;

const formatLabelRate = (amount: number | null, unit: ProductUnitEnum | null, t: Translate): string =>
  writeRate(rateToInput(amount ?? 0), unit, t);

/** A rate that is too much, and what the label allows: with as many digits as it takes to tell one from the other */
export function formatExcess(alert: Omit<ApplicationAlert, '__typename'>, t: Translate): { rate: string; max: string } {
  const { applicationRate, applicationRateUnit, allowedMaxVolume, allowedMaxVolumeUnit } = alert;
  const [rate, max] = [applicationRate ?? 0, allowedMaxVolume ?? 0];
  const digits = [3, 4, 5, 6, 7, 8, 9].find((count) => rate.toPrecision(count) !== max.toPrecision(count)) ?? 12;
  const write = (value: number, unit: ProductUnitEnum | null) =>
    rateToInput(rate) === rateToInput(max)
      ? writeRate(String(Number(value.toPrecision(digits))), unit, t)
      : formatLabelRate(value, unit, t);
  return { rate: write(rate, applicationRateUnit), max: write(max, allowedMaxVolumeUnit) };
}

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
