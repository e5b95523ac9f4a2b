import type { ApolloCache } from '@apollo/client';
import { useRef } from 'react';
import { useLocation, useLocationType } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { LocationTypeEnum, type FieldTypeEnum } from '@/core/schema/enums';
import { inTurn } from '@/core/graphql/inTurn';
import { withRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { noop } from '@/lib/values';
import { checkSaved, useReadField } from '../fields/changes';
import { useCreateField, useEditField, useUpdateSIEXField } from '../fields/data';
import { GET_FIELDS } from '../fields/documents';
import { getGeometryInputFromField, hasValidGeometry } from '../fields/geometry';
import { generateEditedDetailsInput, generateFieldInput, generateUpdateFieldInput } from '../fields/editing/inputs';
import { getOptionalDetailValues, type OptionalDetails } from '../fields/editing/optionalDetails';
import type { Field } from '../fields/types';
import { makeVarietiesInput, type VarietiesByCategory } from '../fields/editing/varieties';
import { makeGeometryInput, type Outline } from './outline';

type FieldFormValues = { name: string; fieldType: FieldTypeEnum; optionalDetails: OptionalDetails };
type NewFieldValues = FieldFormValues & { varieties: VarietiesByCategory; outline: Outline };

function useFarmOfForm() {
  const { id: locationId, isImperialUnitSystem } = useLocation();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  return { locationId, isImperialUnitSystem, isSIEXLocation };
}

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/**
 * Creates a field on the current farm and gives it back, or fails. By then it is on the farm's list: reading that again
 * is not waited for, since its failure would look as if the field had not been saved.
 */
export function useSaveNewField() {
  const { locationId, ...farm } = useFarmOfForm();
  const [createField, { client }] = useCreateField();
  const list = { query: GET_FIELDS, variables: { locationId } };
  const lastTry = useRef<Api.FieldInput>(null);

  /** Where the signal is weak an answer gets lost, and the next try would make a second field of the one that is there. */
  const findSaved = async (input: Api.FieldInput) => {
    if (!isSame(input, lastTry.current)) return undefined;
    const { data } = await client.query({ ...list, fetchPolicy: 'network-only' });
    return data?.getFields.content
      .filter(hasValidGeometry)
      .find((field) => field.name === input.name && isSame(getGeometryInputFromField(field), input.geometryInput));
  };

  const addToList = (cache: ApolloCache, field: Api.CreateFieldMutation['createField']) =>
    cache.updateQuery(list, (held) => {
      const others = held?.getFields.content.filter(({ id }) => id !== field.id); // there after a lost answer
      return others && { getFields: { ...held!.getFields, content: [...others, field] } };
    });

  return async ({ varieties, outline, ...values }: NewFieldValues, key: RecordKey): Promise<Field> => {
    const { spanishSpec } = outline;
    const form = { ...values, varieties: makeVarietiesInput(varieties), spanishSpec, ...farm };
    const input = { ...generateFieldInput(form), geometryInput: makeGeometryInput(outline) };
    const saved = await findSaved(input);
    if (saved) return saved;
    lastTry.current = input;
    const { data } = await createField({
      variables: { locationId, input },
      ...withRecordKey(outline.recordKey ?? key),
      update(cache, answer) {
        if (answer.data) addToList(cache, answer.data.createField);
      },
    });
    const field = checkSaved(data?.createField);
    client.query({ ...list, fetchPolicy: 'network-only' }).catch(noop);
    return field;
  };
}

/** What the form of a stored field asks for */
export type FieldValues = { name: string } & OptionalDetails;

/**
 * The form of a stored field. `saveField` lays what was touched over the field as it is by then: outline, type and crops
 * are other people's work. `part` names the form where a screen has several.
 */
export function useFieldEdit(held: Field, part?: string) {
  const { locationId, isImperialUnitSystem, isSIEXLocation } = useFarmOfForm();
  const readField = useReadField();
  const [editField] = useEditField();
  const [updateRegistryField] = useUpdateSIEXField();
  const toValues = (field: Field): FieldValues => ({
    name: field.name,
    ...getOptionalDetailValues(field, isImperialUnitSystem),
  });
  const toForm = ({ fieldType }: Field, optionalDetails: FieldValues) => ({
    fieldType,
    optionalDetails,
    isImperialUnitSystem,
    isSIEXLocation,
  });
  const { item, values, change, saveLatest } = useEditedRecord(
    held,
    () => readField(held.id),
    toValues,
    (typed, field) => ({
      ...typed,
      ...getOptionalDetailValues(
        { ...field, ...generateEditedDetailsInput(field, toForm(field, typed)) },
        isImperialUnitSystem,
      ),
    }),
    part,
  );

  const send = async (originalField: Field, typed: FieldValues) => {
    const { id, fieldType } = originalField;
    const { name } = typed;
    const form = toForm(originalField, typed);
    if (isSIEXLocation) {
      const input = { ...generateEditedDetailsInput(originalField, form), name, fieldType };
      const { data } = await updateRegistryField({ variables: { locationId, fieldId: id, input } });
      return data?.updateSiexField;
    }
    const input = { ...generateUpdateFieldInput({ ...form, originalField }), name };
    const { data } = await editField({ variables: { locationId, id, input } });
    return data?.editField;
  };
  const saveField = (): Promise<Field> =>
    inTurn(`field ${held.id}`, () => saveLatest(async (latest, field) => checkSaved(await send(field, latest))));
  return { field: item, values, change, saveField };
}
