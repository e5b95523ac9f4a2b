import { expect, test } from 'vitest';
import type { JobInput } from '../../schema/types';
import { openBackend } from '../../testing/openBackend';
import { openJobs } from '../../testing/openJobs';
import { PNG } from '../../testing/png';
import { EQUIPMENT } from '../equipment';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { findWorker } from '../people/accounts';
import { CUSTOM_JOB_TYPES, JOB_POINTS, JOBS } from './records';

const NOTICES = `query ($farm: ID!) { getNotifications(locationId: $farm, pageInput: {}) {
  content { type entity { ... on Job { id } } parentEntity { ... on Job { id } } }
} }`;
const CHECKLIST =
  'query ($farm: ID!, $id: ID!) { job(locationId: $farm, id: $id) { safetyChecklist { name checked } } }';
const REVIEW = '{ id status comment reviewer { id } }';
const OPERATIONS = {
  comment: 'addNoteToJob(locationId: $farm, jobId: $id, input: { note: $text }) { id note }',
  editComment: 'updateNoteInJob(locationId: $farm, jobId: $id, noteId: $part, input: { note: $text }) { id note }',
  deleteComment: 'deleteNoteInJob(locationId: $farm, jobId: $id, noteId: $part) { id }',
  askForReview: `requestJobReview(locationId: $farm, jobId: $id, reviewerId: $part) ${REVIEW}`,
  approve: `approveJobReview(locationId: $farm, jobId: $id) ${REVIEW}`,
  reject: `rejectJobReview(locationId: $farm, jobId: $id, comment: $text) ${REVIEW}`,
  agree: `updateJobSafetyChecklist(locationId: $farm, jobId: $id, input: [{ name: PRODUCT_LABELS_READ, checked: true }]) {
    safetyChecklist { name checked }
  }`,
  begin: 'createRunWithoutRefill(locationId: $farm, jobId: $id, driverId: $part) { status }',
  addPoint: 'createJobPoint(locationId: $farm, jobId: $id, input: $point) { id }',
  editPoint:
    'editJobPoint(locationId: $farm, jobId: $id, jobPointId: $part, input: $point) { id completed images { id } }',
  deletePoint: 'deleteJobPoint(locationId: $farm, jobId: $id, jobPointId: $part)',
  photographPoint: 'uploadJobPointImage(locationId: $farm, jobPointId: $part, file: $file) { id path }',
  photographProduct: 'uploadJobProductImage(locationId: $farm, jobId: $id, file: $file) { id }',
  deletePhoto: 'deleteJobProductImage(locationId: $farm, jobId: $id, fileId: $part)',
  addType: 'createCustomJobType(locationId: $farm, input: { name: $text }) { id isTrackingEnabled }',
  editType: 'editCustomJobType(locationId: $farm, customJobTypeId: $id, input: { name: $text }) { name }',
  deleteType: 'deleteCustomJobType(locationId: $farm, customJobTypeId: $id) { id }',
};
const VARIABLES = { id: 'ID!', part: 'ID!', text: 'String!', point: 'MultiLocationJobPointInput!', file: 'Upload!' };

/** The farm's people, each with what he can do to a job. */
function openTeam() {
  const { store } = openJobs();
  const join = (person: string) => {
    const jobs = openJobs(person, store);
    const { ask, farm } = jobs;
    const act = async (name: keyof typeof OPERATIONS, variables: { [Name in keyof typeof VARIABLES]?: unknown }) => {
      const names = Object.keys(variables) as (keyof typeof VARIABLES)[];
      const declared = names.map((variable) => `$${variable}: ${VARIABLES[variable]}`).join();
      return (await ask(`mutation ($farm: ID!, ${declared}) { answer: ${OPERATIONS[name]} }`, { farm, ...variables }))
        .answer;
    };
    const noticesOf = async (jobId: string): Promise<string[]> =>
      (await ask(NOTICES, { farm })).getNotifications.content.flatMap(({ type, entity, parentEntity }: any) =>
        [entity.id, parentEntity?.id].includes(jobId) ? type : [],
      );
    const checklistOf = async (id: string) => (await ask(CHECKLIST, { farm, id })).job.safetyChecklist;
    return { ...jobs, act, noticesOf, checklistOf };
  };
  const [manager, crew, advisor] = ['manager', 'crew', 'advisor'].map(join);
  const spraying: JobInput = {
    jobType: 'SPRAYING',
    fields: [manager.field('Eplehagen øst')],
    assignedAccountId: crew.me,
  };
  return { store, manager, crew, advisor, spraying };
}

const photo = () => new File([PNG], 'batch.png', { type: 'image/png' });

