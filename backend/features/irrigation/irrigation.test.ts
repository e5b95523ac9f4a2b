import { expect, test } from 'vitest';
import { areaOf, readOutline } from '../../geometry';
import type { GeometryInput, JobInput, ProductUnitEnum } from '../../schema/types';
import { toCoordinate, toRing, type Place } from '../../seed/land';
import type { Store } from '../../store/store';
import { openJobs } from '../../testing/openJobs';
import { categoryId } from '../fields/categories';
import { addField } from '../fields/changes';
import { FIELDS } from '../fields/fields';
import { consumptionOf } from '../jobs/consumption';
import { JOBS } from '../jobs/records';
import { STOCK_MOVEMENTS } from '../stock/records';
import { VALVES } from './records';

const ZONE = 'id name waterSource valve { id flowRate flowRateUnit } fieldCoverage { coverage field { name } }';
const OPERATIONS = {
  addValve: `mutation ($farm: ID!, $input: ValveInput!) { answer: createValve(locationId: $farm, input: $input) { id } }`,
  changeValve: `mutation ($farm: ID!, $id: ID!, $input: ValveInput!) { answer: updateValve(locationId: $farm, id: $id, input: $input) { id flowRate } }`,
  addZone: `mutation ($farm: ID!, $input: IrrigationZoneInput!) { answer: createIrrigationZone(locationId: $farm, input: $input) { ${ZONE} } }`,
  changeZone: `mutation ($farm: ID!, $id: ID!, $input: IrrigationZoneInput!) { answer: updateIrrigationZone(locationId: $farm, id: $id, input: $input) { ${ZONE} } }`,
  deleteZone: `mutation ($farm: ID!, $id: ID!) { answer: deleteIrrigationZone(locationId: $farm, id: $id) }`,
  zones: `query ($farm: ID!) { answer: getIrrigationZones(locationId: $farm) { ${ZONE} } }`,
  coverage: `query ($farm: ID!, $input: GeometryInput!) { answer: getFieldCoverage(locationId: $farm, input: $input) { coverage field { name } } }`,
  watering: `query ($farm: ID!, $id: ID!) { answer: job(locationId: $farm, id: $id) {
    fields { id } assignedAccount { firstName }
    jobConsumption { useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) { water { amount } products { amount unit } } }
    jobIrrigationZones { duration irrigationZone { ${ZONE} }
      consumption { useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) { water { amount } products { amount } } } }
  } }`,
  start: `mutation ($farm: ID!, $id: ID!) { answer: startIrrigationJob(locationId: $farm, jobId: $id) { jobStatus startDate } }`,
  finish: `mutation ($farm: ID!, $id: ID!, $input: IrrigationJobFinishInput!) { answer: finishIrrigationJob(locationId: $farm, jobId: $id, input: $input) { jobStatus completedDate } }`,
};

function as(person: string, from?: Store) {
  const jobs = openJobs(person, from);
  const act = async (name: keyof typeof OPERATIONS, variables: object = {}) =>
    (await jobs.ask(OPERATIONS[name], { farm: jobs.farm, ...variables })).answer;
  return { ...jobs, act };
}

const outline = (places: Place[]): GeometryInput => ({ polygon: [toRing(places)] });
/** East of everything else, and 100 m high unless told otherwise */
const strip = (west: number, width: number, height = 100): Place[] => [
  [west, 0],
  [west + width, 0],
  [west + width, height],
  [west, height],
];
const position = toCoordinate([3000, 0]);

/**
 * A field of 2 ha that is a drip zone of 900 l/h, and one of 4 ha with a circle of 6000 l/h over a quarter of it. They get
 * 50 kg/ha of calcium nitrate, with 155 g of nitrogen in a kilogram.
 */
