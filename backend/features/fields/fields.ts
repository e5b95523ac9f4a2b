import { isDeepStrictEqual } from 'node:util';
import { requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput } from '../../errors';
import type { Outline } from '../../geometry';
import type { FieldInput, FieldVarietyInput, Resolvers } from '../../schema/types';
import { kind, type Store } from '../../store/store';
import { categoryOf } from './categories';

export interface FieldRecord extends Outline, Omit<FieldInput, 'geometryInput' | 'varieties'> {
  farmId: string;
  /** Square metres. */
  areaSize: number;
  /** What it measured until a day on which more or less land was drawn, the earliest first. With the plants of then. */
  formerAreas?: { areaSize: number; numberOfPlants?: number | null; until: string }[];
  varieties: VarietyRecord[];
  /** What grew here before the present varieties. */
  formerVarieties?: VarietyRecord[];
  /** When somebody has last entered there, by hand, what nobody had sown in a job. */
  replantedAt?: string;
  reentryAllowedDate?: string | null;
  harvestAllowedDate?: string | null;
}

export interface VarietyRecord extends FieldVarietyInput {
  id: string;
}

type Measures = Pick<FieldRecord, 'plantHeight' | 'areaSize' | 'averageDistanceBetweenRows'>;

export const FIELDS = kind<FieldRecord>('field');

/** Under the ids that they had: harvests, and what is in storage, go on naming them. */
export const DELETED_FIELDS = kind<FieldRecord>('deletedField');

/** A field that stands in a record of what was harvested: as it is now, or as it was at last */
export const findAnyField = (store: Store, id: string) => store.get(FIELDS, id) ?? store.get(DELETED_FIELDS, id);

/** Square metres that a field had on a day: what was picked on two hectares is no yield of the one that is left of them. */
export const areaOn = ({ areaSize, formerAreas }: Pick<FieldRecord, 'areaSize' | 'formerAreas'>, day: string) =>
  formerAreas?.find(({ until }) => day < until)?.areaSize ?? areaSize;

/**
 * How much of a field some of its varieties take: 1 is all of it. The beds of a greenhouse have no shares: they count alike.
 * So do those with 0 %, for the records that were reckoned like that; all else leaves them out first, with `findGrown`.
 */
export function shareOfVarieties(varieties: VarietyRecord[], isMeant: (variety: VarietyRecord) => boolean): number {
  const sum = (some: VarietyRecord[]) =>
    some.reduce((total, { percentage }) => total + (percentage || 100 / varieties.length), 0);
  return varieties.length ? sum(varieties.filter(isMeant)) / sum(varieties) : 0;
}

/** Tells which of a farm's fields the caller may see: an advisor only those that grow a crop granted to him. */
export function canSeeField(
  context: Context,
  farmId: string,
): (field: Pick<FieldRecord, 'farmId' | 'varieties'>) => boolean {
  const { role, categoryIds = [] } = requireRole(context, farmId);
  const isGranted = ({ varieties }: Pick<FieldRecord, 'varieties'>) =>
    varieties.some(({ categoryId }) => categoryIds.includes(categoryId));
  return (field) => field.farmId === farmId && (role !== 'ADVISOR' || isGranted(field));
}

export const visibleFields = (context: Context, farmId: string) =>
  context.store.find(FIELDS, { farmId }).filter(canSeeField(context, farmId));

/** Resolves `fields` of a record with `fieldIds`, as far as the caller may see them. */
export const fieldsOf = (
  { farmId, fieldIds }: { farmId: string; fieldIds?: string[] | null },
  _: unknown,
  context: Context,
) => [...new Set(fieldIds)].flatMap((id) => context.store.get(FIELDS, id) ?? []).filter(canSeeField(context, farmId));

export function checkShares(varieties: { percentage?: number | null }[]): void {
  const shares = varieties.map(({ percentage }) => percentage ?? 0);
  if (shares.some((share) => share < 0) || shares.reduce((sum, share) => sum + share, 0) > 100)
    throw badInput('The shares of a field are no more than 100 per cent');
}

/** Whether two records say the same, whatever the order of their members; null and nothing do. */
export function isSame(a: unknown, b: unknown): boolean {
  const read = (value: unknown) => JSON.parse(JSON.stringify([value], (_, member) => member ?? undefined));
  return isDeepStrictEqual(read(a), read(b));
}

/** Square metres: both sides of each row. */
export function leafWallAreaOf(field: Measures): number | null {
  const { plantHeight, areaSize, averageDistanceBetweenRows: distance } = field;
  return plantHeight && distance ? (2 * plantHeight * areaSize) / distance : null;
}

export const fields: Resolvers = {
  Query: {
    getFields: (_, { locationId }, context) => ({ content: visibleFields(context, locationId) }),
    getFieldsByUsersFieldCategories: (_, { locationId }, context) => visibleFields(context, locationId),
    getFarmSize(_, { locationId }, context) {
      const seen = visibleFields(context, locationId);
      return { fieldCount: seen.length, areaSize: seen.reduce((sum, { areaSize }) => sum + areaSize, 0) };
    },
    getField(_, { locationId, id }, context) {
      const field = context.store.get(FIELDS, id);
      return field && canSeeField(context, locationId)(field) ? field : null;
    },
  },
  Field: {
    varietyCrops: ({ varieties, formerVarieties = [] }) => [...varieties, ...formerVarieties],
    leafWallArea: leafWallAreaOf,
  },
  FieldVariety: {
    varietyCategory: ({ categoryId }) => categoryOf(categoryId),
  },
};