test('a comment reaches the others who have to do with the job, and only its author changes it', async () => {
  const { manager, crew, advisor, spraying } = openTeam();
  const { id } = await manager.createJob(spraying);
  await expect(advisor.act('comment', { id, text: 'Hello' })).rejects.toThrow('not yours');
  await expect(crew.act('comment', { id, text: '  ' })).rejects.toThrow('words');
  await manager.act('comment', { id, text: 'From the lake, please' });
  const { id: part } = await crew.act('comment', { id, text: 'Done ' });
  expect(await manager.noticesOf(id)).toEqual(['JOB_NOTE_CREATED']);
  expect((await crew.noticesOf(id)).toSorted()).toEqual(['JOB_ASSIGNED', 'JOB_NOTE_CREATED']);

  await expect(manager.act('editComment', { id, part, text: 'No' })).rejects.toThrow('Somebody else');
  await expect(manager.act('deleteComment', { id, part })).rejects.toThrow('Somebody else');
  await crew.act('editComment', { id, part, text: 'Done, but for the last row' });
  expect((await manager.job(id)).notes).toEqual([
    { note: 'From the lake, please' },
    { note: 'Done, but for the last row' },
  ]);
  await crew.act('deleteComment', { id, part });
  expect((await manager.job(id)).notes).toHaveLength(1);
});

test('a job has one review, answered by the advisor who was asked', async () => {
  const { manager, crew, advisor, spraying } = openTeam();
  const { id } = await manager.createJob(spraying);
  await expect(manager.act('askForReview', { id, part: crew.me })).rejects.toThrow('Only advisors');
  const asked = await manager.act('askForReview', { id, part: advisor.me });
  expect(asked).toMatchObject({ status: 'PENDING', comment: null, reviewer: { id: advisor.me } });
  expect(await advisor.noticesOf(id)).toEqual(['JOB_REVIEW_REQUESTED']);

  await expect(manager.act('approve', { id })).rejects.toThrow('Somebody else');
  const declined = await advisor.act('reject', { id, text: 'Too early' });
  expect(declined).toEqual({ ...asked, status: 'CHANGES_REQUESTED', comment: 'Too early' });
  await advisor.act('reject', { id, text: 'Too early' }); // the answer was lost
  expect(await manager.noticesOf(id)).toEqual(['JOB_REVIEW_DECLINED']);
  expect(await manager.act('askForReview', { id, part: advisor.me })).toEqual(asked);
  expect(await advisor.act('approve', { id })).toMatchObject({ id: asked.id, status: 'APPROVED' });
});

test('an approval holds for the dose that the advisor saw', async () => {
  const { manager, advisor, spraying } = openTeam();
  const treatment = { originalTreatmentId: manager.treatment('Spray sulfur 80', 'apple'), amount: 3 };
  const treatments = [{ ...treatment, unit: 'KILOGRAM_PER_HECTARE' as const }];
  const fields = ['Eplehagen øst', 'Eplehagen vest'].map(manager.field);
  const { id } = await manager.createJob({ ...spraying, fields, treatments });
  await manager.act('askForReview', { id, part: advisor.me });
  await advisor.act('approve', { id });
  const statusOf = () => manager.stored(id)!.review!.status;
  await manager.updateJob(id, { assignedAccountId: manager.me, treatments, fields: fields.toReversed() });
  expect(statusOf()).toBe('APPROVED');
  await manager.updateJob(id, { treatments: [{ ...treatments[0], amount: 30 }] });
  expect(statusOf()).toBe('PENDING');
  expect(await advisor.noticesOf(id)).toEqual(['JOB_REVIEW_REQUESTED', 'JOB_REVIEW_REQUESTED']);
});

test('an approved recommendation is looked at again when the farm takes a machine with another rate of water', async () => {
  const { manager, advisor, spraying } = openTeam();
  const statusWith = async (name: string) => {
    const equipment = { equipmentId: manager.machine('Mist blower, orchard') };
    const { id } = await advisor.recommendJob({ ...spraying, assignedAccountId: null, equipment });
    await manager.act('askForReview', { id, part: advisor.me });
    await advisor.act('approve', { id });
    const { rate } = manager.store.get(EQUIPMENT, manager.machine(name))!;
    await manager.acceptJob(id, {
      assignedAccountId: manager.me,
      equipment: { equipmentId: manager.machine(name), rate },
    });
    return manager.stored(id)!.review!.status;
  };
  expect(await statusWith('Mist blower, orchard')).toBe('APPROVED');
  expect(await statusWith('Mist blower, berries')).toBe('PENDING');
});

