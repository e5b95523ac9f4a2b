import { expect, test } from 'vitest';
import type { JobInput } from '../../schema/types';
import { openJobs } from '../../testing/openJobs';
import { CAUSES } from '../causes';
import { EQUIPMENT } from '../equipment';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { CUSTOM_JOB_TYPES, JOB_COMMENTS, JOB_POINTS, JOBS } from './records';
import { PRODUCTS, TREATMENTS } from '../products/records';

const NOTICES =
  'query ($farm: ID!) { getNotifications(locationId: $farm, pageInput: {}) { content { type entity { ... on Job { id } } } } }';

/** The manager's farm, a spraying as he would plan it, and what others are told about a job. */
function openPlanning() {
  const jobs = openJobs('manager');
  const { store, farm, field, treatment, machine } = jobs;
  const as = (person: string) => openJobs(person, store);
  const spraying: JobInput = {
    jobType: 'SPRAYING',
    fields: [field('Eplehagen øst')],
    treatments: [
      { originalTreatmentId: treatment('Scab stop 70', 'apple'), amount: 0.75, unit: 'KILOGRAM_PER_HECTARE' },
    ],
    equipment: { equipmentId: machine('Mist blower, orchard'), rate: { value: '400', unit: 'LITER_PER_HECTARE' } },
    dueDate: '2026-05-04',
  };
  const noticesOf = async (person: string, jobId: string) => {
    const { getNotifications } = await as(person).ask(NOTICES, { farm });
    return getNotifications.content.flatMap(({ type, entity }: any) => (entity.id === jobId ? type : []));
  };
  return { ...jobs, as, spraying, noticesOf };
}

test('a job is planned with copies of its machine and products, and whoever gets it is told', async () => {
  const { createJob, spraying, as, noticesOf, machine } = openPlanning();
  const job = await createJob({ ...spraying, assignedAccountId: as('crew').me });
  expect(job).toMatchObject({
    jobStatus: 'NOT_STARTED',
    equipment: { name: 'Mist blower, orchard', equipmentId: machine('Mist blower, orchard'), rate: { value: '400' } },
    treatments: [{ amount: 0.75, originalProduct: { name: 'Scab stop 70' } }],
  });
  expect(job.equipment.id).not.toBe(job.equipment.equipmentId);
  const [{ areaSize }] = job.fields;
  const { products, water } = job.jobConsumption.useFixedUnits;
  expect(products[0].amount).toBeCloseTo((0.75 * areaSize) / 10_000);
  expect(water.amount).toBeCloseTo((400 * areaSize) / 10_000);
  expect(await noticesOf('crew', job.id)).toEqual(['JOB_ASSIGNED']);
  expect(await noticesOf('manager', job.id)).toEqual([]);
});

test('an advisor’s own work on a field neither sows nor closes it', async () => {
  const { as, spraying, store, farm, field } = openPlanning();
  const advisor = as('advisor');
  const before = store.get(FIELDS, field('Eplehagen øst'))!;
  const [{ categoryId }] = before.varieties;
  const sowPlant = { seed: { amount: 1, unit: 'PLANTS' as const }, varieties: [{ categoryId, name: 'Other' }] };
  const { id: customJobTypeId } = store.add(CUSTOM_JOB_TYPES, { farmId: farm, authorId: advisor.me, name: 'Looking' });
  const { treatments, fields } = spraying;
  const job = await advisor.createJob({ jobType: 'CUSTOM', customJobTypeId, treatments, fields, sowPlant });
  expect(job).toMatchObject({ treatments: [], sowPlant: null });
  await as('manager').finishJob(job.id);
  expect(store.get(FIELDS, before.id)).toEqual(before);

  const { id } = await as('manager').createJob(spraying);
  expect(await as('manager').updateJob(id, { jobType: 'CUSTOM', treatments })).toMatchObject({ treatments: [] });
});