async function openNight() {
  const farmer = as('farmer');
  const { store, farm, act, treatment } = farmer;
  const add = (name: string, hectares: number, places: Place[]) => {
    const geometryInput = outline(places);
    const varieties = [{ categoryId: categoryId('GLOBAL', 'apple'), name: 'Aroma', percentage: 100 }];
    const field = addField(store, farm, { name, fieldType: 'ROWS', geometryInput, varieties });
    return store.change(FIELDS, field.id, { areaSize: hectares * 10_000 }); // land has its curves
  };
  const [small, large] = [add('Two hectares', 2, strip(3000, 200)), add('Four hectares', 4, strip(3300, 200, 200))];
  const addValve = (flowRate: number) =>
    act('addValve', { input: { name: `${flowRate}`, flowRate, flowRateUnit: 'LITER_PER_HOUR', position } });
  const [tap, pump] = [await addValve(900), await addValve(6000)];
  const drip = { name: 'Drip', type: 'DRIP', valveId: tap.id, geometryInputs: [outline(strip(3000, 200))] };
  const radius = Math.sqrt(areaOf(readOutline(outline(strip(3300, 200, 200)))) / 4 / Math.PI);
  const circle = { center: toCoordinate([3400, 100]), radius };
  const zones = [await act('addZone', { input: drip })];
  const pivot = { name: 'Pivot', type: 'PIVOT', valveId: pump.id, geometryInputs: [{ circle }] };
  zones.push(await act('addZone', { input: pivot }));
  const night: JobInput = {
    jobType: 'IRRIGATE_FERTIGATE',
    dueDate: '2026-07-10',
    treatments: [
      { originalTreatmentId: treatment('Calcium nitrate', 'apple'), amount: 50, unit: 'KILOGRAM_PER_HECTARE' },
    ],
    jobIrrigationZones: [
      { irrigationZoneId: zones[0].id, duration: 40 * 60 },
      { irrigationZoneId: zones[1].id, duration: 70 * 60 },
    ],
  };
  return { ...farmer, small, large, tap, drip, pivot, zones, night };
}

const amountsOf = ({ useFixedUnits }: any) => [
  Math.round(useFixedUnits.water.amount * 1000) / 1000,
  ...useFixedUnits.products.map(({ amount }: any) => Math.round(amount * 100) / 100),
];

test('a night of watering says what went onto which field', async () => {
  const { createJob, finishJob, act, store, small, large, night } = await openNight();
  const { id } = await createJob(night);
  const job = await act('watering', { id });
  expect(job.fields).toEqual([]);
  expect(amountsOf(job.jobConsumption)).toEqual([7600, 150]);
  expect(job.jobIrrigationZones.map(({ consumption }: any) => amountsOf(consumption))).toEqual([
    [600, 100],
    [7000, 50],
  ]);

  await finishJob(id);
  expect(store.find(STOCK_MOVEMENTS, { jobId: id })).toMatchObject([
    { type: 'CONSUMPTION', unit: 'KILOGRAM', amount: expect.closeTo(150, 2) },
  ]);
  const nitrogenOn = (field: typeof small) => {
    const [{ amount }] = consumptionOf(store, store.get(JOBS, id)!, field.id).products;
    return (0.155 * amount!) / (field.areaSize / 10_000);
  };
  expect(nitrogenOn(small)).toBeCloseTo(7.75, 2);
  expect(nitrogenOn(large)).toBeCloseTo(1.9375, 3);
});

test('rates by water and by plant: each zone has its own water, and its part of the plants', async () => {
  const { createJob, act, store, small, large, night, tap } = await openNight();
  store.change(FIELDS, small.id, { numberOfPlants: 1000 });
  store.change(FIELDS, large.id, { numberOfPlants: 4000 });
  const [{ originalTreatmentId }] = night.treatments!;
  const withRate = (amount: number, unit: ProductUnitEnum) =>
    createJob({ ...night, treatments: [{ originalTreatmentId, amount, unit }] });

  const byWater = await withRate(2, 'GRAM_PER_LITER_WATER');
  expect(amountsOf((await act('watering', { id: byWater.id })).jobConsumption)).toEqual([7600, 15.2]);
  const on = (field: typeof small) => consumptionOf(store, store.get(JOBS, byWater.id)!, field.id).products[0].amount;
  expect([on(small), on(large)]).toEqual([expect.closeTo(1.2), expect.closeTo(14)]);

  const byPlant = await withRate(10, 'GRAM_PER_PLANT');
  expect(amountsOf((await act('watering', { id: byPlant.id })).jobConsumption)).toEqual([7600, 20]);

  const gallons = { name: 'Tap', flowRate: 100, flowRateUnit: 'GALLON_PER_HOUR', position };
  await act('changeValve', { id: tap.id, input: gallons });
  const [{ consumption }] = (await act('watering', { id: byPlant.id })).jobIrrigationZones;
  expect(amountsOf(consumption)[0]).toBeCloseTo((100 * 3.78541 * 40) / 60, 3);
});

