import { expect, test } from 'vitest';
import { MEMBERS } from './access';
import { CAUSES } from './features/causes';
import { EQUIPMENT } from './features/equipment';
import { FARMS } from './features/farms';
import { canSeeField, FIELDS } from './features/fields/fields';
import { FILES } from './features/files';
import { TIMESHEETS } from './features/hours/records';
import { JOB_POINTS, JOBS } from './features/jobs/records';
import { ACCOUNTS, findAccountByEmail } from './features/people/accounts';
import { MAILS } from './outbox';
import type { Kind, Store } from './store/store';
import { openBackend } from './testing/openBackend';
import { openJobs } from './testing/openJobs';
import { PNG } from './testing/png';

const CREATE_FIELD = `mutation ($locationId: ID!, $input: FieldInput!) {
  createField(locationId: $locationId, input: $input) { id name comment numberOfPlants varieties { id name } }
}`;
const ring = [10, 10.01, 10.01, 10].map((x, index) => ({ x, y: index < 2 ? 60 : 60.01 }));

function open(person?: string, stored?: Store) {
  const backend = openBackend(person, stored);
  const [{ id: locationId }] = backend.store.find(FARMS, { country: 'NO' });
  const varieties = [{ name: 'Gala', categoryId: 'global-apple', percentage: 100 }];
  const field = { name: 'Elm', fieldType: 'ROWS', geometryInput: { polygon: [[...ring, ring[0]]] }, varieties };
  const create = async (change: object, recordTry: number, recordKey = 'a') =>
    (await backend.ask(CREATE_FIELD, { locationId, input: { ...field, ...change } }, { recordKey, recordTry }))
      .createField;
  const findNew = () => backend.store.find(FIELDS).filter(({ geometry }) => geometry[0][0].x === 10);
  return { ...backend, locationId, create, findNew };
}

test('the same key is the same record, as it is now', async () => {
  const { create, findNew, store } = open();
  const first = await create({}, 1);
  store.change(FIELDS, first.id, { comment: 'Wet' });
  expect(await create({}, 2)).toEqual({ ...first, comment: 'Wet' });
  await create({}, 3, 'b');
  expect(findNew()).toHaveLength(2);
});

test('a correction is written over it, and what others have changed stays', async () => {
  const { create, findNew, store } = open();
  const first = await create({ numberOfPlants: 10 }, 1);
  store.change(FIELDS, first.id, { comment: 'Wet', numberOfPlants: 12 });
  const corrected = await create({ name: 'Elms', numberOfPlants: 10 }, 3);
  expect(corrected).toEqual({ ...first, name: 'Elms', comment: 'Wet', numberOfPlants: 12 });
  expect(await create({ name: 'El' }, 2)).toEqual(corrected); // sent before, and late
  await expect(create({ name: 'Elms', varieties: [{ name: 'x', categoryId: 'none' }] }, 4)).rejects.toThrow();
  expect(findNew()).toMatchObject([{ name: 'Elms', varieties: first.varieties }]);
});

test('a field that was redrawn, and a job that was given away, can be changed on after a correction of that', async () => {
  const { create, ask, locationId } = open();
  const { id } = await create({}, 1);
  const draw = (width: number, extensions?: object) => {
    const polygon = [[...ring, ring[0]].map(({ x, y }) => ({ x: 10 + (x - 10) * width, y }))];
    const input = { name: 'Elm', fieldType: 'ROWS', geometryInput: { polygon } };
    return ask(
      'mutation ($farm: ID!, $id: ID!, $input: FieldUpdateInput!) { editField(locationId: $farm, id: $id, input: $input) { id } }',
      { farm: locationId, id, input },
      { ...extensions },
    );
  };
  await draw(2, { recordKey: 'redrawn', recordTry: 1 });
  await draw(1, { recordKey: 'redrawn', recordTry: 2 });
  await draw(3);
  const { me, createJob, updateJob, ask: askJobs, farm, field, stored } = openJobs('manager');
  const job = await createJob({ jobType: 'HARVEST', harvestCountingUnit: 'WEIGHT', fields: [field('Eplehagen øst')] });
  const change = (input: object, recordTry: number) =>
    askJobs(
      'mutation ($farm: ID!, $id: ID!, $input: JobUpdateInput!) { updateJob(locationId: $farm, jobId: $id, input: $input) { id } }',
      { farm, id: job.id, input },
      { recordKey: 'given', recordTry },
    );
  await change({ assignedAccountId: me }, 1);
  await change({ dueDate: '2026-06-01' }, 2);
  await updateJob(job.id, { assignedAccountId: me });
  expect(stored(job.id)).toMatchObject({ assignedAccountId: me, dueDate: '2026-06-01' });
});

