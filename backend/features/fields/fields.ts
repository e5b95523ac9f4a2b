import { isDeepStrictEqual } from 'node:util';
import { recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput, notFound, refusal } from '../../errors';
import { areaOf, readOutline, type Outline } from '../../geometry';
import type { FieldInput, FieldUpdateInput, FieldVarietyInput, GeometryInput, Resolvers } from '../../schema/types';
import { kind, type Store, type Stored } from '../../store/store';
import { farmOf } from '../farms';
import { coverAnew } from '../irrigation/covers';
import { hasActiveJob } from '../jobs/records';
import { FIELD_NOTES, removeNote } from '../notes/records';
import { categoryOf } from './categories';

export interface FieldRecord extends Outline, Omit<FieldInput, 'geometryInput' | 'varieties'> {
  farmId: string;
  /** Square metres. */
  areaSize: number;
  varieties: VarietyRecord[];
  /** What grew here before the present varieties. */
  formerVarieties?: VarietyRecord[];
  reentryAllowedDate?: string | null;
  harvestAllowedDate?: string | null;
}

export interface VarietyRecord extends FieldVarietyInput {
  id: string;
}

type Measures = Pick<FieldRecord, 'plantHeight' | 'areaSize' | 'averageDistanceBetweenRows'>;

export const FIELDS = kind<FieldRecord>('field');

/** Under the ids that they had: harvests, and what is in storage, go on naming them. */
const DELETED_FIELDS = kind<FieldRecord>('deletedField');

/** A field that stands in a record of what was harvested: as it is now, or as it was at last */
export const findAnyField = (store: Store, id: string) => store.get(FIELDS, id) ?? store.get(DELETED_FIELDS, id);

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

type Details = Partial<Omit<FieldInput, 'geometryInput' | 'varieties'>>;

/** Metres. A wall of leaves between rows that are closer would need more than there is of any product. */
const SMALLEST = 0.001;

/** A named field, of which nothing measures less than nothing. */
function checkDetails(input: Details): void {
  const { plantHeight, averageDistanceBetweenRows, averageDistanceBetweenTreesInRows, numberOfPlants } = input;
  if (!input.name?.trim()) throw badInput('A field needs a name');
  const sizes = [plantHeight, averageDistanceBetweenRows, averageDistanceBetweenTreesInRows, numberOfPlants];
  if (sizes.some((size) => size && size < SMALLEST))
    throw badInput('No size or number of a field is negative or next to nothing');
}

/** Whatever was drawn, the server computes outline and area itself; only a registered parcel brings its own area. */
export function addField(store: Store, farmId: string, input: FieldInput): Stored<FieldRecord> {
  const { varieties, geometryInput, ...details } = input;
  checkDetails(details);
  const field = store.add(FIELDS, {
    ...details,
    ...measure(geometryInput, input),
    farmId,
    varieties: readVarieties(store, varieties),
  });
  coverAnew(store, farmId, field.id, field);
  return field;
}

function measure(geometryInput: GeometryInput, { spanishSpec }: FieldInput): Outline & { areaSize: number } {
  const outline = readOutline(geometryInput);
  const registeredArea = spanishSpec?.surfaceArea ?? 0;
  return { ...outline, areaSize: registeredArea > 0 ? registeredArea : areaOf(outline) };
}

const cropsOf = (varieties: { categoryId: string }[]) =>
  [...new Set(varieties.map(({ categoryId }) => categoryId))].toSorted();

/**
 * Brings a field up to date with its register. What the farm has written stays: the name, and the varieties as long as
 * the same crops grow.
 */
export function renewField(store: Store, held: Stored<FieldRecord>, registered: FieldInput): void {
  const { varieties, spanishSpec, registrationNumber } = registered;
  const measured = measure(registered.geometryInput, registered);
  const isRedrawn = !isSame(measured.geometry, held.geometry);
  const isReplanted = !isSame(cropsOf(varieties), cropsOf(held.varieties));
  if (isRedrawn || isReplanted) refuseDuringJob(store, held);
  if (isRedrawn) coverAnew(store, held.farmId, held.id, measured);
  store.change(FIELDS, held.id, {
    spanishSpec,
    registrationNumber,
    ...(isRedrawn && measured),
    ...(isReplanted && {
      varieties: readVarieties(store, varieties),
      formerVarieties: [...(held.formerVarieties ?? []), ...held.varieties],
    }),
  });
}

