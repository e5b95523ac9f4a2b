import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { CAUSES } from '../../../backend/features/causes';
import { EQUIPMENT } from '../../../backend/features/equipment';
import { JOBS } from '../../../backend/features/jobs/records';
import { TREATMENTS } from '../../../backend/features/products/records';
import { STOCK_MOVEMENTS } from '../../../backend/features/stock/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { expectFresh } from '@/core/testing/expectFresh';
import { openHook } from '@/core/testing/openFarm';
import { useCauses, useCreateCauseHandler, useDeleteCauseHandler, useUpdateCauseHandler } from '../causes/data';
import { useCreateEquipment, useDeleteEquipment, useEquipment, useUpdateEquipment } from '../equipment/data';
import { useFieldNotesPaginated } from '../notes/data';
import {
  useCreateProductHandler,
  useDeleteProduct,
  useDeleteTreatmentMutation,
  useGetProductsStats,
  useProducts,
  useUpdateProduct,
} from '../products/data';
import {
  useCreateCustomJobType,
  useCustomJobTypesQuery,
  useDeleteCustomJobType,
  useEditCustomJobType,
} from './customTypes/data';
import { useJobsList } from './lists';

/** What a farm's jobs are made of, beside the planned ones. An open job is read again by its page, as it comes back. */
async function openLibraries() {
  const planned = openBackend().store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })!;
  const farm = await openHook(() => ({
    list: useJobsList({ jobStatuses: ['NOT_STARTED'] }),
    products: useProducts(),
    figures: useGetProductsStats(),
    causes: useCauses(),
    notes: useFieldNotesPaginated(),
    machines: useEquipment().data,
    types: useCustomJobTypesQuery().customJobTypes,
    createProduct: useCreateProductHandler(),
    updateProduct: useUpdateProduct(),
    deleteProduct: useDeleteProduct(),
    deleteTreatment: useDeleteTreatmentMutation(),
    createCause: useCreateCauseHandler(),
    updateCause: useUpdateCauseHandler(),
    deleteCause: useDeleteCauseHandler(),
    createMachine: useCreateEquipment(),
    updateMachine: useUpdateEquipment(),
    deleteMachine: useDeleteEquipment(),
    createType: useCreateCustomJobType(),
    editType: useEditCustomJobType(),
    deleteType: useDeleteCustomJobType(),
  }));
  const { result, store, client } = farm;
  await waitFor(() => expect(result.current.types).toBeTruthy());
  await expectFresh(client);
  const treatment = store.get(TREATMENTS, planned.treatments![0].treatmentId)!;
  const [causeId] = planned.causeIds!;
  return { ...farm, planned, treatment, causeId };
}

type Libraries = Awaited<ReturnType<typeof openLibraries>>;
const findOwnType = ({ current }: Libraries['result']) =>
  current.types!.find(({ companyCustomJobId }) => !companyCustomJobId)!.id;
const CHANGES: Record<string, (libraries: Libraries) => Promise<unknown>> = {
  'a product is added': ({ result, treatment: { categoryId, amount } }) =>
    result.current.createProduct(
      {
        name: 'Aa',
        type: 'FERTILIZER',
        treatments: [{ categoryId: categoryId!, amount, unit: 'KILOGRAM_PER_HECTARE' }],
      },
      'a',
    ),
  'a product is renamed': ({ result, treatment }) =>
    result.current.updateProduct(treatment.productId, { name: 'Zz', type: 'FUNGICIDE' }),
  'a product is deleted': ({ result, store, treatment }) => {
    for (const { id } of store.find(STOCK_MOVEMENTS, { productId: treatment.productId }))
      store.remove(STOCK_MOVEMENTS, id);
    return result.current.deleteProduct(treatment.productId);
  },
  'a use is deleted': ({ result, treatment }) => result.current.deleteTreatment(treatment.productId, treatment.id),
  'a cause is added': ({ result }) => result.current.createCause({ name: 'Aa', type: 'PEST' } as never, 'a'),
  'a cause is renamed': ({ result, store, causeId }) => {
    const { type } = store.get(CAUSES, causeId)! as never;
    return result.current.updateCause(causeId, { name: 'Zz', type } as never);
  },
  'a cause that was counted is renamed': ({ result, store, planned: { farmId } }) => {
    const { id, type } = store.first(CAUSES, { farmId, name: 'Codling moth' })!;
    return result.current.updateCause(id, { name: 'Zz', type });
  },
  'a cause is deleted': ({ result, causeId }) => result.current.deleteCause(causeId),
  'a machine is added': ({ result }) => result.current.createMachine({ name: 'Aa', equipmentType: 'OTHER' }, 'a'),
  'a machine is renamed': ({ result, store, planned }) => {
    const { id, equipmentType, tankSize, rate } = store.first(EQUIPMENT, { farmId: planned.farmId })!;
    return result.current.updateMachine(id, { name: 'Zz', equipmentType, tankSize, rate } as never);
  },
  'a machine is deleted': ({ result, store, planned }) => {
    const used = new Set(store.find(JOBS).map(({ equipment }) => equipment?.id));
    const { id } = store.find(EQUIPMENT, { farmId: planned.farmId }).find((machine) => !used.has(machine.id))!;
    return result.current.deleteMachine(id);
  },
  'a kind of work is added': ({ result }) => result.current.createType({ input: { name: 'Aa' } }, 'a'),
  'a kind of work is renamed': ({ result }) => result.current.editType(findOwnType(result), { name: 'Zz' }),
  'a kind of work is deleted': ({ result }) => result.current.deleteType(findOwnType(result)),
};

test.each(Object.entries(CHANGES))('nothing on screen is old once %s', async (_, change) => {
  const libraries = await openLibraries();
  await act(() => change(libraries));
  await expectFresh(libraries.client);
});