test('a deleted record is made anew, but not by a try from before', async () => {
  const { create, findNew, store } = open();
  const { id } = await create({}, 2);
  store.remove(FIELDS, id);
  await create({}, 1);
  expect(findNew()).toEqual([]);
  expect((await create({}, 3)).id).not.toBe(id);
  expect(findNew()).toHaveLength(1);
});

test('a key means nothing in other hands, and gives nobody a right', async () => {
  const { create, findNew, store, context, locationId } = open();
  const first = await create({}, 1);
  expect((await open('manager', store).create({}, 2)).id).not.toBe(first.id);
  expect(findNew()).toHaveLength(2);
  const [{ id }] = store.find(MEMBERS, { farmId: locationId, accountId: context.callerId });
  store.change(MEMBERS, id, { role: 'DRIVER' });
  await expect(create({}, 3)).rejects.toThrow('does not allow this');
});

test('whoever has left a farm reads nothing of it with the key of an old change', async () => {
  const { store, ask, locationId } = open('manager');
  const change = (recordTry: number) =>
    ask(
      'mutation ($id: ID!) { updateLocation(id: $id, input: { city: "Ski" }) { city vatNumber } }',
      { id: locationId },
      { recordKey: 'farm', recordTry },
    );
  await change(1);
  store.change(FARMS, locationId, { vatNumber: 'NO 1' });
  expect((await change(2)).updateLocation).toEqual({ city: 'Ski', vatNumber: 'NO 1' });
  const { id: accountId } = findAccountByEmail(store, 'manager@tillora.example')!;
  store.remove(MEMBERS, store.first(MEMBERS, { farmId: locationId, accountId })!.id);
  await expect(change(3)).rejects.toThrow('not a member');
});

test('an advisor reads nothing with the key of an old change in a field that he may no longer see', async () => {
  const { store, ask, locationId, context } = open('advisor');
  const { id, name, fieldType, geometry } = store
    .find(FIELDS, { farmId: locationId })
    .find(canSeeField(context, locationId))!;
  const edit = (recordTry: number) =>
    ask(
      'mutation ($farm: ID!, $id: ID!, $input: FieldUpdateInput!) { editField(locationId: $farm, id: $id, input: $input) { comment } }',
      { farm: locationId, id, input: { name, fieldType, geometryInput: { polygon: geometry } } },
      { recordKey: 'field', recordTry },
    );
  await edit(1);
  for (const member of store.find(MEMBERS, { accountId: context.callerId }))
    store.change(MEMBERS, member.id, { categoryIds: [] });
  await expect(edit(2)).rejects.toThrow('no such field');
});