test('a zone beside all fields gets what goes by its water, also of a product that is there twice', async () => {
  const { act, createJob, night, drip } = await openNight();
  const { id } = await act('addZone', { input: { ...drip, geometryInputs: [outline(strip(4000, 100))] } });
  const [{ originalTreatmentId }] = night.treatments!;
  const use = { originalTreatmentId, amount: 2, unit: 'GRAM_PER_LITER_WATER' as const };
  const jobIrrigationZones = [{ irrigationZoneId: id, duration: 3600 }];
  const job = await createJob({ ...night, treatments: [use, use], jobIrrigationZones });
  expect(amountsOf((await act('watering', { id: job.id })).jobConsumption)).toEqual([900, 1.8, 1.8]);
});

test('what is planned follows its zones and fields, and a record of work stays as it is', async () => {
  const { createJob, finishJob, updateJob, act, farm, ask, stored, ...made } = await openNight();
  const { small, large, tap, drip, zones, night } = made;
  const [done, open] = [await createJob(night), await createJob(night)];
  await finishJob(done.id);
  expect(stored(open.id)!.fieldIds).toEqual([small.id, large.id]);

  await act('changeValve', {
    id: tap.id,
    input: { name: 'Tap', flowRate: 1800, flowRateUnit: 'LITER_PER_HOUR', position },
  });
  await act('changeZone', { id: zones[0].id, input: { ...drip, geometryInputs: [outline(strip(3000, 100))] } });
  expect(amountsOf((await act('watering', { id: open.id })).jobConsumption)).toEqual([8200, 100]);
  const remove = ({ id }: typeof small) =>
    ask('mutation ($farm: ID!, $id: ID!) { deleteField(locationId: $farm, id: $id) { id } }', { farm, id });
  await remove(small);
  expect(stored(open.id)!.fieldIds).toEqual([large.id]);
  expect((await act('zones')).at(-2)).toMatchObject({ name: 'Drip', fieldCoverage: [] });
  await act('deleteZone', { id: zones[0].id });

  const record = await act('watering', { id: done.id });
  expect(amountsOf(record.jobConsumption)).toEqual([7600, 150]);
  expect(record.jobIrrigationZones[0].irrigationZone).toMatchObject({ name: 'Drip', valve: { flowRate: 900 } });
  // The app keeps one record for each id.
  expect(record.jobIrrigationZones[0].irrigationZone.valve.id).not.toBe(tap.id);
  expect(record.jobIrrigationZones[1].irrigationZone.id).toBe(zones[1].id);
  expect(amountsOf((await act('watering', { id: open.id })).jobConsumption)).toEqual([8200, 50]);

  // A correction sends the zones as it got them, and so does whoever plans the same again.
  const shown = record.jobIrrigationZones.map(({ irrigationZone, duration }: any) => ({
    irrigationZoneId: irrigationZone.id,
    duration: 2 * duration,
  }));
  await remove(large);
  await updateJob(done.id, { jobIrrigationZones: shown });
  expect(amountsOf((await act('watering', { id: done.id })).jobConsumption)).toEqual([15200, 150]);
  const again = await createJob({ ...night, jobIrrigationZones: shown });
  expect((await act('watering', { id: again.id })).jobIrrigationZones).toHaveLength(2);
});

test('a zone that is moved takes along what is planned there', async () => {
  const { createJob, act, stored, zones, drip, large, small, night } = await openNight();
  const { id } = await createJob(night);
  expect(stored(id)!.fieldIds).toEqual([small.id, large.id]);
  await act('changeZone', { id: zones[0].id, input: { ...drip, geometryInputs: [outline(strip(9000, 100))] } });
  expect(stored(id)!.fieldIds).toEqual([large.id]);
});

