import { waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useLocation } from '@/core/currentFarm';
import { openHook } from '@/core/testing/openFarm';
import { getFieldCategories } from './crops';
import {
  useAllCategories,
  useEditField,
  useFieldsBasedOnRoleQuery,
  useFieldsData,
  useHasLocationFields,
  useUniqueFieldCategories,
  useUpdateFieldVarieties,
} from './data';
import { getGeometryInputFromField } from './geometry';
import { fieldVarietiesToApiFormat, toFieldVarietyInputFormat } from './editing/inputs';

test('an advisor sees the fields of his crops, and the whole list is never asked for', async () => {
  const useAll = () => ({ ...useFieldsData(), ...useHasLocationFields() });
  const { result, sent } = await openHook(useAll, 'advisor');
  await waitFor(() => expect(result.current.loaded).toBe(true));
  const { fields, hasLocationFields } = result.current;
  const crops = fields.map((field) => getFieldCategories(field).map(({ localizedName }) => localizedName));
  expect(new Set(crops.flat())).toEqual(new Set(['Apple', 'Strawberry']));
  expect(hasLocationFields).toBe(true);
  expect(sent).not.toContain('GetFields');
});

test('a list that failed to load is no empty farm, and comes with the next try', async () => {
  const { result, line } = await openHook(() => useFieldsBasedOnRoleQuery());
  line.isCut = true;
  await result.current.refetch(); // its failure is told by `error`
  line.isCut = false;
  await result.current.refetch();
  await waitFor(() => expect(result.current.data?.length).toBeGreaterThan(0));
});

test("crops come from the farm's own catalogue", async () => {
  const { result } = await openHook(() => ({ catalogue: useAllCategories(), grown: useUniqueFieldCategories() }));
  const count = () => Math.min(result.current.grown.categories.length, result.current.catalogue.data.length);
  await waitFor(() => expect(count()).toBeGreaterThan(0));
  const { catalogue, grown } = result.current;
  expect(new Set(catalogue.data.map(({ discriminator }) => discriminator))).toEqual(new Set(['GLOBAL']));
  expect(new Set(grown.categories.map(({ id }) => id)).size).toBe(grown.categories.length);
});

test('what is changed on a field shows on the list at once, without reading that again', async () => {
  const { result, sent } = await openHook(() => ({
    locationId: useLocation().id,
    list: useFieldsBasedOnRoleQuery().fields,
    editField: useEditField()[0],
    updateVarieties: useUpdateFieldVarieties()[0],
  }));
  await waitFor(() => expect(result.current.list.length).toBeGreaterThan(1));
  const { locationId } = result.current;
  const [field, neighbour] = result.current.list;
  const { id, fieldType, varieties } = field;
  const input = { name: 'Long acre', fieldType, geometryInput: getGeometryInputFromField(field) };
  await result.current.editField({ variables: { locationId, id, input } });
  const inputs = fieldVarietiesToApiFormat(
    varieties.map((variety) => ({ ...toFieldVarietyInputFormat(variety), name: 'Topaz' })),
    false,
  );
  await result.current.updateVarieties({ variables: { locationId, fieldId: id, inputs } });
  await waitFor(() =>
    expect(result.current.list[0]).toMatchObject({ name: 'Long acre', varieties: [{ name: 'Topaz' }] }),
  );
  expect(result.current.list[1]).toBe(neighbour);
  expect(sent.filter((name) => name === 'GetFields')).toHaveLength(1);
});
