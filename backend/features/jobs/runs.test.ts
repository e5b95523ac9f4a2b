import { expect, test } from 'vitest';
import { MEMBERS } from '../../access';
import { addDays, dayAt, toMoment } from '../../days';
import type { JobInput, ProductUnitEnum } from '../../schema/types';
import { openJobs } from '../../testing/openJobs';
import { categoryId } from '../fields/categories';
import { FIELDS, type VarietyRecord } from '../fields/fields';
import { JOB_RUNS, JOBS } from './records';
import { PRODUCTS, TREATMENTS } from '../products/records';
import { STOCK_MOVEMENTS } from '../stock/records';
import { receiveTrack } from './tracks';

const CREATE = `mutation ($farm: ID!, $id: ID!, $driver: ID!) {
  run: createRunWithoutRefill(locationId: $farm, jobId: $id, driverId: $driver) { id status startDate }
}`;
const CHANGE = `mutation ($farm: ID!, $run: ID!, $status: RunStatus!) {
  run: updateRun(locationId: $farm, runId: $run, runStatus: $status) { id status }
}`;
const FINISH = 'mutation ($farm: ID!, $id: ID!) { run: finishRunWithoutRefill(locationId: $farm, jobId: $id) { id } }';
const AGREE = `mutation ($farm: ID!, $id: ID!) {
  run: updateJobSafetyChecklist(locationId: $farm, jobId: $id, input: []) { id }
}`;
const CURRENT =
  'query ($farm: ID!, $id: ID!) { run: runIncompleteForDriver(locationId: $farm, jobId: $id) { id status } }';
const HISTORY =
  'query ($farm: ID!, $id: ID!) { job(locationId: $farm, id: $id) { runStatusHistory { runId status } weather { temp } } }';
const NOTICES = `query ($farm: ID!) {
  getNotifications(locationId: $farm, pageInput: {}) { content { type entity { ... on Job { id } } } }
}`;
const EDIT_VARIETIES = `mutation ($farm: ID!, $id: ID!, $inputs: [FieldVarietyInput!]!) {
  updateFieldVarieties(locationId: $farm, fieldId: $id, inputs: $inputs) { id }
}`;

function openRuns(person: string, store?: Parameters<typeof openJobs>[1]) {
  const jobs = openJobs(person, store);
  const { ask, farm, me } = jobs;
  return {
    ...jobs,
    start: async (id: string, driver = me) => (await ask(CREATE, { farm, id, driver })).run,
    change: async (run: string, status: string) => (await ask(CHANGE, { farm, run, status })).run,
    current: async (id: string) => (await ask(CURRENT, { farm, id })).run,
    history: async (id: string) => (await ask(HISTORY, { farm, id })).job,
  };
}

/** A spraying of the orchard in the east, for the crew, planned three weeks ago. */
function planSpraying() {
  const manager = openRuns('manager');
  const crew = openRuns('crew', manager.store);
  const { store } = manager;
  const age: object = { createdAt: toMoment(Date.now() - 21 * DAY) };
  for (const { id } of store.find(MEMBERS)) store.change(MEMBERS, id, age);
  const plan = async (details?: Partial<JobInput>) => {
    const job = await manager.createJob({
      jobType: 'SPRAYING',
      fields: [manager.field('Eplehagen øst')],
      assignedAccountId: crew.me,
      ...details,
    });
    store.change(JOBS, job.id, age);
    return job;
  };
  return { manager, crew, store, plan };
}

const today = dayAt('Europe/Oslo');
const MINUTE = 60_000;
const DAY = 86_400_000;

test('what was pressed in a dead spot counts from the press on, and in its order', async () => {
  const { crew, store, plan } = planSpraying();
  const { id } = await plan();
  const send = async (source: string, variables: object, minutesAgo: number) =>
    (await crew.ask(source, { farm: crew.farm, ...variables }, { agoMs: minutesAgo * 60_000 })).run;
  const { id: run } = await send(CREATE, { id, driver: crew.me }, 30);
  await send(CHANGE, { run, status: 'RUNNING' }, 30);
  await send(CHANGE, { run, status: 'PAUSED' }, 10);
  await send(CHANGE, { run, status: 'RUNNING' }, 600); // no clock runs backwards
  const ago = (moment: string) => Math.round((Date.now() - Date.parse(`${moment}Z`)) / 60_000);
  expect(ago(store.get(JOBS, id)!.startDate!)).toBe(30);
  expect(store.get(JOB_RUNS, run)!.history.map(({ timestamp }) => ago(timestamp))).toEqual([30, 10, 10]);
  await send(FINISH, { id }, 600);
  expect(ago(store.get(JOBS, id)!.completedDate!)).toBe(10);
});

test.each([
  ['its moment, whatever the clock says since', { doneAt: -30 * MINUTE, agoMs: -150 * MINUTE }, 30],
  ['its age, where its moment would be still to come', { doneAt: 180 * MINUTE, agoMs: 20 * MINUTE }, 20],
  ['its age, where its moment lies years back', { doneAt: -9000 * DAY, agoMs: 20 * MINUTE }, 20],
  ['its arrival, where neither can be', { doneAt: 180 * MINUTE, agoMs: 9000 * DAY }, 0],
])('of a press counts %s', async (_, { doneAt, agoMs }, minutesAgo) => {
  const { crew, store, plan } = planSpraying();
  const { id } = await plan();
  const { run } = await crew.ask(
    CREATE,
    { farm: crew.farm, id, driver: crew.me },
    { doneAt: Date.now() + doneAt, agoMs },
  );
  const age = Date.now() - Date.parse(`${store.get(JOB_RUNS, run.id)!.startDate}Z`);
  expect(Math.round(age / MINUTE)).toBe(minutesAgo);
});

