import type { ApolloCache } from '@apollo/client';
import { useRef } from 'react';
import { useLocation, useLocationType } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { LocationTypeEnum, type FieldTypeEnum } from '@/core/schema/enums';
import { noop } from '@/lib/values';
import { useCreateField, useEditField, useUpdateFieldVarieties, useUpdateSIEXField } from '../fields/data';
import { GET_FIELDS } from '../fields/documents';
import { getGeometryInputFromField, hasValidGeometry } from '../fields/geometry';
import {
  fieldInputToUpdateFieldInput,
  fieldVarietiesToApiFormat,
  generateEditedDetailsInput,
  generateFieldInput,
  toFieldVarietyInputFormat,
} from '../fields/editing/inputs';
import type { OptionalDetails } from '../fields/editing/optionalDetails';
import type { Field } from '../fields/types';
import { makeVarietiesInput, type VarietiesByCategory } from '../fields/editing/varieties';
import { makeGeometryInput, type Outline } from './outline';

export type FieldFormValues = { name: string; fieldType: FieldTypeEnum; optionalDetails: OptionalDetails };
type NewFieldValues = FieldFormValues & { varieties: VarietiesByCategory; outline: Outline };

function useFarmOfForm() {
  const { id: locationId, isImperialUnitSystem } = useLocation();
  const isSIEXLocation = useLocationType() === LocationTypeEnum.SIEX;
  return { locationId, isImperialUnitSystem, isSIEXLocation };
}

/** What no map can show counts as not saved. */
function checkSaved(field: Api.FieldListFragment | undefined): Field {
  if (!hasValidGeometry(field)) throw new Error('No data or wrong field geometry');
  return field;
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
    cache.updateQuery(
      list,
      (held) => held && { getFields: { ...held.getFields, content: [...held.getFields.content, field] } },
    );

  return async ({ varieties, outline, ...values }: NewFieldValues): Promise<Field> => {
    const { spanishSpec } = outline;
    const form = { ...values, varieties: makeVarietiesInput(varieties), spanishSpec, ...farm };
    const input = { ...generateFieldInput(form), geometryInput: makeGeometryInput(outline) };
    const saved = await findSaved(input);
    if (saved) return saved;
    lastTry.current = input;
    const { data } = await createField({
      variables: { locationId, input },
      update: (cache, answer) => answer.data && addToList(cache, answer.data.createField),
    });
    const field = checkSaved(data?.createField);
    client.query({ ...list, fetchPolicy: 'network-only' }).catch(noop);
    return field;
  };
}

/** Saves name and details of a field. Its crops and its outline go back as they were stored. */
export function useSaveField() {
  const { locationId, ...farm } = useFarmOfForm();
  const [editField] = useEditField();
  const [updateVarieties] = useUpdateFieldVarieties();
  const [updateRegistryField] = useUpdateSIEXField();

  return async (field: Field, values: FieldFormValues): Promise<Field> => {
    const form = { ...values, ...farm };
    if (farm.isSIEXLocation) {
      const { name, fieldType } = values;
      const input = { ...generateEditedDetailsInput(field, form), name, fieldType };
      const { data } = await updateRegistryField({ variables: { locationId, fieldId: field.id, input } });
      return checkSaved(data?.updateSiexField);
    }
    const input = fieldInputToUpdateFieldInput({
      ...generateFieldInput({ ...form, originalField: field }),
      geometryInput: getGeometryInputFromField(field),
    });
    const inputs = fieldVarietiesToApiFormat(field.varieties.map(toFieldVarietyInputFormat), false); // still in metres
    const [edited, updated] = await Promise.all([
      editField({ variables: { locationId, id: field.id, input } }),
      updateVarieties({ variables: { locationId, fieldId: field.id, inputs } }),
    ]);
    return checkSaved(updated.data ? edited.data?.editField : undefined);
  };
}
