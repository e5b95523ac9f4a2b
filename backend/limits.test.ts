import { expect, test } from 'vitest';
import { addDays, dayAt } from './days';
import { FIELDS } from './features/fields/fields';
import { PRODUCTS, TREATMENTS } from './features/products/records';
import { CUSTOMERS } from './features/sales/records';
import { answerWithin, readMember, refuseTooMuch } from './limits';
import { openJobs } from './testing/openJobs';

const openSpraying = () => {
  const farm = openJobs();
  const treatment = farm.store.first(TREATMENTS, { farmId: farm.farm })!;
  const fields = [farm.field('Eplehagen vest')];
  const rate = { originalTreatmentId: treatment.id, amount: 1, unit: 'KILOGRAM_PER_HECTARE' as const };
  return { ...farm, treatment, job: { jobType: 'SPRAYING' as const, fields, treatments: [rate] } };
};

const EDIT_TREATMENT = `mutation ($farm: ID!, $product: ID!, $id: ID!, $input: ProductTreatmentInput!) {
  updateLocationProductTreatment(locationId: $farm, productId: $product, treatmentId: $id, input: $input) { id }
}`;

test.each([{ withholdingPeriod: 2147483647 }, { withholdingPeriod: -5 }, { maxVolume: -1 }])(
  'a label that says %o is refused: no job with it could be finished',
  async (absurd) => {
    const { ask, farm, treatment } = openSpraying();
    const input = { amount: 1, ...absurd };
    const variables = { farm, product: treatment.productId, id: treatment.id, input };
    await expect(ask(EDIT_TREATMENT, variables)).rejects.toThrow('is not an amount');
  },
);

test('a field that is named twice gets one dose', async () => {
  const { createJob, job } = openSpraying();
  const amountOf = async (fields: string[]) =>
    (await createJob({ ...job, fields })).jobConsumption.useFixedUnits.products[0].amount;
  expect(await amountOf([...job.fields, ...job.fields])).toBe(await amountOf(job.fields));
});

test('a job that marks no places keeps its fields', async () => {
  const { createJob, updateJob, job } = openSpraying();
  const { id, fields } = await createJob(job);
  const multiLocationJobType = { name: 'Dead plants', jobPoints: [] };
  expect((await updateJob(id, { multiLocationJobType })).fields).toEqual(fields);
});

test('moments that nobody means, long texts and machines beyond measure are refused', async () => {
  const { createJob, finishJob, editCompletedDate, machine, job } = openSpraying();
  const { id } = await createJob(job);
  await finishJob(id);
  for (const moment of ['2026-02-30T10:00:00Z', '9999-12-31T23:59:59-14:00', '0000-01-01T00:00:00Z'])
    await expect(editCompletedDate(id, moment)).rejects.toThrow('Expected a moment');
  await expect(editCompletedDate(id, '2199-12-31T00:00:00Z')).rejects.toThrow('in the future');

  const rate = { value: '9'.repeat(200), unit: 'LITER_PER_HECTARE' as const };
  const equipment = { equipmentId: machine('Field sprayer'), rate };
  await expect(createJob({ ...job, equipment })).rejects.toThrow('more than anything measures');
  const multiLocationJobType = { name: 'x'.repeat(100_000), jobPoints: [] };
  await expect(createJob({ jobType: 'MULTI_LOCATION', multiLocationJobType })).rejects.toThrow('too long');
  const name = { name: 'x'.repeat(256), jobPoints: [] };
  await expect(createJob({ jobType: 'MULTI_LOCATION', multiLocationJobType: name })).rejects.toThrow('too long');
  const jobPoints = Array.from({ length: 5001 }, () => ({ point: { x: 11, y: 60 }, completed: false }));
  const places = { jobType: 'MULTI_LOCATION' as const, multiLocationJobType: { name: 'Dead plants', jobPoints } };
  await expect(createJob(places)).rejects.toThrow('too many at once');
  const treatments = Array.from({ length: 5000 }, () => job.treatments[0]);
  await expect(createJob({ ...job, treatments })).rejects.toThrow('too many');
});

test('what is sown takes no more than the whole field', async () => {
  const { createJob, store, job } = openSpraying();
  const { categoryId } = store.get(FIELDS, job.fields[0])!.varieties[0];
  const varieties = ['Summerred', 'Aroma'].map((name) => ({ categoryId, name, percentage: 90 }));
  const sowPlant = { seed: { amount: 1, unit: 'PLANTS' as const }, varieties };
  await expect(createJob({ jobType: 'SOW_PLANT', fields: job.fields, sowPlant })).rejects.toThrow('100 per cent');
});

test('an advisor recommends nothing for fields that he does not see', async () => {
  const { job } = openSpraying();
  const { recommendJob, field } = openJobs('advisor');
  await expect(recommendJob({ ...job, fields: [field('Potetlandet')] })).rejects.toThrow('is gone');
});