test('work begins with whoever has begun first, though he is heard of last, and never after its end', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan({ assignedAccountId: undefined });
  await manager.change((await manager.start(id)).id, 'RUNNING');
  const late = { agoMs: 60 * MINUTE };
  const { run } = await crew.ask(CREATE, { farm: crew.farm, id, driver: crew.me }, late);
  await crew.ask(CHANGE, { farm: crew.farm, run: run.id, status: 'RUNNING' }, late);
  const age = Date.now() - Date.parse(`${store.get(JOBS, id)!.startDate}Z`);
  expect(Math.round(age / MINUTE)).toBe(60);

  const { id: planned } = await plan({ startDate: toMoment(Date.now() + 60 * MINUTE) });
  await crew.finishJob(planned);
  const { startDate, completedDate } = store.get(JOBS, planned)!;
  expect(startDate).toBe(completedDate);
});

test('work without a signal joins the record of a job that the office has completed without knowing of it', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  await manager.finishJob(id);
  const ago = (moment: string) => Math.round((Date.now() - Date.parse(`${moment}Z`)) / 60_000);
  store.change(JOBS, id, {
    startDate: toMoment(Date.now() - 40 * 60_000),
    completedDate: toMoment(Date.now() - 40 * 60_000),
  });
  const send = async (source: string, variables: object, minutesAgo: number) =>
    (await crew.ask(source, { farm: crew.farm, ...variables }, { agoMs: minutesAgo * 60_000 })).run;
  const { id: run } = await send(CREATE, { id, driver: crew.me }, 60);
  expect(await send(CHANGE, { run, status: 'RUNNING' }, 60)).toMatchObject({ status: 'COMPLETED' });
  await send(CHANGE, { run, status: 'PAUSED' }, 30);
  const { jobStatus, startDate, completedDate } = store.get(JOBS, id)!;
  expect([jobStatus, ago(startDate!), ago(completedDate!)]).toEqual(['COMPLETED', 60, 30]);
  const history = store.get(JOB_RUNS, run)!.history.map(({ status, timestamp }) => [status, ago(timestamp)]);
  expect(history).toEqual([
    ['RUNNING', 60],
    ['PAUSED', 30],
    ['COMPLETED', 30],
  ]);
  expect(await send(CREATE, { id, driver: crew.me }, 20)).toMatchObject({ id: run }); // his phone has read that it is over
  await send(CHANGE, { run, status: 'RUNNING' }, 20);
  expect(ago(store.get(JOBS, id)!.completedDate!)).toBe(20); // his phone may die before he pauses again
});

test('who is at work without a signal while his job is ticked off as done yesterday has worked until then', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  const { farm } = crew;
  const { id: run } = await manager.start(id, crew.me);
  await manager.ask(FINISH, { farm, id }, { doneAt: Date.now() - DAY });
  expect(store.get(JOBS, id)!.completedDate).toMatch(addDays(toMoment().slice(0, 10), -1));
  await crew.ask(CHANGE, { farm, run, status: 'RUNNING' }, { agoMs: 60 * MINUTE });
  const [from, to] = store.get(JOB_RUNS, run)!.history.map(({ timestamp }) => Date.parse(timestamp));
  expect((to - from) / MINUTE).toBeCloseTo(60, 0);
});

test('who pauses just before his signal is back is not told that his run is in no record, and moves no end that is right', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  const { id: run } = await crew.start(id);
  await crew.change(run, 'RUNNING');
  await manager.finishJob(id);
  const { completedDate } = store.get(JOBS, id)!;
  expect(await crew.start(id)).toMatchObject({ id: run }); // his phone has read that it is over
  expect(await crew.change(run, 'PAUSED')).toMatchObject({ status: 'COMPLETED' });
  expect(store.get(JOBS, id)).toMatchObject({ completedDate });
  const { id: others } = await plan();
  await manager.finishJob(others);
  await expect(crew.start(others)).rejects.toThrow('Somebody else was faster');
});

test('a tablet that lay in the tractor for twelve days moves no day in the record', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  const run = await crew.start(id);
  await crew.change(run.id, 'RUNNING');
  await manager.finishJob(id);
  const completedDate = toMoment(Date.now() - 12 * 86_400_000);
  store.change(JOBS, id, { startDate: completedDate, completedDate });
  store.change(JOB_RUNS, run.id, { history: [{ timestamp: completedDate, status: 'COMPLETED' }] });
  const variables = { farm: crew.farm, run: run.id, status: 'PAUSED' };
  await crew.ask(CHANGE, variables, { agoMs: 12 * 86_400_000 + 60_000 });
  expect(store.get(JOBS, id)).toMatchObject({ completedDate });
});

test('who has done a job without a signal has it, though the office has given it to others meanwhile', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const farmer = openRuns('farmer', store);
  const send = async (source: string, variables: object, minutesAgo: number) =>
    (await crew.ask(source, { farm: crew.farm, ...variables }, { agoMs: minutesAgo * MINUTE })).run;
  const { id } = await plan();
  for (const assignedAccountId of [manager.me, farmer.me]) await manager.updateJob(id, { assignedAccountId });
  await send(AGREE, { id }, 60);
  const { id: run } = await send(CREATE, { id, driver: crew.me }, 60);
  await send(CHANGE, { run, status: 'RUNNING' }, 60);
  await send(FINISH, { id }, 30);
  const his = { assignedAccountId: crew.me, safetyCheckedById: crew.me };
  expect(store.get(JOBS, id)).toMatchObject({ jobStatus: 'COMPLETED', ...his });

  const { id: begun } = await plan();
  await manager.updateJob(begun, { assignedAccountId: manager.me });
  await manager.change((await manager.start(begun)).id, 'RUNNING');
  await expect(send(AGREE, { id: begun }, 60)).rejects.toThrow('not yours');
  await expect(send(CREATE, { id: begun, driver: crew.me }, 60)).rejects.toThrow('Somebody else');
  await manager.finishJob(begun);
  await send(CREATE, { id: begun, driver: crew.me }, 60); // the record tells of all work
  expect(store.get(JOBS, begun)).toMatchObject({ jobStatus: 'COMPLETED', assignedAccountId: manager.me });
});

