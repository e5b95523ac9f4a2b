import { FieldTypeEnum, type ProductionMethodEnum } from '@/core/schema/enums';
import { roundTo } from '@/lib/numbers';
import type { Field } from '../types';
import { averageDistanceFromApiFormat } from './units';

/** Metres between plants in a row, shown in whole centimetres or inches where a field has no distance of its own */
const DEFAULT_DISTANCE_BETWEEN_TREES = 0.9;

/** In the order in which forms show them */
export const optionalDetailInputs = [
  'registrationNumber',
  'plantHeight',
  'rowDistance',
  'leafWallArea',
  'numberOfPlants',
  'plantDistance',
  'rootstock',
  'productionMethod',
  'plantSupplier',
  'comment',
] as const;
export type OptionalDetailKey = (typeof optionalDetailInputs)[number];

/** As typed: heights and distances in centimetres, or inches on imperial farms */
export type OptionalDetails = Record<Exclude<OptionalDetailKey, 'productionMethod'>, string> & {
  productionMethod?: ProductionMethodEnum | null;
};

const detailsByType: Record<FieldTypeEnum, readonly OptionalDetailKey[]> = {
  [FieldTypeEnum.Rows]: optionalDetailInputs,
  [FieldTypeEnum.GreenHouse]: [
    'rowDistance',
    'numberOfPlants',
    'plantDistance',
    'rootstock',
    'productionMethod',
    'plantSupplier',
    'comment',
  ],
  [FieldTypeEnum.Field]: ['productionMethod', 'plantSupplier'],
  [FieldTypeEnum.EcoZone]: [],
};
/** The Spanish registry has the number and keeps no such notes. */
const unknownToRegistry: readonly OptionalDetailKey[] = ['registrationNumber', 'numberOfPlants', 'comment'];

export function getAvailableOptionalDetailsList(
  fieldType: FieldTypeEnum | null | undefined,
  isSIEXLocation: boolean,
): Set<OptionalDetailKey> {
  const details = detailsByType[fieldType ?? FieldTypeEnum.Rows];
  if (isSIEXLocation) return new Set(details.filter((key) => !unknownToRegistry.includes(key)));
  return new Set(['registrationNumber', ...details]);
}

/** The texts with which a form opens */
export function getOptionalDetailValues(
  field: Field | null | undefined,
  isImperial: boolean,
  registryParcelId?: string | null,
): OptionalDetails {
  const toText = (metres: number | null | undefined, digits = 1) =>
    metres ? String(roundTo(averageDistanceFromApiFormat(metres, isImperial), digits)) : '';
  return {
    registrationNumber: registryParcelId || field?.registrationNumber || '',
    plantHeight: toText(field?.plantHeight),
    rowDistance: toText(field?.averageDistanceBetweenRows),
    leafWallArea: field?.leafWallArea ? field.leafWallArea.toFixed(0) : '',
    numberOfPlants: field?.numberOfPlants ? String(field.numberOfPlants) : '',
    plantDistance: toText(field?.averageDistanceBetweenTreesInRows) || toText(DEFAULT_DISTANCE_BETWEEN_TREES, 0),
    rootstock: field?.rootstock ?? '',
    productionMethod: field?.productionMethod,
    plantSupplier: field?.treeSupplier ?? '',
    comment: field?.comment ?? '',
  };
}