test('a key is no way round: what the farm has accepted keeps its dose, and what is done stays done', async () => {
  const manager = openJobs('manager');
  const [advisor, crew] = ['advisor', 'crew'].map((person) => openJobs(person, manager.store));
  const { farm, stored } = manager;
  const originalTreatmentId = manager.treatment('Spray sulfur 80', 'apple');
  const spraying = (amount: number) => ({
    jobType: 'SPRAYING' as const,
    fields: [manager.field('Eplehagen øst')],
    treatments: [{ originalTreatmentId, amount, unit: 'KILOGRAM_PER_HECTARE' as const }],
  });
  const RECOMMEND =
    'mutation ($farm: ID!, $input: JobInput!) { recommendJob(locationId: $farm, input: $input) { id } }';
  const recommend = async (amount: number, recordTry: number): Promise<string> =>
    (await advisor.ask(RECOMMEND, { farm, input: spraying(amount) }, { recordKey: 'a', recordTry })).recommendJob.id;
  const id = await recommend(3, 1);
  expect(await recommend(4, 2)).toBe(id);
  await manager.acceptJob(id, { assignedAccountId: crew.me });
  await expect(recommend(40, 3)).rejects.toThrow('not yours');
  expect(await recommend(4, 4)).toBe(id);
  expect(stored(id)!.treatments).toMatchObject([{ amount: 4 }]);

  // Somebody else has it by now: a corrected change of his is none of his job.
  const CHANGE = `mutation ($farm: ID!, $id: ID!, $day: Date!) {
    updateJob(locationId: $farm, jobId: $id, input: { dueDate: $day }) { id }
  }`;
  const moveTo = (day: string, recordTry: number) =>
    crew.ask(CHANGE, { farm, id, day }, { recordKey: 'day', recordTry });
  await moveTo('2026-06-01', 1);
  await manager.updateJob(id, { assignedAccountId: manager.me });
  await expect(moveTo('2026-06-02', 2)).rejects.toThrow('not yours');
  await manager.updateJob(id, { assignedAccountId: crew.me });

  // What another advisor has approved is what he saw, whichever way it changes.
  const CREATE = 'mutation ($farm: ID!, $data: JobInput!) { createJob(locationId: $farm, data: $data) { id } }';
  const create = async (amount: number, recordTry: number): Promise<string> =>
    (await manager.ask(CREATE, { farm, data: spraying(amount) }, { recordKey: 'c', recordTry })).createJob.id;
  const approved = await create(3, 1);
  const review = { id: '0', reviewerId: advisor.me, requestedById: manager.me, status: 'APPROVED' as const };
  manager.store.change(JOBS, approved, { review });
  await manager.updateJob(approved, { dueDate: '2026-05-05' });
  expect(stored(approved)!.review!.status).toBe('APPROVED');
  expect(await create(30, 2)).toBe(approved);
  expect(stored(approved)!.review!.status).toBe('PENDING');

  const FINISH = 'mutation ($farm: ID!, $id: ID!) { finishRunWithoutRefill(locationId: $farm, jobId: $id) { id } }';
  const { id: next } = await manager.createJob({ ...spraying(3), assignedAccountId: crew.me });
  for (const job of [id, next]) await crew.ask(FINISH, { farm, id: job }, { recordKey: 'b', recordTry: 1 });
  expect([id, next].map((job) => stored(job)!.jobStatus)).toEqual(['COMPLETED', 'COMPLETED']);
});

test('a plan that others have carried out is corrected no more, but work that one has registered himself is', async () => {
  const manager = openJobs('manager');
  const crew = openJobs('crew', manager.store);
  const originalTreatmentId = manager.treatment('Spray sulfur 80', 'apple');
  const CREATE = 'mutation ($farm: ID!, $data: JobInput!) { createJob(locationId: $farm, data: $data) { id } }';
  const plan = async (amount: number, recordTry: number, recordKey: string): Promise<string> => {
    const data = {
      jobType: 'SPRAYING',
      fields: [manager.field('Eplehagen øst')],
      treatments: [{ originalTreatmentId, amount, unit: 'KILOGRAM_PER_HECTARE' }],
      causeIds: [manager.store.first(CAUSES, { farmId: manager.farm })!.id],
    };
    return (await manager.ask(CREATE, { farm: manager.farm, data }, { recordKey, recordTry })).createJob.id;
  };
  const id = await plan(4, 1, 'a');
  await crew.finishJob(id);
  const record = manager.stored(id);
  await expect(plan(2.5, 2, 'a')).rejects.toMatchObject({ extensions: { status: 'JOB_IS_COMPLETED' } });
  expect(manager.stored(id)).toEqual(record);

  const own = await plan(4, 3, 'b');
  await manager.finishJob(own);
  expect(await plan(2.5, 4, 'b')).toBe(own);
  expect(manager.stored(own)).toMatchObject({ jobStatus: 'COMPLETED', treatments: [{ amount: 2.5 }] });

  const [causeId] = record!.causeIds!;
  const { name } = manager.store.get(CAUSES, causeId)!;
  manager.store.change(CAUSES, causeId, { name: 'Another one' });
  expect(await manager.job(id)).toMatchObject({ jobCauses: [{ name }] });
});