test('what is gone from the farm, or another farm’s, makes no new job', async () => {
  const { createJob, spraying, store, farm, machine } = openPlanning();
  const foreign = store.find(FIELDS).find((one) => one.farmId !== farm)!.id;
  const refused = (status: string) => ({ extensions: { status } });
  const create = (input: Partial<JobInput>) => createJob({ ...spraying, ...input });
  await expect(create({ fields: [foreign] })).rejects.toMatchObject(refused('INVALID_FIELDS_PASSED_TO_JOB'));
  await expect(create({ equipment: { equipmentId: foreign } })).rejects.toMatchObject(
    refused('EQUIPMENT_CONFIGURATION_NOT_FOUND'),
  );
  await expect(create({ assignedAccountId: '999999' })).rejects.toThrow();
  await expect(create({ treatments: [{ originalTreatmentId: foreign, amount: 1 }] })).rejects.toThrow();
  await expect(create({ treatments: [{ ...spraying.treatments![0], amount: -1 }] })).rejects.toThrow('not an amount');

  await create({});
  store.remove(EQUIPMENT, machine('Mist blower, orchard'));
  await expect(create({ fields: [] })).rejects.toMatchObject(refused('EQUIPMENT_CONFIGURATION_WAS_DELETED'));
});

test("an advisor's own product is open to the farm only once he has recommended it there", async () => {
  const { as, createJob, spraying, store } = openPlanning();
  const advisor = as('advisor');
  const accountId = advisor.me;
  const { id: productId } = store.add(PRODUCTS, {
    ...store.find(PRODUCTS)[0],
    farmId: undefined,
    accountId,
    name: 'Secret',
  });
  const { id: originalTreatmentId } = store.add(TREATMENTS, { ...store.find(TREATMENTS)[0], productId });
  const job = { ...spraying, treatments: [{ originalTreatmentId, amount: 1 }] };
  await expect(createJob(job)).rejects.toThrow('There is no such product');
  await advisor.recommendJob(job);
  expect((await createJob(job)).treatments).toMatchObject([{ originalProduct: { name: 'Secret' } }]);
});

test("the farm plans an advisor's recommendation again, also against a cause of his own", async () => {
  const { createJob, spraying, store, as } = openPlanning();
  const advisor = as('advisor');
  const { id } = store.add(CAUSES, { accountId: advisor.me, name: 'Late scab', type: 'DISEASE' });
  await expect(createJob({ ...spraying, causeIds: [id] })).rejects.toThrow();
  await advisor.recommendJob({ ...spraying, causeIds: [id] });
  expect(await createJob({ ...spraying, causeIds: [id] })).toMatchObject({ jobCauses: [{ name: 'Late scab' }] });
});

test('a job goes on with what was deleted under it, and can still be corrected', async () => {
  const { createJob, updateJob, job, spraying, store, farm, field, machine } = openPlanning();
  const { id, fields, equipment } = await createJob(spraying);
  store.remove(EQUIPMENT, machine('Mist blower, orchard'));
  store.remove(PRODUCTS, store.first(PRODUCTS, { farmId: farm, name: 'Scab stop 70' })!.id);
  store.remove(FIELDS, field('Eplehagen øst'));

  const change = { ...spraying, treatments: [{ ...spraying.treatments![0], amount: 0.5 }] };
  const changed = await updateJob(id, change);
  expect(changed).toMatchObject({ fields, equipment: { name: equipment.name } });
  expect(changed.jobConsumption.useFixedUnits.products).toMatchObject([{ product: { name: 'Scab stop 70' } }]);
  expect(await job(id)).toMatchObject({ treatments: [{ amount: 0.5 }] });
});

