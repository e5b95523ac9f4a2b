import { recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { dayAt, toMoment } from '../../days';
import { badInput, notFound, refusal } from '../../errors';
import { areaOf, readOutline, type Outline } from '../../geometry';
import type { FieldInput, FieldUpdateInput, FieldVarietyInput, GeometryInput, Resolvers } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { FARMS, farmOf } from '../farms';
import { coverAnew } from '../irrigation/covers';
import { hasActiveJob } from '../jobs/records';
import { FIELD_NOTES, removeNote } from '../notes/records';
import { categoryOf } from './categories';
import {
  canSeeField,
  checkShares,
  DELETED_FIELDS,
  FIELDS,
  isSame,
  type FieldRecord,
  type VarietyRecord,
} from './fields';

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
  const outline = readOutline(geometryInput, !!spanishSpec);
  const registeredArea = spanishSpec?.surfaceArea ?? 0;
  return { ...outline, areaSize: registeredArea > 0 ? registeredArea : areaOf(outline) };
}

/** The new measures of a field, with what it measured until today, unless that was never true */
function remeasure<Measured extends Outline & { areaSize: number }>(
  store: Store,
  { farmId, areaSize, numberOfPlants, formerAreas }: FieldRecord,
  measured: Measured,
  wasDrawnWrong: boolean | null | undefined,
) {
  const until = dayAt(store.get(FARMS, farmId)?.timeZone);
  const isKnown = wasDrawnWrong || areaSize === measured.areaSize || formerAreas?.at(-1)?.until === until;
  return {
    ...measured,
    formerAreas: isKnown ? formerAreas : [...(formerAreas ?? []), { areaSize, numberOfPlants, until }],
  };
}

type Planted = Pick<FieldRecord, 'numberOfPlants' | 'areaSize'>;

const countPlantsOn = ({ numberOfPlants, areaSize }: Planted, left: number) =>
  !numberOfPlants || left >= areaSize ? numberOfPlants : Math.max(1, Math.round((numberOfPlants * left) / areaSize));

/**
 * What is left of the land has its part of the trees: by their old number, a dose for each would be far too much. Where its
 * new border was drawn wrong, the number that came from that is wrong, too.
 */
function countPlantsLeft(held: FieldRecord, entered: number | null | undefined, left: number, wasDrawnWrong: boolean) {
  if (entered !== held.numberOfPlants) return entered;
  if (!wasDrawnWrong) return countPlantsOn(held, left);
  const whole = held.formerAreas?.at(-1);
  return whole && countPlantsOn(whole, held.areaSize) === entered ? countPlantsOn(whole, left) : entered;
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
    ...(isRedrawn && {
      ...remeasure(store, held, measured, false),
      numberOfPlants: countPlantsOn(held, measured.areaSize),
    }),
    ...(isReplanted && {
      varieties: readVarieties(store, varieties),
      formerVarieties: [...(held.formerVarieties ?? []), ...held.varieties],
    }),
  });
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

export const fieldChanges: Resolvers = {
  Mutation: {
    createField: (_, { locationId, input }, { store }) => addField(store, locationId, input),

    editField(_, { locationId, id, input }, context) {
      const held = recordOf(context, FIELDS, locationId, id);
      if (requireRole(context, locationId).role === 'ADVISOR') return fillGaps(context, held, input);
      const { geometryInput, productiveArea: _unused, wasDrawnWrong, ...details } = input;
      checkDetails(details);
      const outline = readOutline(geometryInput, !!held.spanishSpec);
      const isRedrawn = !isSame([outline.geometry, outline.geometryHint], [held.geometry, held.geometryHint]);
      if (isRedrawn || input.fieldType !== held.fieldType) refuseDuringJob(context.store, held);
      if (isRedrawn) coverAnew(context.store, locationId, id, outline);
      const areaSize = areaOf(outline);
      return context.store.change(FIELDS, id, {
        ...details,
        ...(isRedrawn && remeasure(context.store, held, { ...outline, areaSize }, wasDrawnWrong)),
        ...(isRedrawn &&
          wasDrawnWrong != null && {
            numberOfPlants: countPlantsLeft(held, details.numberOfPlants, areaSize, wasDrawnWrong),
          }),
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
      const isReplanted = !varieties.every(({ id }) => held.varieties.some((variety) => variety.id === id));
      const replantedAt = isReplanted ? toMoment() : undefined;
      return context.store.change(FIELDS, fieldId, { varieties, replantedAt }).varieties;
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
};