test('the record names who has done the work, not who was given it meanwhile and has never begun', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const finish = async (isTakenOver: boolean) => {
    const { id } = await plan();
    const { run } = await crew.ask(CREATE, { farm: crew.farm, id, driver: crew.me }, { agoMs: 30 * MINUTE });
    await crew.change(run.id, 'RUNNING');
    await manager.updateJob(id, { assignedAccountId: manager.me });
    if (isTakenOver) await manager.start(id);
    await manager.finishJob(id);
    return store.get(JOBS, id)!.assignedAccountId;
  };
  expect([await finish(false), await finish(true)]).toEqual([crew.me, manager.me]);
});

test.each([
  ['had it then', ['crew'], 50, true],
  ['had it before the one who had it before', ['crew', 'manager'], 50, true],
  ['was free to take it then', [null], 50, true],
  ['had it no longer', ['crew', 'manager'], 30, false],
  ['was free to take it then: but the job was not there yet', [null], 22 * 24 * 60, false],
  ['never had it', ['manager'], 50, false],
  ['is not known to have had it: earlier versions have kept nobody', undefined, 50, false],
])('a job that is given to another one by now, and the late start of somebody who %s', async (...facts) => {
  const [, before, minutesAgo, isTaken] = facts;
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan({ assignedAccountId: manager.me });
  const people = { crew: crew.me, manager: manager.me };
  const formerAssignees = before?.map((who, index) => ({
    accountId: who && people[who as keyof typeof people],
    until: toMoment(Date.now() - (40 - index * 20) * MINUTE),
  }));
  store.change(JOBS, id, { formerAssignees });
  const start = crew.ask(CREATE, { farm: crew.farm, id, driver: crew.me }, { agoMs: minutesAgo * MINUTE });
  if (isTaken) await start;
  else await expect(start).rejects.toThrow('Somebody else');
  expect(store.get(JOBS, id)!.assignedAccountId).toBe(isTaken ? crew.me : manager.me);
});

test('what comes late moves no record of another month', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  const run = await crew.start(id);
  await crew.change(run.id, 'RUNNING');
  await manager.finishJob(id);
  const completedDate = toMoment(Date.now() - 60 * 86_400_000);
  const record = store.change(JOBS, id, { startDate: completedDate, completedDate });
  const history = [{ timestamp: completedDate, status: 'COMPLETED' as const }];
  store.change(JOB_RUNS, run.id, { history });

  const late = (source: string, variables: object) =>
    crew.ask(source, { farm: crew.farm, ...variables }, { agoMs: 120_000 });
  await expect(late(CREATE, { id, driver: crew.me })).rejects.toThrow('faster');
  await expect(late(CHANGE, { run: run.id, status: 'PAUSED' })).rejects.toThrow('faster'); // he hears that it is in no record
  const point = { logDate: Date.now(), position: { x: 11, y: 60 }, speed: 2, heading: null };
  expect(receiveTrack(crew.context, crew.farm, run.id, [point])).toBe(204);
  expect([store.get(JOBS, id), store.get(JOB_RUNS, run.id)!.history]).toEqual([record, history]);
});

test('a run is started, paused, resumed and finished, each once, however often it is asked for', async () => {
  const { crew, plan } = planSpraying();
  const { id } = await plan({ startDate: '2026-01-01T06:00:00Z' });
  expect(await crew.current(id)).toBeNull();
  const run = await crew.start(id);
  expect(await crew.start(id)).toEqual(run);
  expect(run).toMatchObject({ status: 'NEW', startDate: expect.any(String) });

  await crew.change(run.id, 'RUNNING');
  await crew.change(run.id, 'RUNNING');
  const { startDate, jobStatus } = crew.stored(id)!;
  expect([jobStatus, startDate! >= run.startDate]).toEqual(['IN_PROGRESS', true]);
  await crew.change(run.id, 'PAUSED');
  expect(crew.stored(id)!.jobStatus).toBe('IN_PROGRESS'); // a paused job stays in the lists
  await crew.change(run.id, 'RUNNING');

  const done = await crew.finishJob(id);
  expect(done).toMatchObject({ jobStatus: 'COMPLETED', startDate });
  expect(await crew.finishJob(id)).toEqual(done);
  expect(await crew.change(run.id, 'PAUSED')).toMatchObject({ status: 'COMPLETED' }); // it was sent before the end
  expect(await crew.current(id)).toBeNull();
  const { runStatusHistory, weather } = await crew.history(id);
  expect(runStatusHistory.map(({ status }: { status: string }) => status)).toEqual([
    'RUNNING',
    'PAUSED',
    'RUNNING',
    'COMPLETED',
  ]);
  expect(weather.temp).toBeGreaterThan(230);
  await expect(crew.start(id)).rejects.toThrow('faster');

  const correctTo = async (day: string) => {
    await crew.editCompletedDate(id, `${day}T12:00:00`);
    return (await crew.history(id)).weather.temp;
  };
  expect(await correctTo('2026-07-15')).toBeGreaterThan(await correctTo('2026-01-15'));
});

