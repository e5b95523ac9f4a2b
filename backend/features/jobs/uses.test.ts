import { expect, test } from 'vitest';
import { addDays, dayAt } from '../../days';
import { openJobs } from '../../testing/openJobs';
import { categoryId } from '../fields/categories';
import { FIELDS } from '../fields/fields';
import { rateOn } from '../labelAlerts';
import { PRODUCTS, TREATMENTS } from '../products/records';
import type { FieldOfJob } from './fields';
import { JOBS, type JobRecord } from './records';
import { shareIn } from './uses';

/** A product for apples at 1 kg/ha and for potatoes at 2 kg/ha, and a field of each */
function openFarm() {
  const jobs = openJobs('manager');
  const { store, farm } = jobs;
  const owner = { farmId: farm };
  for (const { id } of store.find(JOBS, owner)) store.remove(JOBS, id); // in spring others close its fields for longer
  const product = store.add(PRODUCTS, { ...owner, name: 'Typomil', type: 'FUNGICIDE', ingredients: [] });
  const add = (crop: string, amount: number, withholdingPeriod: number) =>
    store.add(TREATMENTS, {
      ...owner,
      productId: product.id,
      categoryId: categoryId('GLOBAL', crop),
      amount,
      unit: 'KILOGRAM_PER_HECTARE',
      withholdingPeriod,
    });
  const [apples, potatoes] = [add('apple', 1, 3), add('potato', 2, 30)];
  const fields = ['Eplehagen vest', 'Potetlandet'].map((name) => store.first(FIELDS, { farmId: farm, name })!);
  const plan = (fieldIds: string[], ...uses: (typeof apples)[]) =>
    jobs.createJob({
      jobType: 'SPRAYING',
      fields: fieldIds,
      treatments: uses.map(({ id, amount, unit }) => ({ originalTreatmentId: id, amount, unit })),
    });
  return { ...jobs, product, apples, potatoes, fields, plan };
}

const amountsOf = (job: { jobConsumption: { useFixedUnits: { products: { amount: number }[] } } }) =>
  job.jobConsumption.useFixedUnits.products.map(({ amount }) => amount);

test('a product that is taken for two crops gives each field the rate of its own, and closes it for its own time', async () => {
  const { plan, apples, potatoes, fields, finishJob, store, job } = openFarm();
  const [orchard, land] = fields.map(({ areaSize }) => areaSize / 10_000);
  const planned = await plan([fields[0].id, fields[1].id], apples, potatoes);
  expect(amountsOf(planned)).toEqual([expect.closeTo(orchard), expect.closeTo(2 * land)]);
  await finishJob(planned.id);
  expect(amountsOf(await job(planned.id))).toEqual(amountsOf(planned));
  const today = dayAt('Europe/Oslo');
  const getHarvestDay = (id: string) => store.get(FIELDS, id)!.harvestAllowedDate! >= addDays(today, 30);
  expect(fields.map(({ id }) => getHarvestDay(id))).toEqual([false, true]);

  store.change(JOBS, planned.id, { usesToldApart: false }); // completed before: the record says what was mixed
  const all = orchard + land;
  expect(amountsOf(await job(planned.id))).toEqual([expect.closeTo(all), expect.closeTo(2 * all)]);
});

test('so it is where the fields have their crops from another catalogue, and what was mixed there before stays', async () => {
  const { plan, apples, potatoes, fields, finishJob, store, job } = openFarm();
  for (const { id, varieties } of fields) {
    const registered = varieties.map((one) => ({ ...one, categoryId: one.categoryId.replace('global', 'swiss') }));
    store.change(FIELDS, id, { varieties: registered });
  }
  const [orchard, land] = fields.map(({ areaSize }) => areaSize / 10_000);
  const { id } = await plan([fields[0].id, fields[1].id], apples, potatoes);
  await finishJob(id);
  expect(amountsOf(await job(id))).toEqual([expect.closeTo(orchard), expect.closeTo(2 * land)]);
  store.change(JOBS, id, { usesToldApart: true });
  const all = orchard + land;
  expect(amountsOf(await job(id))).toEqual([expect.closeTo(all), expect.closeTo(2 * all)]);
});

test.each([
  ['swiss-apple swiss-potato', '1 1, 1 1, 0.5 0.5, 0.5 0.5'],
  ['swiss-apple', '1 1, 1 1, 1 1, 1 0'],
  ['swiss-plum', '1 1, 1 1, 0 1, 1 0', 'swiss-apple'],
])('a record from then of a field with %s keeps its amounts, too', (crops, shares, ...others) => {
  const treatments = ['global-apple', 'swiss-potato'].map((id) => ({ categoryId: id, product: { id: 'p' } }));
  const land = [crops, ...others].map((ids) => ({
    varieties: ids.split(' ').map((id) => ({ categoryId: id })),
  })) as FieldOfJob[];
  const getShares = (usesToldApart: JobRecord['usesToldApart']) => {
    const job = { jobStatus: 'COMPLETED', usesToldApart, treatments } as JobRecord;
    return job.treatments!.map((use) => shareIn(job, use, land)(land[0])).join(' ');
  };
  expect(([false, true, 'IN_ALL_CATALOGUES', 'ALWAYS'] as const).map(getShares).join(', ')).toBe(shares);
});

test('a field that is taken out of a record from then takes its dose with it, too', async () => {
  const { plan, apples, potatoes, fields, finishJob, updateJob, store } = openFarm();
  const [orchard, land] = fields;
  const { id } = await plan([orchard.id, land.id], apples, potatoes);
  await finishJob(id);
  store.change(JOBS, id, { usesToldApart: 'IN_ALL_CATALOGUES' });
  const corrected = await updateJob(id, { fields: [orchard.id] });
  expect(amountsOf(corrected)).toEqual([expect.closeTo(orchard.areaSize / 10_000), 0]);
});