test('a machine that the farm has changed since is not what it was made as once more', async () => {
  const { ask, store, locationId } = open('crew');
  const CREATE = `mutation ($locationId: ID!, $input: EquipmentInput!) {
    createEquipment(locationId: $locationId, input: $input) { id }
  }`;
  const create = async (name: string, recordTry: number): Promise<string> => {
    const input = { name, equipmentType: 'OTHER' };
    return (await ask(CREATE, { locationId, input }, { recordKey: 'a', recordTry })).createEquipment.id;
  };
  const id = await create('Mowr', 1);
  expect(await create('Mower', 2)).toBe(id);
  store.change(EQUIPMENT, id, { registrationNumber: '77' });
  await expect(create('Mowing machine', 3)).rejects.toMatchObject({ extensions: { status: 'RECORD_HAS_CHANGED' } });
  expect(store.get(EQUIPMENT, id)).toMatchObject({ name: 'Mower', registrationNumber: '77' });
});

test('an invitation that is corrected makes one member, and one mail', async () => {
  const { ask, store, locationId } = open();
  const INVITE = `mutation ($locationId: ID!, $input: AccountInput!) {
    inviteDriver(locationId: $locationId, input: $input) { id firstName }
  }`;
  const count = () => [ACCOUNTS, MEMBERS, MAILS].map((kind: Kind<object>) => store.find(kind).length);
  const before = count();
  const invite = (firstName: string, recordTry: number) =>
    ask(INVITE, { locationId, input: { email: 'kai@tillora.example', firstName } }, { recordKey: 'a', recordTry });
  const first = await invite('Kay', 1);
  expect(await invite('Kai', 2)).toEqual({ inviteDriver: { ...first.inviteDriver, firstName: 'Kai' } });
  expect(count()).toEqual(before.map((earlier) => earlier + 1));
});

test('an invitation that is corrected to another address gives him nothing that other farms have given to the first', async () => {
  const { ask, store, locationId } = open();
  const INVITE = `mutation ($locationId: ID!, $input: AccountInput!) {
    inviteManager(locationId: $locationId, input: $input) { id }
  }`;
  const invite = async (farmId: string, email: string, extensions?: Record<string, unknown>): Promise<string> =>
    (await ask(INVITE, { locationId: farmId, input: { email } }, extensions)).inviteManager.id;
  const another = store.find(FARMS).find(({ id }) => id !== locationId)!;
  const id = await invite(another.id, 'maria@tillora.example', { recordKey: 'a', recordTry: 1 });
  expect(await invite(locationId, 'maria@tillora.example')).toBe(id);
  const other = await invite(another.id, 'mario@tillora.example', { recordKey: 'a', recordTry: 2 });
  expect(store.find(MEMBERS, { accountId: id })).toMatchObject([{ farmId: locationId }]);
  expect(store.find(MEMBERS, { accountId: other })).toMatchObject([{ farmId: another.id }]);
  expect(store.get(ACCOUNTS, id)).toMatchObject({ email: 'maria@tillora.example' });
});

test("a correction leaves out nothing that others have gone on with: his hours would be nobody's", async () => {
  const { ask, store, context, locationId } = open();
  const CREATE = `mutation ($locationId: ID!, $input: TeamInput!) {
    createTeam(locationId: $locationId, input: $input) { teamMembers { id } }
  }`;
  const create = async (names: string[], recordTry: number): Promise<{ id: string }[]> => {
    const teamMemberInput = names.map((fullName) => ({ fullName }));
    const input = { teamLeadId: context.callerId, name: 'Pickers', teamMemberInput };
    return (await ask(CREATE, { locationId, input }, { recordKey: 'a', recordTry })).createTeam.teamMembers;
  };
  const [ann] = await create(['Ann', 'Bob', 'Cid'], 1);
  const [, bob] = await create(['Ann', 'Bob'], 2);
  store.add(TIMESHEETS, { farmId: locationId, teamMemberId: bob.id } as never);
  await expect(create(['Ann'], 3)).rejects.toMatchObject({ extensions: { status: 'RECORD_HAS_CHANGED' } });
  expect(await create(['Anna', 'Bob'], 4)).toEqual([ann, bob]);
});