test('who carries out which job', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const advisor = openRuns('advisor', store);
  const { id } = await plan();
  const { id: managers } = await plan({ assignedAccountId: manager.me });
  await expect(crew.start(managers)).rejects.toThrow('Somebody else');
  const run = await crew.start(managers, manager.me); // he ticks it off for him
  await expect(crew.change(run.id, 'RUNNING')).rejects.toThrow('not your run');
  await expect(advisor.start(id)).rejects.toThrow('own jobs');
  await expect(advisor.finishJob(id)).rejects.toThrow('own jobs');
  const draft = await advisor.recommendJob({ jobType: 'SPRAYING', fields: [crew.field('Eplehagen øst')] });
  await expect(crew.finishJob(draft.id)).rejects.toThrow('not open');
  expect(await manager.finishJob(id)).toMatchObject({ jobStatus: 'COMPLETED' }); // a job without any run
});

test('a watering that was declined is nobody’s, and of the manager who completes it because it was given all the same', async () => {
  const advisor = openRuns('advisor');
  const [crew, manager] = [openRuns('crew', advisor.store), openRuns('manager', advisor.store)];
  const { id } = await advisor.createJob({ jobType: 'IRRIGATE_FERTIGATE', assignedAccountId: advisor.me });
  await crew.declineJob(id);
  expect(advisor.stored(id)!.assignedAccountId).toBeNull();
  await expect(advisor.finishJob(id)).rejects.toThrow('own jobs');
  await expect(crew.finishJob(id)).rejects.toThrow('cancelled');
  expect(await manager.finishJob(id)).toMatchObject({
    jobStatus: 'COMPLETED',
    assignedAccount: { assignedAccountId: manager.me },
  });
});

test('a field stays closed as long as the strictest product says, and opens when that was a mistake', async () => {
  const { manager, store, plan } = planSpraying();
  const fieldId = manager.field('Eplehagen øst');
  for (const { id } of store.find(JOBS)) store.remove(JOBS, id); // what was sprayed in June keeps it closed in July
  const spray = async (name: string, reEntryInterval: number, withholdingPeriod: number) => {
    const owner = { farmId: manager.farm };
    const product = store.add(PRODUCTS, {
      ...owner,
      name,
      type: 'FUNGICIDE',
      productSpec: { reEntryInterval },
      ingredients: [],
    });
    const use = { amount: 1, unit: 'LITER_PER_HECTARE' as ProductUnitEnum, withholdingPeriod: 1 };
    const { id: originalTreatmentId } = store.add(TREATMENTS, { ...owner, ...use, productId: product.id });
    const job = await plan({ treatments: [{ originalTreatmentId, amount: 1, unit: use.unit }] });
    store.change(TREATMENTS, originalTreatmentId, { withholdingPeriod }); // the label was read again after the planning
    return manager.finishJob(job.id);
  };
  const dates = () => {
    const { reentryAllowedDate, harvestAllowedDate } = store.get(FIELDS, fieldId)!;
    return [reentryAllowedDate, harvestAllowedDate];
  };
  const strong = await spray('Strong', 5, 40);
  await spray('Mild', 1, 3);
  expect(dates()).toEqual([addDays(today, 5), addDays(today, 40)]);
  await manager.editCompletedDate(strong.id, `${addDays(today, -3)}T10:00:00`);
  expect(dates()).toEqual([addDays(today, 2), addDays(today, 37)]);
  await manager.updateJob(strong.id, { treatments: [] });
  expect(dates()).toEqual([addDays(today, 1), addDays(today, 3)]);
  await manager.deleteJob(strong.id);
  expect(dates()).toEqual([addDays(today, 1), addDays(today, 3)]);
});

test('what a job uses up leaves the stock once; corrections and a deletion give it back', async () => {
  const { manager, store, plan } = planSpraying();
  const productId = store.first(PRODUCTS, { farmId: manager.farm, name: 'Spray sulfur 80' })!.id;
  const used = () =>
    store.find(STOCK_MOVEMENTS, { productId, type: 'CONSUMPTION' }).reduce((sum, { amount }) => sum + amount, 0);
  const before = used();
  const treat = (amount: number) => ({
    treatments: [
      {
        originalTreatmentId: manager.treatment('Spray sulfur 80', 'apple'),
        amount,
        unit: 'KILOGRAM_PER_HECTARE' as ProductUnitEnum,
      },
    ],
  });
  const { id, fields } = await plan(treat(4));
  expect(used()).toBe(before);
  await manager.finishJob(id);
  await manager.finishJob(id);
  const hectares = fields[0].areaSize / 10_000;
  expect(used() - before).toBeCloseTo(4 * hectares);
  await manager.updateJob(id, treat(3));
  expect(used() - before).toBeCloseTo(3 * hectares);
  await manager.deleteJob(id);
  expect(used()).toBeCloseTo(before);
});

const wheat = { categoryId: categoryId('GLOBAL', 'wheat'), name: 'Zebra', percentage: 40, sowDate: toMoment() };