export function checkShares(varieties: { percentage?: number | null }[]): void {
  const shares = varieties.map(({ percentage }) => percentage ?? 0);
  if (shares.some((share) => share < 0) || shares.reduce((sum, share) => sum + share, 0) > 100)
    throw badInput('The shares of a field are no more than 100 per cent');
}

/** The whole new list: those with an id stay the same records. */
function readVarieties(store: Store, inputs: FieldVarietyInput[], held: VarietyRecord[] = []): VarietyRecord[] {
  checkShares(inputs);
  return inputs.map(({ id, name, categoryId, percentage, rows, identifier, width, length, sowDate }) => {
    if (id && !held.some((variety) => variety.id === id)) throw notFound('variety on this field');
    const measures = { percentage, rows, identifier, width, length, sowDate };
    return { id: id ?? store.newId(), name: name.trim(), categoryId: categoryOf(categoryId).id, ...measures };
  });
}

/** While people work on a field, its outline, type and crops must not change under them. */
function refuseDuringJob(store: Store, field: Stored<FieldRecord>): void {
  if (hasActiveJob(store, field)) throw refusal('FIELD_HAS_ACTIVE_JOBS', 'A job on this field is running or paused');
}

/** Whether two records say the same, whatever the order of their members; null and nothing do. */
export function isSame(a: unknown, b: unknown): boolean {
  const read = (value: unknown) => JSON.parse(JSON.stringify([value], (_, member) => member ?? undefined));
  return isDeepStrictEqual(read(a), read(b));
}

/** An advisor adds what his doses need and the farm has not entered, and changes nothing else of a field that he sees. */
function fillGaps(context: Context, field: Stored<FieldRecord>, input: FieldUpdateInput): Stored<FieldRecord> {
  if (!canSeeField(context, field.farmId)(field)) throw notFound(FIELDS.name);
  checkDetails(input);
  return context.store.change(FIELDS, field.id, {
    numberOfPlants: field.numberOfPlants || input.numberOfPlants,
    plantHeight: field.plantHeight || input.plantHeight,
    averageDistanceBetweenRows: field.averageDistanceBetweenRows || input.averageDistanceBetweenRows,
  });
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
    getField(_, { locationId, id }, context) {
      const field = context.store.get(FIELDS, id);
      return field && canSeeField(context, locationId)(field) ? field : null;
    },
  },
  Mutation: {
    createField: (_, { locationId, input }, { store }) => addField(store, locationId, input),

    editField(_, { locationId, id, input }, context) {
      const held = recordOf(context, FIELDS, locationId, id);
      if (requireRole(context, locationId).role === 'ADVISOR') return fillGaps(context, held, input);
      const { geometryInput, productiveArea: _unused, ...details } = input;
      checkDetails(details);
      const outline = readOutline(geometryInput);
      const isRedrawn = !isSame([outline.geometry, outline.geometryHint], [held.geometry, held.geometryHint]);
      if (isRedrawn || input.fieldType !== held.fieldType) refuseDuringJob(context.store, held);
      if (isRedrawn) coverAnew(context.store, locationId, id, outline);
      return context.store.change(FIELDS, id, {
        ...details,
        ...(isRedrawn && { ...outline, areaSize: areaOf(outline) }),
      });
    },

    updateSiexField(_, { locationId, fieldId, input }, context) {
      if (farmOf(context, locationId).type !== 'SIEX') throw badInput('This farm is not from the Spanish registry');
      const held = recordOf(context, FIELDS, locationId, fieldId);
      checkDetails(input);
      if (input.fieldType !== held.fieldType) refuseDuringJob(context.store, held);
      return context.store.change(FIELDS, fieldId, input);
    },

    updateFieldVarieties(_, { locationId, fieldId, inputs }, context) {
      const held = recordOf(context, FIELDS, locationId, fieldId);
      const varieties = readVarieties(context.store, inputs, held.varieties);
      if (!isSame(varieties, held.varieties)) refuseDuringJob(context.store, held);
      return context.store.change(FIELDS, fieldId, { varieties }).varieties;
    },

    deleteField(_, { locationId, id }, context) {
      const field = recordOf(context, FIELDS, locationId, id);
      refuseDuringJob(context.store, field);
      for (const note of context.store.find(FIELD_NOTES, { farmId: locationId, fieldId: id }))
        removeNote(context.store, note.id);
      context.store.remove(FIELDS, id);
      context.store.add(DELETED_FIELDS, field, id);
      coverAnew(context.store, locationId, id);
      return field;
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