test('whoever corrects a long list keeps nobody waiting, and may leave out records whose ids look like another number', async () => {
  const { ask, store, context, locationId } = open();
  const CREATE = `mutation ($locationId: ID!, $input: TeamInput!) {
    createTeam(locationId: $locationId, input: $input) { teamMembers { id } }
  }`;
  const create = async (count: number, recordTry: number): Promise<{ id: string }[]> => {
    const teamMemberInput = Array.from({ length: count }, (_, at) => ({ fullName: `Picker ${at} of ${recordTry}` }));
    const input = { teamLeadId: context.callerId, name: 'Pickers', teamMemberInput };
    return (await ask(CREATE, { locationId, input }, { recordKey: 'a', recordTry })).createTeam.teamMembers;
  };
  const begun = performance.now();
  const members = await create(2000, 1);
  store.change(FARMS, locationId, { zip: members[7].id });
  const start = performance.now();
  expect(await create(1, 2)).toEqual([members[0]]);
  expect(performance.now() - start).toBeLessThan(20 * (start - begun)); // it took eighty times as long
});

test('a photo sent again is the same photo, and another one takes its place', async () => {
  const { ask, store, context } = open();
  const UPLOAD = 'mutation ($file: Upload!) { uploadProfileImage(file: $file) { profileImage { id } } }';
  const upload = (content: string, recordTry: number) =>
    ask(UPLOAD, { file: new File([PNG, content], 'me.png', { type: 'image/png' }) }, { recordKey: 'a', recordTry });
  const before = store.find(FILES).length;
  const first = await upload('a face', 1);
  expect(await upload('a face', 2)).toEqual(first);
  expect(await upload('another face', 3)).toEqual(first);
  expect(store.find(FILES)).toHaveLength(before + 1);
  const { profileImageId } = store.get(ACCOUNTS, context.callerId)!;
  expect(String(store.readContent(profileImageId!))).toContain('another face');
});

test('a change made from an older record is refused, but neither its own repeat nor one beside the changes of others', async () => {
  const { ask, store, locationId } = open();
  const [{ id, name }, other] = store.find(EQUIPMENT, { farmId: locationId });
  const UPDATE = `mutation ($locationId: ID!, $id: ID!, $input: EquipmentInput!) {
    updateEquipment(locationId: $locationId, id: $id, input: $input) { name }
  }`;
  const rename = (newName: string, extensions?: object) =>
    ask(UPDATE, { locationId, id, input: { name: newName } }, { ...extensions });
  const madeFrom = { [id]: store.lastWrite() };
  store.change(EQUIPMENT, other.id, { name: 'Another' });
  store.change(EQUIPMENT, id, { name }); // says what was there already
  for (const recordTry of [1, 2]) await rename('A', { madeFrom, recordKey: 'a', recordTry });
  const refused = { extensions: { status: 'RECORD_HAS_CHANGED' } };
  await expect(rename('B', { madeFrom })).rejects.toMatchObject(refused);
  await expect(rename('B', { madeFrom, recordKey: 'b', recordTry: 3 })).rejects.toMatchObject(refused);
  expect(store.get(EQUIPMENT, id)!.name).toBe('A');
  await rename('C'); // an app from before knows of no numbers
  const latest = { [id]: store.lastWrite() };
  await rename('D', { madeFrom: latest });
  store.remove(EQUIPMENT, id);
  await expect(rename('E', { madeFrom: latest })).rejects.toMatchObject(refused);
});

test('nor does a change write over what others have made of further records', async () => {
  const { farm, ask, store, createJob, field } = openJobs();
  const place = (x: number) => ({ point: { x, y: 60 }, completed: false, fieldId: field('Eplehagen øst') });
  const points = { name: 'Dead trees', jobPoints: [place(11), place(12)] };
  const { id } = await createJob({ jobType: 'MULTI_LOCATION', fields: [], multiLocationJobType: points });
  const madeFrom = { [id]: store.lastWrite() };
  const REPLACE = `mutation ($farm: ID!, $id: ID!, $points: MultiLocationJobTypeInput!) {
    updateJob(locationId: $farm, jobId: $id, input: { multiLocationJobType: $points }) { id }
  }`;
  const replace = () => ask(REPLACE, { farm, id, points }, { madeFrom });
  await replace(); // removes both points, and adds others
  madeFrom[id] = store.lastWrite();
  const [{ id: done }] = store.find(JOB_POINTS, { jobId: id });
  store.change(JOB_POINTS, done, { completed: true });
  await expect(replace()).rejects.toMatchObject({ extensions: { status: 'RECORD_HAS_CHANGED' } });
  expect(store.get(JOB_POINTS, done)).toMatchObject({ completed: true });
});