/** A field of two potatoes, on which wheat takes the place of one. */
function sowWheat() {
  const { manager, store } = planSpraying();
  const fieldId = manager.field('Potetlandet');
  const field = () => store.get(FIELDS, fieldId)!;
  const [{ categoryId, name }] = field().varieties;
  const plan = (sown = wheat, ...others: (typeof wheat)[]) =>
    manager.createJob({
      jobType: 'SOW_PLANT',
      fields: [fieldId],
      sowPlant: {
        newFieldType: 'ROWS',
        seed: { amount: 180, unit: 'KG_PER_HECTARE' },
        varieties: [{ categoryId, name, percentage: 60, sowDate: toMoment() }, sown, ...others],
      },
    });
  async function sow(...sown: (typeof wheat)[]) {
    const { id } = await plan(...sown);
    expect(field().varieties).toHaveLength(2);
    return manager.finishJob(id);
  }
  const edit = (change: (varieties: VarietyRecord[]) => object[]) =>
    manager.ask(EDIT_VARIETIES, { farm: manager.farm, id: fieldId, inputs: change(field().varieties) });
  return { manager, fieldId, field, plan, sow, edit };
}

test('a field becomes what was sown there, on the day on which it was done', async () => {
  const { manager, field, sow } = sowWheat();
  const [asterix, mandel] = field().varieties;
  const { id } = await sow();
  expect(field()).toMatchObject({
    fieldType: 'ROWS',
    varieties: [
      { ...asterix, percentage: 60 },
      { name: 'Zebra', sowDate: `${today}T00:00:00Z` },
    ],
    formerVarieties: [mandel],
  });

  const day = addDays(today, -4);
  const { sowPlant } = await manager.editCompletedDate(id, `${day}T10:00:00`);
  expect(sowPlant.varieties).toMatchObject([{ sowDate: asterix.sowDate }, { sowDate: `${day}T00:00:00Z` }]);
  expect(field().varieties).toMatchObject([asterix.sowDate, `${day}T00:00:00Z`].map((sowDate) => ({ sowDate })));
});

test("last year's sowing, entered after this year's, becomes history, unless its year was a mistake", async () => {
  const { manager, fieldId, field, sow } = sowWheat();
  const present = await sow();
  await manager.editCompletedDate(present.id, `${addDays(today, -60)}T10:00:00`);
  const { varieties } = field();
  const earlier = await sow({ ...wheat, name: 'Rye' });
  await manager.editCompletedDate(earlier.id, `${addDays(today, -400)}T10:00:00`);
  expect(field().varieties).toEqual(varieties);
  const rye = field().formerVarieties!.filter(({ name }) => name === 'Rye');
  expect(rye).toMatchObject([{ sowDate: `${addDays(today, -400)}T00:00:00Z` }]);

  const harvest = await manager.createJob({ jobType: 'HARVEST', fields: [fieldId], harvestCountingUnit: 'WEIGHT' });
  await manager.finishJob(harvest.id);
  await manager.editCompletedDate(harvest.id, `${addDays(today, -40)}T10:00:00`);
  await manager.editCompletedDate(earlier.id, `${addDays(today, -35)}T10:00:00`);
  const namesOf = (held: VarietyRecord[] = []) => held.map(({ name }) => name);
  expect([field().varieties, field().formerVarieties].map(namesOf)).toEqual([
    ['Asterix', 'Rye'],
    ['Mandel', 'Zebra'],
  ]);
  await manager.deleteJob(earlier.id);
  expect(field().varieties).toEqual(varieties);
});

test('work that is written down later names what grew there on its day, also on a field that was forgotten', async () => {
  const { manager, fieldId, sow } = sowWheat();
  const daysAgo = (days: number) => `${addDays(today, -days)}T10:00:00`;
  for (const days of [60, 400]) {
    const { id } = await sow({ ...wheat, name: `Sown ${days}` });
    await manager.editCompletedDate(id, daysAgo(days));
  }
  const { id } = await manager.createJob({ jobType: 'FERTILIZER' });
  await manager.finishJob(id);
  const forWheat = { originalTreatmentId: manager.treatment('NPK 21-4-10', 'wheat'), amount: 450 };
  for (const [days, name, ...treatments] of [
    [300, 'Sown 400'],
    [500, 'Mandel'],
    [50, 'Sown 60'],
    [401, 'Sown 400', forWheat], // before it was sown
  ] as const) {
    const { fields } = await manager.updateJob(id, { fields: [fieldId], treatments, completedDate: daysAgo(days) });
    expect(fields).toMatchObject([{ varieties: [{ name: 'Asterix' }, { name }] }]);
  }
  const harvest = await manager.createJob({ jobType: 'HARVEST', fields: [fieldId], harvestCountingUnit: 'WEIGHT' });
  await manager.finishJob(harvest.id);
  const { fields } = await manager.editCompletedDate(harvest.id, daysAgo(60)); // others were sown behind it
  expect(fields).toMatchObject([{ varieties: [{ name: 'Asterix' }, { name: 'Sown 400' }] }]);
});

test('work on bare soil, written down once something grows there, was for that', async () => {
  const { manager, fieldId, edit, plan } = sowWheat();
  await edit(() => []);
  const beside = { ...wheat, percentage: 20 };
  for (const sown of [[], [beside, { ...beside, name: 'Rye' }]]) {
    const { id } = await plan(...sown); // each job sows one of them
    await manager.finishJob(id);
  }
  for (const [jobType, days] of [
    ['HARVEST', 0],
    ['FERTILIZER', 3],
  ] as const) {
    const job = await manager.createJob({ jobType, fields: [fieldId] });
    await manager.finishJob(job.id);
    const { fields } = await manager.editCompletedDate(job.id, `${addDays(today, -days)}T10:00:00`);
    expect(fields).toMatchObject([{ varieties: [{ name: 'Asterix' }, { name: 'Zebra' }, { name: 'Rye' }] }]);
  }
});