test.each([
  'updateLocation(id: "FARM", input: { currency: "kroner" }) { id }',
  'createLocation(input: { name: "Nygård", currency: "<b>" }) { id }',
  'editTimesheetSettings(locationId: "FARM", input: { currency: "nok" }) { id }',
])('no sum is in a currency that there is not: %s', async (change) => {
  const { ask, farm } = openJobs();
  await expect(ask(`mutation { ${change.replace('FARM', farm)} }`)).rejects.toThrow('no currency');
});

test('a wrong year makes no work of decades, which the app would show day by day', async () => {
  const { ask, farm, me: teamLeadId } = openJobs();
  const SUBMIT = `mutation ($farm: ID!, $input: [TimesheetInput!]!) {
    submitTimesheets(locationId: $farm, input: $input) { id } }`;
  const input = [{ teamLeadId, startTime: '1926-05-02T06:00:00Z', endTime: '2026-05-02T14:00:00Z' }];
  await expect(ask(SUBMIT, { farm, input })).rejects.toThrow('without a break');
});

test('nobody has harvested, sold, bought or worked years from now; a clock that is a day ahead is no reason to lose a record', async () => {
  const { ask, farm, me, field, store } = openJobs();
  const { id: product } = store.find(PRODUCTS, { farmId: farm })[0];
  const { id: customerId } = store.find(CUSTOMERS, { farmId: farm })[0];
  const { categoryId, name: variety } = store.get(FIELDS, field('Eplehagen vest'))!.varieties[0];
  const weighed = { quality: 4, variety, countingUnit: 'WEIGHT', weightData: { weight: 1, unit: 'KILOGRAM' } };
  const write = (name: string, input: string, type: string, value: object, more = '') =>
    ask(`mutation ($farm: ID!, $input: ${type}) { job: ${name}(locationId: $farm, ${input}: $input${more}) { id } }`, {
      farm,
      input: value,
    });
  const writeAll = (day: string) => [
    () =>
      write('createHarvest', 'harvestInput', 'HarvestInput!', {
        ...weighed,
        date: day,
        fieldIds: [field('Eplehagen vest')],
        categoryId,
      }),
    () =>
      write('createSale', 'input', 'SaleInput!', {
        ...weighed,
        date: day,
        customerId,
        estimatedPrice: 1,
        currency: 'NOK',
        batchAllocation: 'FIRST_IN_FIRST_OUT',
        harvestBatchDateFrom: '2000-01-01',
      }),
    () =>
      write(
        'createProductInventoryPurchase',
        'input',
        'ProductInventoryPurchaseInput!',
        {
          date: `${day}T01:00:00Z`,
          packageSize: 1,
          packagesNumber: 1,
          packagePrice: 1,
          packageUnit: 'KILOGRAM',
          currency: 'NOK',
        },
        `, productId: "${product}"`,
      ),
    () =>
      write('submitTimesheets', 'input', '[TimesheetInput!]!', {
        startTime: `${day}T01:00:00Z`,
        endTime: `${day}T02:00:00Z`,
        teamLeadId: me,
      }),
  ];
  for (const attempt of writeAll('2190-05-04')) await expect(attempt()).rejects.toThrow('in the future');
  for (const attempt of writeAll(addDays(dayAt('UTC'), 1))) expect(await attempt()).toBeTruthy();
});

test('nobody is answered more than fits into memory, and an outline has as many corners as land has', async () => {
  const { ask, farm } = openJobs();
  const getRing = (corners: number) => {
    const angles = Array.from({ length: corners }, (_, index) => (index / corners) * 2 * Math.PI);
    const ring = angles.map((angle) => ({ x: 11 + Math.cos(angle) / 100, y: 60 + Math.sin(angle) / 100 }));
    return [...ring, ring[0]];
  };
  const draw = (corners: number) =>
    ask('mutation ($farm: ID!, $input: FieldInput!) { createField(locationId: $farm, input: $input) { id } }', {
      farm,
      input: { name: 'Wood', fieldType: 'FIELD', varieties: [], geometryInput: { polygon: [getRing(corners)] } },
    });
  await expect(draw(5000)).rejects.toThrow('too many corners');
  await draw(4990);

  const read = (count: number) => () => {
    for (let index = 0; index < count; index++)
      readMember({ x: 1 }, {}, { callerId: 'me' }, { fieldName: 'x' } as never);
  };
  await expect(Promise.all([1, 2].map(() => answerWithin('me', read(3_000_000))))).rejects.toThrow('too much at once');
  await answerWithin('me', read(3_000_000));
  const readTexts = () => {
    const text = 'x'.repeat(10_000);
    for (let index = 0; index < 6000; index++)
      readMember({ text }, {}, { callerId: 'me' }, { fieldName: 'text' } as never);
    expect(() => refuseTooMuch('me')).toThrow('too much at once');
  };
  await expect(answerWithin('me', readTexts)).rejects.toThrow('too much at once');
});