test('a change keeps what it leaves out, and null clears', async () => {
  const { createJob, updateJob, spraying, as, noticesOf } = openPlanning();
  const { me: crew } = as('crew');
  const { id } = await createJob({ ...spraying, startDate: '2026-05-04T06:00:00Z' });
  expect(await updateJob(id, { assignedAccountId: crew })).toMatchObject({
    dueDate: '2026-05-04',
    startDate: '2026-05-04T06:00:00',
    treatments: [{ amount: 0.75 }],
    assignedAccount: { assignedAccountId: crew },
  });
  expect(await noticesOf('crew', id)).toEqual(['JOB_ASSIGNED']);
  expect(await updateJob(id, { startDate: null, equipment: null, treatments: [] })).toMatchObject({
    startDate: null,
    equipment: null,
    treatments: [],
    fields: [{ name: 'Eplehagen øst' }],
  });
});

test('a completed job stays as it was, whatever becomes of its field, machine and product', async () => {
  const { createJob, finishJob, editCompletedDate, job, spraying, store, farm, field } = openPlanning();
  const { id, fields } = await createJob(spraying);
  const done = await finishJob(id);
  store.change(FIELDS, field('Eplehagen øst'), { name: 'Pear garden', areaSize: 5, varieties: [] });
  const product = store.first(PRODUCTS, { farmId: farm, name: 'Scab stop 70' })!;
  store.change(PRODUCTS, product.id, { name: 'Something else' });
  expect(await job(id)).toMatchObject({ ...done, fields, jobConsumption: {} });

  const { products } = (await job(id)).jobConsumption.useFixedUnits;
  expect(products).toMatchObject([{ product: { name: 'Scab stop 70' } }]);
  expect(products[0].product.id).not.toBe(product.id); // else the app would rename the farm's product

  store.remove(FIELDS, field('Pear garden'));
  expect(await editCompletedDate(id, '2026-05-03T10:00:00')).toMatchObject({
    completedDate: '2026-05-03T10:00:00',
    fields,
  });
  await expect(editCompletedDate(id, 'yesterday')).rejects.toThrow();
});

test('a recommendation waits for the farm, which accepts it once or declines it', async () => {
  const { acceptJob, declineJob, spraying, as, noticesOf, machine, me } = openPlanning();
  const advisor = as('advisor');
  const { equipment: _, ...proposal } = spraying;
  const { id } = await advisor.recommendJob(proposal);
  expect(await noticesOf('farmer', id)).toEqual(['JOB_RECOMMENDED']);

  const input = { assignedAccountId: me, equipment: { equipmentId: machine('Mist blower, orchard') } };
  const accepted = await acceptJob(id, input);
  expect(accepted).toMatchObject({
    jobStatus: 'NOT_STARTED',
    author: { id: advisor.me },
    equipment: { name: 'Mist blower, orchard' },
  });
  expect(await acceptJob(id, input)).toEqual(accepted); // the first answer was lost
  await expect(acceptJob(id, { assignedAccountId: as('crew').me })).rejects.toThrow('already');
  expect(await noticesOf('advisor', id)).toEqual(['JOB_ASSIGNED']);

  const other = await advisor.recommendJob(proposal);
  expect(await as('crew').declineJob(other.id)).toMatchObject({ jobStatus: 'CANCELED' });
  expect(await declineJob(other.id)).toMatchObject({ jobStatus: 'CANCELED' });
  await expect(acceptJob(other.id, input)).rejects.toThrow('already');
});