test("today's work names what grows on the field, also where its sowing was deleted after the harvest", async () => {
  const { manager, fieldId, field, sow } = sowWheat();
  const finish = async (jobType: 'HARVEST' | 'FERTILIZER') => {
    const { id } = await manager.createJob({ jobType, fields: [fieldId] });
    return manager.finishJob(id);
  };
  const present = await sow();
  await manager.editCompletedDate(present.id, `${addDays(today, -60)}T10:00:00`);
  const earlier = await sow({ ...wheat, name: 'Rye' });
  await manager.editCompletedDate(earlier.id, `${addDays(today, -400)}T10:00:00`);
  await finish('HARVEST');
  await manager.deleteJob(present.id);
  const { fields } = await finish('FERTILIZER');
  expect(fields[0].varieties).toEqual(field().varieties.map(({ name }) => ({ name })));
  expect(fields[0].varieties).toMatchObject([{ name: 'Asterix' }, { name: 'Zebra' }]);
});

test("a sowing changes only what it was planned to: what was entered since stays, and last year's seed is new again", async () => {
  const { manager, fieldId, field, edit } = sowWheat();
  const [asterix, mandel] = field().varieties;
  const plan = (...varieties: object[]) =>
    manager.createJob({
      jobType: 'SOW_PLANT',
      fields: [fieldId],
      sowPlant: { newFieldType: 'FIELD', seed: { amount: 180, unit: 'KG_PER_HECTARE' }, varieties: varieties as [] },
    });
  const print = () => field().varieties.map(({ name, percentage }) => `${name} ${percentage}`);
  const keep = ({ categoryId: crop, name }: VarietyRecord, percentage: number) => ({
    categoryId: crop,
    name,
    percentage,
  });

  // Planned beside Asterix, in the place of Mandel; since then somebody has entered a third one.
  const { id } = await plan(keep(asterix, 50), { ...wheat, percentage: 50 });
  await edit(([one, other]) => [
    { ...one, percentage: 60 },
    { ...other, name: 'Mandel from the north', percentage: 10 },
    { ...wheat, name: 'Rye', percentage: 30 },
  ]);
  await manager.finishJob(id);
  expect(print()).toEqual(['Asterix 34', 'Rye 16', 'Zebra 50']);

  const again = await plan({ ...keep(asterix, 100), isNew: true });
  await edit((held) => [...held.slice(0, 2), { ...wheat, name: 'Oats', percentage: 50 }]);
  const [old] = field().varieties;
  await manager.finishJob(again.id);
  expect(print()).toEqual(['Asterix 100']);
  expect(field().varieties[0]).toMatchObject({ sowDate: `${today}T00:00:00Z` });
  expect(field().varieties[0].id).not.toBe(old.id);
  expect(mandel.name).toBe('Mandel');

  // Wheat was given the whole field in the list of shares, which leaves 0 % to what stands there.
  const whole = await plan(keep(asterix, 0), { ...wheat, percentage: 100 });
  await manager.finishJob(whole.id);
  expect(print()).toEqual(['Zebra 100']);
});

test('a field has the shares that were planned, also where the day of an older planting was corrected since', async () => {
  const { manager, field, plan, edit } = sowWheat();
  const [{ categoryId: potato }] = field().varieties;
  const { id } = await plan(
    { ...wheat, categoryId: potato, name: 'Mandel', percentage: 10 },
    { ...wheat, percentage: 30 },
  );
  await edit(([asterix, mandel]) => [{ ...asterix, sowDate: toMoment() }, mandel]);
  await manager.finishJob(id);
  expect(field().varieties.map(({ percentage }) => percentage)).toEqual([60, 10, 30]);
});

test('a sowing that is deleted never was; what people have made of it since stays', async () => {
  /** What grows on the field after all. */
  async function sowAndDelete(since?: (farm: ReturnType<typeof sowWheat>, id: string) => Promise<unknown>) {
    const farm = sowWheat();
    const before = farm.field();
    const { id } = await farm.sow();
    await since?.(farm, id);
    await farm.manager.deleteJob(id);
    const { fieldType, varieties, formerVarieties } = farm.field();
    if (!since) expect([fieldType, varieties, formerVarieties]).toEqual([before.fieldType, before.varieties, []]);
    return varieties.map(({ name, percentage }) => `${name} ${percentage}`);
  }
  expect(await sowAndDelete()).toEqual(['Asterix 70', 'Mandel 30']);

  const plantRye = (held: VarietyRecord[]) => [...held, { ...wheat, name: 'Rye', percentage: 0 }];
  expect(await sowAndDelete(({ edit }) => edit(plantRye))).toEqual(['Asterix 60', 'Rye 0']);
  const correct = ([potato, sown]: VarietyRecord[]) => [potato, { ...sown, percentage: 30 }];
  expect(await sowAndDelete(({ edit }) => edit(correct))).toEqual(['Asterix 60', 'Zebra 30']);
  const redate = ([potato, sown]: VarietyRecord[]) => [potato, { ...sown, sowDate: `${addDays(today, -3)}T00:00:00Z` }];
  expect(await sowAndDelete(({ edit }) => edit(redate))).toEqual(['Asterix 60', 'Zebra 40']);

  const asSown = ['Asterix 60', 'Zebra 40'];
  expect(await sowAndDelete(({ sow }) => sow())).toEqual(asSown);
  const harvest = async ({ manager, fieldId }: ReturnType<typeof sowWheat>, sowing: string) => {
    await manager.editCompletedDate(sowing, `${addDays(today, -1)}T10:00:00`);
    const { id } = await manager.createJob({ jobType: 'HARVEST', fields: [fieldId], harvestCountingUnit: 'WEIGHT' });
    await manager.finishJob(id);
  };
  expect(await sowAndDelete(harvest)).toEqual(asSown);
});