test('a new field in a zone, or one drawn anew, is watered from then on', async () => {
  const { createJob, store, farm, night, stored, ask, small, zones, act } = await openNight();
  const { id } = await createJob(night);
  const crop = { categoryId: categoryId('GLOBAL', 'apple'), name: 'Aroma', percentage: 100 };
  const geometryInput = outline(strip(3380, 40));
  const bed = addField(store, farm, { name: 'Bed', fieldType: 'ROWS', geometryInput, varieties: [crop] });
  expect(stored(id)!.fieldIds).toContain(bed.id);
  const { name, fieldType } = small;
  const input = { name, fieldType, geometryInput: outline(strip(2900, 200)) };
  await ask(
    'mutation ($farm: ID!, $id: ID!, $input: FieldUpdateInput!) { editField(locationId: $farm, id: $id, input: $input) { id } }',
    { farm, id: small.id, input },
  );
  const drip = (await act('zones')).find((zone: any) => zone.id === zones[0].id);
  expect(drip.fieldCoverage).toEqual([{ field: { name }, coverage: expect.closeTo(0.5, 2) }]);
});

test('an advisor sees the fields that are open to him, and changes no zone', async () => {
  const { store, drip, zones } = await openNight();
  const advisor = as('advisor', store);
  const pivot = (await advisor.act('zones')).find(({ name }: any) => name === 'Lake pivot');
  expect(pivot.fieldCoverage).toEqual([]);
  expect(await advisor.act('coverage', { input: drip.geometryInputs[0] })).toEqual([
    { field: { name: 'Two hectares' }, coverage: 1 },
  ]);
  for (const person of ['advisor', 'crew']) {
    const { act } = as(person, store);
    await expect(act('addZone', { input: drip })).rejects.toThrow();
    await expect(act('deleteZone', { id: zones[0].id })).rejects.toThrow();
  }
});

test('what the advisor has proposed belongs to whoever accepts it, and the record names him', async () => {
  const { store, night, acceptJob, finishJob, act, me } = await openNight();
  const advisor = as('advisor', store);
  for (const input of [{ assignedAccountId: advisor.me }, { assignedAccountId: '' }, undefined]) {
    const { id, jobStatus } = await advisor.createJob({ ...night, assignedAccountId: advisor.me });
    expect(jobStatus).toBe('DRAFT');
    expect((await acceptJob(id, input)).assignedAccount.assignedAccountId).toBe(me);
    await acceptJob(id, input); // the answer was lost
    await finishJob(id);
    expect((await act('watering', { id })).assignedAccount.firstName).toBe('Ingrid');
  }
});

test('no zone without a boundary or with the valve of another farm, and no watering of what is not there', async () => {
  const { store, act, drip, pivot, night, createJob } = await openNight();
  await expect(act('addZone', { input: { ...drip, geometryInputs: [] } })).rejects.toThrow('boundary');
  const foreign = store.add(VALVES, { ...store.find(VALVES)[0], farmId: '1' });
  await expect(act('addZone', { input: { ...pivot, valveId: foreign.id } })).rejects.toThrow('no such valve');
  const zone = (irrigationZoneId: string, duration: number) => [{ irrigationZoneId, duration }];
  await expect(createJob({ ...night, jobIrrigationZones: zone('', 60) })).rejects.toThrow('no such');
  const [{ irrigationZoneId }] = night.jobIrrigationZones!;
  await expect(createJob({ ...night, jobIrrigationZones: zone(irrigationZoneId, -60) })).rejects.toThrow();
});

test('water runs without a driver: started, and finished on the day that is said', async () => {
  const { createJob, act, night } = await openNight();
  const { id } = await createJob(night);
  expect(await act('start', { id })).toMatchObject({ jobStatus: 'IN_PROGRESS', startDate: expect.any(String) });
  await expect(act('finish', { id, input: { completedDate: '2199-01-01T10:00:00Z' } })).rejects.toThrow('future');
  const done = { jobStatus: 'COMPLETED', completedDate: '2026-05-01T10:00:00' };
  expect(await act('finish', { id, input: { completedDate: '2026-05-01T10:00:00Z' } })).toEqual(done);
  expect(await act('finish', { id, input: {} })).toEqual(done);
});