test('a field that got nothing in a record from then gets nothing when it is taken out by mistake and put back', async () => {
  const { plan, apples, potatoes, fields, field, finishJob, updateJob, store } = openFarm();
  const sprayed = fields.map(({ id }) => id);
  const all = [...sprayed, field('Jordbærbakken')];
  const { id } = await plan(all, apples, potatoes);
  await finishJob(id);
  store.change(JOBS, id, { usesToldApart: 'IN_ALL_CATALOGUES' });
  const amounts = amountsOf(await updateJob(id, { fields: sprayed }));
  expect(amountsOf(await updateJob(id, { fields: all }))).toEqual(amounts);
});

test('on a field with both crops, each use is for its own part: together they are no double dose', async () => {
  const { plan, apples, potatoes, fields, store, finishJob, stored, context, job: jobOf } = openFarm();
  const [{ id }] = fields;
  const grow = (...shares: (number | undefined)[]) =>
    store.change(FIELDS, id, {
      areaSize: 20_000,
      varieties: [apples, potatoes].map(({ categoryId: crop }, index) => ({
        ...fields[0].varieties[0],
        id: store.newId(),
        categoryId: crop!,
        percentage: shares[index],
      })),
    });
  grow(undefined, undefined); // the beds of a greenhouse
  expect(amountsOf(await plan([id], apples, potatoes))).toEqual([expect.closeTo(1), expect.closeTo(2)]);
  expect(amountsOf(await plan([id], apples))).toEqual([expect.closeTo(2)]); // nobody has said that the potatoes get none
  grow(0, 100); // the potatoes have taken all of it
  const former = await plan([id], apples, potatoes);
  expect(amountsOf(former)).toEqual([0, expect.closeTo(4)]);
  await finishJob(former.id);
  store.change(JOBS, former.id, { usesToldApart: 'IN_ALL_CATALOGUES' }); // completed before: what was there counted as half
  expect(amountsOf(await jobOf(former.id))).toEqual([expect.closeTo(2 / 3), expect.closeTo(8 / 3)]);
  grow(75, 25);
  const job = await plan([id], apples, potatoes);
  expect(amountsOf(job)).toEqual([expect.closeTo(1.5), expect.closeTo(1)]);

  // For its label, a use has its own rate, and not the mean of the field.
  await finishJob(job.id);
  const rates = [apples, potatoes].map((use) =>
    rateOn(context, stored(job.id)!, store.get(FIELDS, id)!, use, 'KILOGRAM_PER_HECTARE'),
  );
  expect(rates).toEqual([expect.closeTo(1), expect.closeTo(2)]);
});

test('two uses on one crop go onto all of its land', async () => {
  const { plan, apples, fields, store } = openFarm();
  const { id: _, ...use } = apples;
  const mildew = store.add(TREATMENTS, { ...use, amount: 1.5 });
  const area = fields[0].areaSize / 10_000;
  expect(amountsOf(await plan([fields[0].id], apples, mildew))).toEqual([
    expect.closeTo(area),
    expect.closeTo(1.5 * area),
  ]);
});

test('who adds his own copy of a product for another crop to what an advisor has recommended doubles no dose', async () => {
  const { plan, apples, potatoes, product, fields, store, me } = openFarm();
  const { id: _, farmId: __, ...copied } = store.change(PRODUCTS, product.id, { takenFromId: 'offer' });
  const { id: productId } = store.add(PRODUCTS, { ...copied, accountId: me });
  const { id: ___, farmId: ____, ...use } = apples;
  const advised = store.add(TREATMENTS, { ...use, accountId: me, productId });
  const [orchard, land] = fields.map(({ areaSize }) => areaSize / 10_000);
  expect(amountsOf(await plan([fields[0].id, fields[1].id], advised, potatoes))).toEqual([
    expect.closeTo(orchard),
    expect.closeTo(2 * land),
  ]);
});

test('a waiting time that is corrected after the spraying closes the field, and the record stays', async () => {
  const { plan, apples, product, fields, finishJob, store, farm, ask } = openFarm();
  const [{ id: fieldId }] = fields;
  const job = await plan([fieldId], apples);
  await finishJob(job.id);
  const record = store.get(JOBS, job.id)!.treatments;
  const correct = (withholdingPeriod: number) =>
    ask(
      `mutation ($farm: ID!, $product: ID!, $use: ID!, $input: ProductTreatmentInput!) {
        updateLocationProductTreatment(locationId: $farm, productId: $product, treatmentId: $use, input: $input) { id }
      }`,
      {
        farm,
        product: product.id,
        use: apples.id,
        input: { categoryId: apples.categoryId, amount: 1, unit: apples.unit, withholdingPeriod },
      },
    );
  const today = dayAt('Europe/Oslo');
  const getDay = () => store.get(FIELDS, fieldId)!.harvestAllowedDate;
  await correct(400);
  expect(getDay()).toBe(addDays(today, 400));
  expect(store.get(JOBS, job.id)!.treatments).toEqual(record);
  await correct(0);
  expect(getDay()! >= addDays(today, 3)).toBe(true); // as it was recorded
  expect(getDay()! < addDays(today, 400)).toBe(true);

  await correct(400);
  const REMOVE = 'mutation ($farm: ID!, $id: ID!) { deleteLocationProduct(locationId: $farm, productId: $id) { id } }';
  await ask(REMOVE, { farm, id: product.id });
  await finishJob((await plan([fieldId])).id); // the field got it all the same, whatever is done there next
  expect(getDay()).toBe(addDays(today, 400));
});