test.each([
  ['over', [], ['Asterix', 'Rye']],
  ['beside', [{ ...wheat, percentage: 20 }], ['Asterix', 'Zebra', 'Rye']],
])('seed is sown %s the wrong one: whatever is deleted first, nothing of it comes back', async (_, kept, left) => {
  const { manager, field, sow } = sowWheat();
  const before = field();
  const wrong = await sow();
  const right = await sow(...kept, { ...wheat, name: 'Rye', percentage: 20 });
  const namesOf = (varieties: VarietyRecord[] = []) => varieties.map(({ name }) => name);
  await manager.deleteJob(wrong.id);
  expect([field().varieties, field().formerVarieties].map(namesOf)).toEqual([left, ['Mandel']]);
  await manager.deleteJob(right.id);
  expect(field()).toMatchObject({ fieldType: before.fieldType, varieties: before.varieties, formerVarieties: [] });
});

test('of two sowings side by side, either may be the first: who deletes one keeps the other', async () => {
  const { manager, field, sow } = sowWheat();
  const first = await sow();
  await manager.editCompletedDate(first.id, `${addDays(today, -5)}T10:00:00`);
  const second = await sow({ ...wheat, percentage: 20 }, { ...wheat, name: 'Rye', percentage: 20 });
  await manager.editCompletedDate(second.id, `${addDays(today, -5)}T10:00:00`);
  const names = () => field().varieties.map(({ name }) => name);
  expect(names()).toEqual(['Asterix', 'Zebra', 'Rye']); // on one day
  await manager.editCompletedDate(second.id, `${addDays(today, -9)}T10:00:00`);
  expect(names()).toEqual(['Asterix', 'Zebra', 'Rye']);
  await manager.editCompletedDate(first.id, `${addDays(today, -1)}T10:00:00`);
  await manager.deleteJob(second.id);
  expect(names()).toEqual(['Asterix', 'Zebra']);
});

test('what is sown beside one of two seeds stays when its day is corrected to one before both', async () => {
  const { manager, field, sow, plan } = sowWheat();
  await sow();
  const kept = { ...wheat, percentage: 20 };
  for (const name of ['Rye', 'Oats']) {
    const { id } = await plan(kept, { ...kept, name });
    await manager.finishJob(id);
    if (name === 'Oats') await manager.editCompletedDate(id, `${addDays(today, -9)}T10:00:00`);
  }
  expect(field().varieties.map(({ name }) => name)).toEqual(['Asterix', 'Zebra', 'Oats']);
});

test("last week's sowing, noted while this morning's had no signal, has that beside it", async () => {
  const { manager, fieldId, field, plan } = sowWheat();
  const { id } = await plan();
  const rye = { ...wheat, name: 'Rye', percentage: 100 };
  const seed = { amount: 180, unit: 'KG_PER_HECTARE' as const };
  const noted = await manager.createJob({
    jobType: 'SOW_PLANT',
    fields: [fieldId],
    sowPlant: { seed, varieties: [rye] },
  });
  await manager.finishJob(noted.id);
  await manager.editCompletedDate(noted.id, `${addDays(today, -7)}T10:00:00`);
  await manager.ask(FINISH, { farm: manager.farm, id }, { agoMs: 5 * MINUTE });
  expect(field().varieties.map(({ name }) => name)).toEqual(['Rye', 'Zebra']);
});

test('what was sown without a signal is on the field, also where the sowing before it has got a later day since', async () => {
  const { manager, field, sow, plan } = sowWheat();
  const first = await sow();
  await manager.editCompletedDate(first.id, `${addDays(today, -9)}T10:00:00`);
  const { id } = await plan({ ...wheat, name: 'Rye' });
  await manager.editCompletedDate(first.id, `${addDays(today, -1)}T10:00:00`);
  await manager.ask(FINISH, { farm: manager.farm, id }, { agoMs: 3 * 24 * 60 * MINUTE });
  expect(field().varieties.map(({ name }) => name)).toEqual(['Asterix', 'Rye', 'Zebra']);
});

test('a field becomes what was sown there before noon, also where the sowing before it was dated to that day', async () => {
  const { manager, field, sow } = sowWheat();
  const first = await sow();
  await manager.editCompletedDate(first.id, `${addDays(today, -1)}T10:00:00`);
  await manager.editCompletedDate(first.id, toMoment(Date.now() + 60 * MINUTE));
  await sow({ ...wheat, name: 'Rye' });
  expect(field().varieties.map(({ name, percentage }) => `${name} ${percentage}`)).toEqual(['Asterix 60', 'Rye 40']);
});

test('of sowings that were stored before their plans were kept, a corrected day takes none from the field', async () => {
  const { manager, field, sow, plan } = sowWheat();
  const first = await sow();
  const second = await plan({ ...wheat, percentage: 20 }, { ...wheat, name: 'Rye', percentage: 20 });
  await manager.finishJob(second.id);
  await manager.editCompletedDate(second.id, `${addDays(today, -9)}T10:00:00`);
  for (const { id } of [first, second]) {
    const { planned: _, place: __, ...sowPlant } = manager.stored(id)!.sowPlant!;
    manager.store.change(JOBS, id, { sowPlant });
  }
  await manager.editCompletedDate(second.id, `${addDays(today, -5)}T10:00:00`);
  expect(field().varieties.map(({ name }) => name)).toEqual(['Asterix', 'Zebra', 'Rye']);
});

test('what somebody has entered on the field since stays when an older sowing gets its right day', async () => {
  const { manager, field, sow, edit } = sowWheat();
  const present = await sow();
  await manager.editCompletedDate(present.id, `${addDays(today, -60)}T10:00:00`);
  const { id } = await sow({ ...wheat, name: 'Rye' });
  await manager.editCompletedDate(id, `${addDays(today, -400)}T10:00:00`);
  await edit(() => [{ ...wheat, name: 'Mustard' }]);
  await manager.editCompletedDate(id, `${addDays(today, -35)}T10:00:00`);
  expect(field().varieties).toMatchObject([{ name: 'Mustard' }]);
});