test('a multi-location job is on the fields of its points, which keep their photos', async () => {
  const { saveDraft, acceptJob, updateJob, as, field, store } = openPlanning();
  const place = (fieldId?: string, details?: object) => ({
    point: { x: 11.25, y: 60.11 },
    completed: false,
    fieldId,
    ...details,
  });
  const [east, west] = [field('Eplehagen øst'), field('Eplehagen vest')];
  const jobPoints = [place(east), place(west), place(east), place()];
  const draft = await saveDraft({
    jobType: 'MULTI_LOCATION',
    multiLocationJobType: { name: 'DEAD_PLANTS', jobPoints },
  });
  expect(draft).toMatchObject({ jobStatus: 'DRAFT', fields: [{ id: east }, { id: west }] });
  const ids = draft.multiLocationJobType.jobPoints.map(({ id }: { id: string }) => Number(id));
  expect(ids).toEqual(ids.toSorted((a: number, b: number) => a - b));

  const [first] = draft.multiLocationJobType.jobPoints;
  const photo = store.first(JOB_POINTS, { jobId: store.find(JOBS).find((one) => one.multiLocationName)!.id })!
    .images![0];
  store.change(JOB_POINTS, first.id, { images: [photo] });
  await acceptJob(draft.id, { assignedAccountId: as('crew').me });
  const points = [place(west, { images: [photo.fileId], comment: 'Row 4' }), place(west, { images: ['1'] })];
  expect(await updateJob(draft.id, { multiLocationJobType: { name: 'Stones', jobPoints: points } })).toMatchObject({
    fields: [{ id: west }],
    multiLocationJobType: {
      name: 'Stones',
      jobPoints: [{ comment: 'Row 4', images: [{ id: photo.fileId }] }, { images: [] }],
    },
  });
});

test('a place that stays in a corrected job is still the same record, and the photos of one left out are deleted', async () => {
  const { saveDraft, acceptJob, updateJob, as, store } = openPlanning();
  const place = (x: number, images?: string[]) => ({ point: { x, y: 60.11 }, completed: false, images });
  const savePlaces = (...jobPoints: ReturnType<typeof place>[]) => ({
    multiLocationJobType: { name: 'Stones', jobPoints },
  });
  const draft = await saveDraft({ jobType: 'MULTI_LOCATION', ...savePlaces(place(11.1), place(11.2)) });
  const [first, second] = draft.multiLocationJobType.jobPoints;
  await acceptJob(draft.id, { assignedAccountId: as('crew').me });
  const [lost, kept] = [first, second].map(({ id }) => {
    const { id: fileId } = store.add(FILES, { key: id, filename: 'tree.jpg', mimetype: 'image/jpeg' });
    store.change(JOB_POINTS, id, { images: [{ fileId, accountId: as('crew').me }] });
    return fileId;
  });
  const corrected = await updateJob(draft.id, savePlaces(place(11.3), place(11.2, [kept])));
  expect(corrected.multiLocationJobType.jobPoints).toMatchObject([{ id: second.id, images: [{ id: kept }] }, {}]);
  expect(store.get(JOB_POINTS, first.id)).toBeUndefined();
  expect([lost, kept].map((id) => !!store.get(FILES, id))).toEqual([false, true]);
});

test('who may plan, correct and delete what', async () => {
  const { createJob, finishJob, as, spraying, field } = openPlanning();
  const [crew, advisor] = [as('crew'), as('advisor')];
  const visit: JobInput = { jobType: 'CUSTOM', fields: [field('Eplehagen vest')] };
  const { id } = await createJob(spraying);

  await expect(crew.createJob(spraying)).rejects.toThrow('role');
  await expect(advisor.createJob(spraying)).rejects.toThrow('recommend');
  await expect(advisor.createJob({ ...visit, assignedAccountId: crew.me })).rejects.toThrow('themselves');
  const places: JobInput = { jobType: 'MULTI_LOCATION', multiLocationJobType: { name: 'Stones', jobPoints: [] } };
  await expect(advisor.saveDraft({ ...places, assignedAccountId: crew.me })).rejects.toThrow('themselves');
  await expect(advisor.recommendJob(visit)).rejects.toThrow('planned');
  expect(await advisor.createJob({ ...visit, assignedAccountId: advisor.me })).toMatchObject({
    jobStatus: 'NOT_STARTED',
  });
  expect(await advisor.createJob({ jobType: 'IRRIGATE_FERTIGATE' })).toMatchObject({ jobStatus: 'DRAFT' });

  await expect(crew.updateJob(id, { dueDate: '2026-05-05' })).rejects.toThrow('not yours');
  const { id: his } = await createJob({ ...spraying, assignedAccountId: crew.me });
  expect(await crew.updateJob(his, { dueDate: '2026-05-05', treatments: [] })).toMatchObject({
    dueDate: '2026-05-05',
    treatments: [{ amount: 0.75 }], // dates are all that he may correct
  });
  await finishJob(id);
  await expect(crew.editCompletedDate(id, '2026-05-05T10:00:00')).rejects.toThrow('not yours');
  await expect(crew.deleteJob(id)).rejects.toThrow('role');
  await expect(advisor.deleteJob(id)).rejects.toThrow('not yours');
});

