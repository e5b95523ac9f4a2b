import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { TREATMENTS } from '../../../backend/features/products/records';
import { JOBS } from '../../../backend/features/jobs/records';
import { expectFresh } from '@/core/testing/expectFresh';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { openHook } from '@/core/testing/openFarm';
import { pointToCoords } from '@/lib/geometry';
import { useSaveNewField } from '../fieldForm/data';
import { useChangeField, useDeleteField } from '../fields/changes';
import { useFieldsData } from '../fields/data';
import { makeUpdateFieldInput } from '../fields/editing/inputs';
import { getOptionalDetailValues } from '../fields/editing/optionalDetails';
import { useProducts, useUpdateProductTreatment } from '../products/data';
import { useGetMaxVolumePerSeasonAlerts, useGetProductFieldAlerts } from './alerts';
import { useDeleteJob, useEditCompletedDate, useUpdateJob } from './changes';
import { useJobBasedOnRole } from './data';
import { useJobsList, useJobStats } from './lists';

/** What a farmer has on screen at once who plans one more spraying while he looks at the last one */
async function openDesk() {
  let job = { id: '', fieldId: '', treatmentId: '' };
  const farm = await openHook(() => ({
    fields: useFieldsData().fields,
    list: useJobsList({ jobStatuses: ['COMPLETED'] }),
    planned: useJobsList({ jobStatuses: ['NOT_STARTED'] }),
    stats: useJobStats(),
    job: useJobBasedOnRole(job.id).job,
    products: useProducts(),
    alerts: useGetProductFieldAlerts({ treatmentId: job.treatmentId, fieldIds: [job.fieldId] }),
    season: useGetMaxVolumePerSeasonAlerts({
      treatmentId: job.treatmentId,
      applicationRate: 1000,
      applicationRateUnit: 'LITER_PER_HECTARE',
      fieldIds: [job.fieldId],
    }),
    deleteJob: useDeleteJob(),
    editCompletedDate: useEditCompletedDate(),
    updateJob: useUpdateJob(),
    updateTreatment: useUpdateProductTreatment(),
    changeField: useChangeField(),
    deleteField: useDeleteField(),
    saveNewField: useSaveNewField(),
  }));
  const { store, result } = farm;
  const [done] = store
    .find(JOBS, { jobStatus: 'COMPLETED', jobType: 'SPRAYING' })
    .filter(({ treatments }) => treatments?.some(({ reEntryInterval }) => reEntryInterval))
    .sort((a, b) => b.completedDate!.localeCompare(a.completedDate!));
  job = { id: done.id, fieldId: done.fieldIds[0], treatmentId: done.treatments![0].treatmentId };
  await act(() => result.current.list.refresh());
  await waitFor(() => expect(result.current.job?.id).toBe(job.id));
  await expectFresh(farm.client);
  return { ...farm, job };
}

type Desk = Awaited<ReturnType<typeof openDesk>>;
const CHANGES: Record<string, (desk: Desk) => Promise<unknown>> = {
  'a job is deleted': ({ result, job }) => result.current.deleteJob({ jobId: job.id }),
  'a job was done on another day': ({ result, job }) =>
    result.current.editCompletedDate({ jobId: job.id, completedDate: new Date().toISOString().slice(0, 19) }),
  'a label was corrected': async ({ result, job, store }) => {
    const { productId, id, categoryId, amount } = store.get(TREATMENTS, job.treatmentId)!;
    await result.current.updateTreatment(productId, id, {
      categoryId: categoryId!,
      amount,
      applicationInterval: 99,
      withholdingPeriod: 300,
    });
  },
  'a field got other trees': ({ result, job }) =>
    result.current.changeField(job.fieldId, (field) => ({ ...makeUpdateFieldInput(field), plantHeight: 9 })),
  'a field with planned work has lost a corner': ({ result }) => {
    const [{ id }] = result.current.planned.rows.find(({ jobConsumption }) => jobConsumption)!.fields!;
    return result.current.changeField(id, (field) => {
      const input = makeUpdateFieldInput(field);
      const polygon = input.geometryInput.polygon!.map((ring) => ring.filter((_, corner) => corner !== 1));
      return { ...input, geometryInput: { polygon } };
    });
  },
  'a field was drawn on land that is to be watered': ({ result, store }) => {
    const { fieldIds } = store.first(JOBS, { jobType: 'IRRIGATE_FERTIGATE', jobStatus: 'NOT_STARTED' })!;
    const { fieldType, geometry } = result.current.fields.find(({ id }) => id === fieldIds[0])!;
    const outline = { polygon: geometry[0].map(pointToCoords), circle: null };
    const optionalDetails = getOptionalDetailValues(null, false);
    const form = { name: 'Nyjordet', fieldType, varieties: {}, optionalDetails, outline };
    return result.current.saveNewField(form, newRecordKey());
  },
  'a field that is to be watered was sold': ({ result, store }) =>
    result.current.deleteField(
      store.first(JOBS, { jobType: 'IRRIGATE_FERTIGATE', jobStatus: 'NOT_STARTED' })!.fieldIds[0],
    ),
  'a correction was refused, and somebody else has changed the job': async ({ result, job, store }) => {
    store.change(JOBS, job.id, { customDuration: 4711 });
    const input = { completedDate: '2099-01-01T00:00:00' };
    await expect(result.current.updateJob({ jobId: job.id, input })).rejects.toThrow();
  },
  'a job got other fields': ({ result, job }) => result.current.updateJob({ jobId: job.id, input: { fields: [] } }),
};

test.each(Object.entries(CHANGES))('nothing on screen is old once %s', async (name, change) => {
  const desk = await openDesk();
  await act(() => change(desk));
  await expectFresh(desk.client, name === 'a job is deleted' ? 'GetJob' : undefined);
});