test.each([
  ['late', [1, 0]],
  ['at once', [0, 1]],
])(
  'what was sown first is heard of %s: the field grows the same, or what was entered there since',
  async (_, order) => {
    const { manager, field, plan, edit } = sowWheat();
    const finish = (id: string, hoursAgo: number) =>
      manager.ask(FINISH, { farm: manager.farm, id }, { agoMs: hoursAgo * 60 * MINUTE });
    const print = () => field().varieties.map(({ name, percentage }) => `${name} ${percentage}`);
    const jobs = [await plan(), await plan({ ...wheat, name: 'Rye' }), await plan({ ...wheat, name: 'Oats' })];
    for (const index of order) await finish(jobs[index].id, 5 - index);
    expect(print()).toEqual(['Asterix 36', 'Zebra 24', 'Rye 40']);
    expect((await manager.job(jobs[0].id)).fields).toMatchObject([
      { varieties: [{ name: 'Asterix' }, { name: 'Zebra' }] },
    ]);
    await manager.deleteJob(jobs[0].id);
    expect(print()).toEqual(['Asterix 60', 'Rye 40']);
    await edit(() => [{ ...wheat, name: 'Mustard', percentage: 100 }]);
    await finish(jobs[2].id, 1);
    expect(print()).toEqual(['Mustard 100']);
  },
);

test('nobody deletes a job from under its driver, who is told when somebody else finishes it', async () => {
  const { manager, crew, plan } = planSpraying();
  const { id } = await plan();
  const run = await crew.start(id);
  await crew.change(run.id, 'RUNNING');
  for (const status of ['PAUSED', 'RUNNING']) {
    await expect(manager.deleteJob(id)).rejects.toThrow('at work');
    await crew.change(run.id, status);
  }
  await manager.finishJob(id);
  const { getNotifications } = await crew.ask(NOTICES, { farm: crew.farm });
  expect(getNotifications.content).toContainEqual({ type: 'JOB_COMPLETED', entity: { id } });
  await manager.deleteJob(id);
  expect(crew.stored(id)).toBeUndefined();
});

test('whoever works in a field is told that it was sprayed around him', async () => {
  const { manager, crew, plan } = planSpraying();
  const { id: pruning } = await plan({ jobType: 'CUSTOM' });
  const run = await crew.start(pruning);
  await crew.change(run.id, 'RUNNING');
  const treatmentId = manager.treatment('Spray sulfur 80', 'apple');
  const treatments = [{ originalTreatmentId: treatmentId, amount: 4, unit: 'KILOGRAM_PER_HECTARE' as const }];
  const { id } = await plan({ treatments, assignedAccountId: manager.me });
  await manager.finishJob(id);
  const { getNotifications } = await crew.ask(NOTICES, { farm: crew.farm });
  expect(getNotifications.content).toContainEqual({ type: 'JOB_COMPLETED', entity: { id } });
});

test('a job that somebody else has finished ends with the last point of its driver', async () => {
  const { manager, crew, store, plan } = planSpraying();
  const { id } = await plan();
  const run = await crew.start(id);
  await crew.change(run.id, 'RUNNING');
  await manager.finishJob(id);
  const anHourAgo = Date.now() - 3_600_000;
  const rewind = (completedDate: string) => {
    store.change(JOBS, id, { completedDate });
    const { history } = store.get(JOB_RUNS, run.id)!;
    store.change(JOB_RUNS, run.id, {
      history: history.with(-1, { status: 'COMPLETED', timestamp: toMoment(anHourAgo) }),
    });
  };
  const drive = (logDate: number) =>
    receiveTrack(crew.context, crew.farm, run.id, [{ logDate, position: { x: 11, y: 60 }, speed: 2, heading: null }]);

  rewind(toMoment(anHourAgo));
  drive(anHourAgo - 5000); // before the end
  expect(crew.stored(id)!.completedDate).toBe(toMoment(anHourAgo));
  drive(anHourAgo + 1_200_000);
  drive(anHourAgo + 600_000); // sent late
  expect(crew.stored(id)!.completedDate).toBe(toMoment(anHourAgo + 1_200_000));

  rewind('2026-05-01T12:00:00'); // corrected by hand
  drive(anHourAgo + 1_800_000);
  expect(crew.stored(id)!.completedDate).toBe('2026-05-01T12:00:00');
});

test('a job that its driver has finished on his tablet does not go on until his phone has a signal', async () => {
  const { crew, store, plan } = planSpraying();
  const { id } = await plan();
  const send = async (source: string, variables: object, minutesAgo: number) =>
    (await crew.ask(source, { farm: crew.farm, ...variables }, { agoMs: minutesAgo * MINUTE })).run;
  const { id: onTablet } = await send(CREATE, { id, driver: crew.me }, 60);
  await send(CHANGE, { run: onTablet, status: 'RUNNING' }, 60);
  await send(FINISH, { id }, 40);
  const record = store.get(JOBS, id)!;
  const { id: onPhone } = await send(CREATE, { id, driver: crew.me }, 50);
  const point = { logDate: Date.now() - MINUTE, position: { x: 11, y: 60 }, speed: 2, heading: null };
  for (const run of [onTablet, onPhone]) receiveTrack(crew.context, crew.farm, run, [point]);
  expect(store.get(JOBS, id)).toEqual(record);
});