test('a job whose first answer was lost is corrected by the next try, and nobody is told twice', async () => {
  const { ask, farm, store, spraying, as, noticesOf } = openPlanning();
  const create = 'mutation ($farm: ID!, $data: JobInput!) { createJob(locationId: $farm, data: $data) { id } }';
  const count = store.find(JOBS).length;
  const data = { ...spraying, assignedAccountId: as('crew').me };
  const { createJob } = await ask(create, { farm, data }, { recordKey: 'a', recordTry: 1 });
  const corrected = { ...data, treatments: [{ ...spraying.treatments![0], amount: 0.5 }] };
  expect(await ask(create, { farm, data: corrected }, { recordKey: 'a', recordTry: 2 })).toEqual({ createJob });
  expect(await as('crew').job(createJob.id)).toMatchObject({
    treatments: [{ amount: 0.5 }],
    fields: [{ name: 'Eplehagen øst' }],
  });
  expect(store.find(JOBS)).toHaveLength(count + 1);
  expect(await noticesOf('crew', createJob.id)).toEqual(['JOB_ASSIGNED']);
});

test('a deleted job takes along what belongs to it', async () => {
  const { createJob, deleteJob, job, spraying, store, ask, farm } = openPlanning();
  const { id } = await createJob(spraying);
  const comment =
    'mutation ($farm: ID!, $id: ID!) { addNoteToJob(locationId: $farm, jobId: $id, input: { note: "Wind" }) { id } }';
  await ask(comment, { farm, id });
  expect(await deleteJob(id)).toMatchObject({ id, fields: [{ name: 'Eplehagen øst' }] });
  expect(await job(id)).toBeNull();
  expect(store.find(JOB_COMMENTS, { jobId: id })).toEqual([]);
});

test('a draft whose answer was lost becomes the job that is planned next, whatever others have done with it', async () => {
  const { ask, farm, store, as, acceptJob, finishJob, job } = openPlanning();
  const count = store.find(JOBS).length;
  const send = async (name: 'saveDraft' | 'createJob', places: number, recordTry: number) => {
    const jobPoints = Array.from({ length: places }, (_, x) => ({ point: { x: 11 + x, y: 60 }, completed: false }));
    const data = { jobType: 'MULTI_LOCATION', multiLocationJobType: { name: 'DEAD_PLANTS', jobPoints } };
    const source = `mutation ($farm: ID!, $data: JobInput!) { job: ${name}(locationId: $farm, data: $data) { id } }`;
    const { id } = (await ask(source, { farm, data }, { recordKey: 'a', recordTry })).job;
    expect(store.find(JOBS)).toHaveLength(count + 1);
    const { jobStatus, multiLocationJobType } = await job(id);
    return { id, jobStatus, places: multiLocationJobType.jobPoints.length };
  };
  const { id } = await send('saveDraft', 2, 1);
  expect(await send('createJob', 2, 2)).toEqual({ id, jobStatus: 'NOT_STARTED', places: 2 });
  expect(await send('saveDraft', 3, 3)).toEqual({ id, jobStatus: 'DRAFT', places: 3 }); // back to the map, and one more
  await acceptJob(id, { assignedAccountId: as('crew').me });
  await finishJob(id);
  expect(await send('createJob', 4, 4)).toEqual({ id, jobStatus: 'COMPLETED', places: 4 });
});
