import type * as Api from '@/core/graphql/api';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { inputToNumber, readNumber } from '@/lib/numbers';
import { getGeometryInputFromField } from '../geometry';
import { getAvailableOptionalDetailsList, getOptionalDetailValues, type OptionalDetails } from './optionalDetails';
import { sowDateToApi } from '../sowDates';
import type { Field } from '../types';
import { averageDistanceToApiFormat, distanceToApiFormat } from './units';
import type { FormVariety } from './varieties';

export function toFieldVarietyInputFormat(variety: FormVariety): Api.FieldVarietyInput {
  const { id, name, varietyCategory, percentage, rows, identifier, width, length, sowDate } = variety;
  return {
    id,
    name: name.trim(),
    categoryId: varietyCategory.id,
    percentage,
    rows,
    identifier,
    width,
    length,
    sowDate,
  };
}

/** Form values to the server's: beds in metres, plant dates as moments */
export function fieldVarietiesToApiFormat(
  varieties: readonly Api.FieldVarietyInput[],
  isImperial: boolean,
): Api.FieldVarietyInput[] {
  const toMetres = (size: number | null | undefined) => (size ? distanceToApiFormat(size, isImperial) : size);
  return varieties.map((variety) => ({
    ...variety,
    width: toMetres(variety.width),
    length: toMetres(variety.length),
    sowDate: variety.sowDate && sowDateToApi(variety.sowDate),
  }));
}

type DetailsOfForm = {
  fieldType: FieldTypeEnum;
  isSIEXLocation: boolean;
  isImperialUnitSystem: boolean;
  optionalDetails: OptionalDetails;
};
type DetailsInput = Required<
  Pick<
    Api.UpdateSiexFieldInput,
    | 'rootstock'
    | 'plantHeight'
    | 'treeSupplier'
    | 'productionMethod'
    | 'averageDistanceBetweenTreesInRows'
    | 'averageDistanceBetweenRows'
  >
> & { numberOfPlants?: number | null };

/** What the form offers for the type of field; the rest is null. Registry farms have no plant count at all. */
function generateFieldOptionalDetailsInput({
  fieldType,
  isSIEXLocation,
  isImperialUnitSystem,
  optionalDetails,
}: DetailsOfForm): DetailsInput {
  const available = getAvailableOptionalDetailsList(fieldType, isSIEXLocation);
  const read = <Key extends keyof OptionalDetails>(key: Key) => (available.has(key) && optionalDetails[key]) || null;
  const readMetres = (key: 'plantHeight' | 'plantDistance' | 'rowDistance') => {
    const size = readNumber(read(key) ?? '');
    return size === undefined ? null : averageDistanceToApiFormat(size, isImperialUnitSystem);
  };
  return {
    rootstock: read('rootstock'),
    treeSupplier: read('plantSupplier'),
    productionMethod: read('productionMethod'),
    plantHeight: readMetres('plantHeight'),
    averageDistanceBetweenTreesInRows: readMetres('plantDistance'),
    averageDistanceBetweenRows: readMetres('rowDistance'),
    ...(!isSIEXLocation && { numberOfPlants: inputToNumber(read('numberOfPlants'), true) || null }),
  };
}

/** Where each detail of the form is kept in the record */
const recordMembers = {
  rootstock: 'rootstock',
  plantSupplier: 'treeSupplier',
  productionMethod: 'productionMethod',
  plantHeight: 'plantHeight',
  plantDistance: 'averageDistanceBetweenTreesInRows',
  rowDistance: 'averageDistanceBetweenRows',
  numberOfPlants: 'numberOfPlants',
} as const satisfies Partial<Record<keyof OptionalDetails, keyof DetailsInput>>;

/**
 * The details of a stored field after an edit. What the form doesn't offer for the type keeps its value, since other
 * screens fill it in, and so does what nobody has touched: the form shows 84 inches of a stored 2.134 m, and a usual distance
 * between plants where none is stored.
 */
export function generateEditedDetailsInput(originalField: Field, form: DetailsOfForm): DetailsInput {
  const input = generateFieldOptionalDetailsInput(form);
  const available = getAvailableOptionalDetailsList(form.fieldType, form.isSIEXLocation);
  const opened = getOptionalDetailValues(originalField, form.isImperialUnitSystem);
  const kept = Object.entries(recordMembers)
    .filter(([key, member]) => {
      const detail = key as keyof typeof recordMembers;
      const isUntouched = form.optionalDetails[detail] === opened[detail];
      return member in input && (!available.has(detail) || isUntouched);
    })
    .map(([, member]) => [member, originalField[member]]);
  return { ...input, ...Object.fromEntries(kept) };
}

type FieldForm = DetailsOfForm & {
  name: string;
  varieties?: readonly FormVariety[];
  spanishSpec?: Api.FieldSpanishSpecInput | null;
  /** Only when a stored field is edited: values that the form does not change are taken from it. */
  originalField?: Field;
};

/** The caller adds the outline. */
export function generateFieldInput({
  name,
  varieties = [],
  spanishSpec = null,
  originalField,
  ...form
}: FieldForm): Omit<Api.FieldInput, 'geometryInput'> {
  const { fieldType, optionalDetails, isImperialUnitSystem } = form;
  return {
    name,
    fieldType,
    varieties: fieldVarietiesToApiFormat(varieties.map(toFieldVarietyInputFormat), isImperialUnitSystem),
    numberOfPlants: originalField?.numberOfPlants ?? null, // where the form has a plant count, that one holds
    ...(originalField ? generateEditedDetailsInput(originalField, form) : generateFieldOptionalDetailsInput(form)),
    registrationNumber: optionalDetails.registrationNumber || null,
    comment: optionalDetails.comment || null,
    spanishSpec,
  };
}

/** A stored field with new optional details */
export function generateUpdateFieldInput({
  originalField,
  ...form
}: Omit<DetailsOfForm, 'fieldType'> & { originalField: Field }): Api.FieldUpdateInput {
  const { name, fieldType } = originalField;
  const input = generateFieldInput({ name, fieldType, originalField, ...form });
  return fieldInputToUpdateFieldInput({ ...input, geometryInput: getGeometryInputFromField(originalField) });
}

function fieldInputToUpdateFieldInput({
  varieties: _varieties,
  spanishSpec: _spanishSpec,
  ...input
}: Api.FieldInput): Api.FieldUpdateInput {
  return { ...input, productiveArea: null };
}

/** A stored field as it is: callers change the record before, or one member afterwards. */
export function makeUpdateFieldInput(field: Field): Api.FieldUpdateInput {
  return {
    name: field.name,
    fieldType: field.fieldType,
    geometryInput: getGeometryInputFromField(field),
    rootstock: field.rootstock,
    treeSupplier: field.treeSupplier,
    averageDistanceBetweenTreesInRows: field.averageDistanceBetweenTreesInRows,
    averageDistanceBetweenRows: field.averageDistanceBetweenRows,
    numberOfPlants: field.numberOfPlants ?? null,
    plantHeight: field.plantHeight ?? null,
    productionMethod: field.productionMethod ?? null,
    registrationNumber: field.registrationNumber ?? null,
    comment: field.comment ?? null,
    productiveArea: null,
  };
}