test('records name whoever did and approved the work after he has deleted his account; what he had to do is free', async () => {
  const { store, manager, crew, advisor, spraying } = openTeam();
  const [done, begun, open] = await Promise.all([1, 2, 3].map(() => manager.createJob(spraying)));
  await manager.act('askForReview', { id: done.id, part: advisor.me });
  await advisor.act('approve', { id: done.id });
  await crew.finishJob(done.id);
  await crew.act('begin', { id: begun.id, part: crew.me });
  const stranger = openBackend('new', store);
  for (const { ask } of [crew, advisor, stranger]) await ask('mutation { deleteAccount }');

  const PEOPLE = `query ($farm: ID!, $id: ID!) { job(locationId: $farm, id: $id) {
    assignedAccount { firstName lastName email } review { reviewer { firstName lastName email } }
  } }`;
  const peopleOf = async ({ id }: { id: string }) => (await manager.ask(PEOPLE, { farm: manager.farm, id })).job;
  const piotr = { firstName: 'Piotr', lastName: 'Nowak', email: null };
  const kari = { firstName: 'Kari', lastName: 'Lunde', email: null };
  expect(await peopleOf(done)).toEqual({ assignedAccount: piotr, review: { reviewer: kari } });
  for (const job of [begun, open]) {
    expect(await peopleOf(job)).toEqual({ assignedAccount: null, review: null });
    await manager.finishJob(job.id);
  }
  expect(await peopleOf(begun)).toEqual({ assignedAccount: piotr, review: null });
  expect(manager.stored(open.id)!.assignedAccountId).toBe(manager.me);
  expect(findWorker(store, stranger.context.callerId)).toBeUndefined();
});

test('the driver of a spraying agrees to its rules', async () => {
  const { manager, crew, spraying } = openTeam();
  const { id } = await manager.createJob(spraying);
  const safetyChecklist = [{ name: 'PRODUCT_LABELS_READ', checked: true }];
  expect(await crew.act('agree', { id })).toEqual({ safetyChecklist });
  await manager.updateJob(id, { assignedAccountId: manager.me });
  expect(await manager.checklistOf(id)).toBeNull(); // he has agreed to nothing
  await manager.updateJob(id, { assignedAccountId: crew.me });
  expect(await manager.checklistOf(id)).toEqual(safetyChecklist);

  const { id: managers } = await manager.createJob({ ...spraying, assignedAccountId: manager.me });
  await expect(crew.act('agree', { id: managers })).rejects.toThrow('not yours');
});

test('crew and advisors mark places in drafts, and tick them off until the job is done', async () => {
  const { manager, crew, advisor, store } = openTeam();
  const fieldId = manager.field('Eplehagen øst');
  const point = { point: { x: 11.25, y: 60.11 }, completed: false, fieldId };
  const multiLocationJobType = { name: 'DEAD_PLANTS', jobPoints: [point] };
  const { id } = await manager.saveDraft({ jobType: 'MULTI_LOCATION', multiLocationJobType });
  const added = await crew.act('addPoint', { id, point: { ...point, fieldId: null } });
  expect(await crew.act('deletePoint', { id, part: added.id })).toBe(true);
  await expect(crew.act('addPoint', { id, point: { ...point, point: { x: 11, y: 999 } } })).rejects.toThrow(
    'no such place',
  );

  await manager.acceptJob(id, { assignedAccountId: crew.me });
  await expect(crew.act('addPoint', { id, point })).rejects.toThrow('not yours');
  const part = store.first(JOB_POINTS, { jobId: id })!.id;
  const image = await crew.act('photographPoint', { part, file: photo() });
  expect(image.path).toMatch(/^http/);
  const done = { ...point, completed: true };
  expect(await crew.act('editPoint', { id, part, point: done })).toEqual({
    id: part,
    completed: true,
    images: [{ id: image.id }],
  });
  await expect(advisor.act('editPoint', { id, part, point: done })).rejects.toThrow('not yours');
  await crew.finishJob(id);
  await expect(crew.act('editPoint', { id, part, point })).rejects.toThrow('not yours');
});

test('an advisor who ticks off a place leaves it on its field, which he may not see', async () => {
  const { manager, advisor, store } = openTeam();
  const fieldId = manager.field('Potetlandet');
  const place = { point: { x: 11.25, y: 60.11 }, completed: false };
  const multiLocationJobType = { name: 'DEAD_PLANTS', jobPoints: [{ ...place, fieldId }] };
  const { id } = await manager.saveDraft({ jobType: 'MULTI_LOCATION', multiLocationJobType });
  await manager.acceptJob(id, { assignedAccountId: advisor.me });
  const part = store.first(JOB_POINTS, { jobId: id })!.id;
  await advisor.act('editPoint', { id, part, point: { ...place, completed: true, fieldId: null } });
  expect(store.get(JOB_POINTS, part)).toMatchObject({ completed: true, fieldId });
  expect(manager.stored(id)!.fieldIds).toEqual([fieldId]);
});

test('a comment on a place changes nothing else of work that is done, though one field was sown anew and one sold', async () => {
  const { manager, store } = openTeam();
  const [sownAnew, sold] = ['Bekkeåkeren', 'Potetlandet'].map(manager.field);
  const jobPoints = [sownAnew, sold].map((fieldId, index) => ({
    point: { x: 11.25 + index / 100, y: 60.11 },
    completed: true,
    fieldId,
  }));
  const multiLocationJobType = { name: 'STONES', jobPoints };
  const { id } = await manager.saveDraft({ jobType: 'MULTI_LOCATION', multiLocationJobType });
  await manager.acceptJob(id, {});
  await manager.finishJob(id);
  const done = manager.stored(id);
  store.change(FIELDS, sownAnew, { name: 'Wheat', varieties: [] });
  store.remove(FIELDS, sold);
  const parts = store.find(JOB_POINTS, { jobId: id });
  for (const [index, place] of jobPoints.entries()) {
    const fieldId = place.fieldId === sold ? undefined : place.fieldId; // nobody can name the other one
    await manager.act('editPoint', { id, part: parts[index].id, point: { ...place, fieldId, comment: 'Large' } });
  }
  expect(store.find(JOB_POINTS, { jobId: id })).toEqual(parts.map((part) => ({ ...part, comment: 'Large' })));
  expect(manager.stored(id)).toEqual(done);
});

test('a photo of a batch number is deleted by who took it, or by the farm', async () => {
  const { manager, crew, spraying, store } = openTeam();
  const { id } = await manager.createJob(spraying);
  const [managers, his] = [
    await manager.act('photographProduct', { id, file: photo() }),
    await crew.act('photographProduct', { id, file: photo() }),
  ];
  await expect(crew.act('deletePhoto', { id, part: managers.id })).rejects.toThrow('Somebody else');
  expect(await crew.act('deletePhoto', { id, part: his.id })).toBe(true);
  expect(await crew.act('deletePhoto', { id, part: his.id })).toBe(true); // it is gone, which was the wish
  expect(store.get(JOBS, id)!.productImages).toHaveLength(1);
});

test('photos go with the place or the job that is deleted', async () => {
  const { manager, crew, spraying, store } = openTeam();
  const point = { point: { x: 11.25, y: 60.11 }, completed: false };
  const multiLocationJobType = { name: 'DEAD_PLANTS', jobPoints: [point, point] };
  const draft = await manager.saveDraft({ jobType: 'MULTI_LOCATION', multiLocationJobType });
  const job = await manager.createJob(spraying);
  const [first, second] = store.find(JOB_POINTS, { jobId: draft.id }).map(({ id }) => id);
  const ofFirst = await crew.act('photographPoint', { part: first, file: photo() });
  const ofSecond = await crew.act('photographPoint', { part: second, file: photo() });
  const ofJob = await crew.act('photographProduct', { id: job.id, file: photo() });
  const findLeft = () => [ofFirst, ofSecond, ofJob].filter(({ id }) => store.get(FILES, id));

  await manager.act('deletePoint', { id: draft.id, part: first });
  expect(findLeft()).toEqual([ofSecond, ofJob]);
  await manager.deleteJob(draft.id);
  await manager.deleteJob(job.id);
  expect(findLeft()).toEqual([]);
});

test('own job types: a deleted one still names its jobs, and a partner’s stays as it is', async () => {
  const { manager, advisor, store } = openTeam();
  const { id } = await manager.act('addType', { text: ' Stones ' });
  await expect(manager.act('addType', { text: ' ' })).rejects.toThrow('name');
  const job = await manager.createJob({ jobType: 'CUSTOM', customJobTypeId: id });
  await expect(advisor.act('editType', { id, text: 'Mine' })).rejects.toThrow('Somebody else');
  expect(await manager.act('editType', { id, text: 'Boulders' })).toEqual({ name: 'Boulders' });
  await manager.act('deleteType', { id });
  const named = '{ customJobType { name } }';
  const { farm } = manager;
  expect(
    await manager.ask(`query ($farm: ID!, $id: ID!) { job(locationId: $farm, id: $id) ${named} }`, {
      farm,
      id: job.id,
    }),
  ).toEqual({
    job: { customJobType: { name: 'Boulders' } },
  });
  // It was deleted while somebody was planning: nothing of what he entered is lost.
  expect(await manager.createJob({ jobType: 'CUSTOM', customJobTypeId: id })).toHaveProperty('id');
  const partners = store.find(CUSTOM_JOB_TYPES, { farmId: farm }).find(({ companyCustomJobId }) => companyCustomJobId)!;
  await expect(manager.act('deleteType', { id: partners.id })).rejects.toThrow('partner');
});
