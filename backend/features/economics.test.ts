import { expect, test } from 'vitest';
import { addDays, dayAt } from '../days';
import type { AccountRoleEnum, ProductInput, ProductUnitEnum } from '../schema/types';
import { openBackend } from '../testing/openBackend';
import { openJobs } from '../testing/openJobs';
import { categoryId } from './fields/categories';
import { FARMS } from './farms';
import { FIELDS } from './fields/fields';
import { addHarvest } from './harvests/changes';
import { TIMESHEETS } from './hours/records';
import { TIME_SETTINGS } from './hours/settings';
import { PRODUCTS, TREATMENTS } from './products/records';
import { CUSTOMERS } from './sales/records';

const COST = `{ missingPricePerHour workLogsCosts { totalCost areaSize currency month } }`;
const FIELD = `query ($farm: ID!, $field: ID!, $days: AggregatedWorkLogsFilterInput!, $used: AggregatedProductsCostFilterInput!, $sold: AggregatedSalesFilterInput!, $year: Int!) {
  hours: getAggregatedWorkingHoursCost(locationId: $farm, filterBy: $days) ${COST}
  products: getAggregatedProductsCost(locationId: $farm, filterBy: $used) { missingProductPrice productsCosts { totalCost areaSize currency month } }
  sales: getAggregatedSales(locationId: $farm, query: { filterBy: $sold, groupBy: MONTH }) { totalRevenue currency month }
  yields: getFieldHarvestPerSeason(locationId: $farm, fieldId: $field) { totalAmount areaSize firstHarvestDate varieties { name amount } }
  worked: getFieldWorkHoursPerSeason(locationId: $farm, fieldId: $field) { totalAmount areaSize firstWorkLogDate hoursPerWorkType { workType amount } }
  compliance: getFieldCompliance(locationId: $farm, input: { fieldId: $field, seasonYear: $year }) {
    fertilizerIngredients { ingredientName unit usedAmount } sprayIngredients { ingredientName unit usedAmount }
    productCompliance { productName appliedTreatmentsCount maxAllowedTreatments appliedVolume maxAllowedVolume volumeUnit hasViolation }
  }
}`;

const EDIT = `mutation ($farm: ID!, $input: [TimesheetInput!]!) { editSubmittedTimesheets(locationId: $farm, input: $input) { id } }`;

const today = dayAt('Europe/Oslo');
const year = Number(today.slice(0, 4)) - 1;
const day = `${year}-06-10`;
const OWN_RATE = { amount: 15, unit: 'KILOGRAM_PER_HECTARE' as ProductUnitEnum };

/** Two new orchards of 1.6 and 0.4 hectares, and a sulfur that was bought at 35 kroner a kilogram */
function openOrchards(label: Partial<ProductInput['treatments'][number]> = {}) {
  const jobs = openJobs('manager');
  const { store, farm, ask } = jobs;
  for (const { id } of store.find(TIME_SETTINGS)) store.remove(TIME_SETTINGS, id); // an hour has no price yet
  const { id: _, ...field } = store.get(FIELDS, jobs.field('Eplehagen øst'))!;
  const fields = [16_000, 4000].map((areaSize, index) =>
    store.add(FIELDS, { ...field, name: `Orchard ${index}`, areaSize }),
  );
  const product = store.add(PRODUCTS, {
    farmId: farm,
    name: 'Sulfur 800',
    type: 'FUNGICIDE',
    ingredients: [{ id: store.newId(), name: 'Sulfur', amount: 800, unit: 'g/Kg', active: true }],
  });
  const treatment = store.add(TREATMENTS, { ...OWN_RATE, ...label, farmId: farm, productId: product.id });
  const fieldIds = fields.map(({ id }) => id);

  return {
    ...jobs,
    fieldIds,
    product,
    treatment,
    buy: (packagePrice = 35) =>
      ask(
        `mutation ($farm: ID!, $product: ID!, $input: ProductInventoryPurchaseInput!) {
          createProductInventoryPurchase(locationId: $farm, productId: $product, input: $input) { id } }`,
        {
          farm,
          product: product.id,
          input: {
            date: `${year}-03-01T08:00:00Z`,
            packageSize: 1,
            packagesNumber: 100,
            packagePrice,
            packageUnit: 'KILOGRAM',
            currency: 'NOK',
          },
        },
      ),
    async spray(when = day, amount = OWN_RATE.amount, onto = fieldIds, unit = OWN_RATE.unit): Promise<string> {
      const treatments = [{ originalTreatmentId: treatment.id, amount, unit }];
      const { id } = await jobs.createJob({ jobType: 'SPRAYING', fields: onto, treatments });
      await jobs.finishJob(id);
      await jobs.editCompletedDate(id, `${when}T10:00:00`);
      return id;
    },
    /** Hours of the manager, from four o'clock UTC on */
    work: (hours: number, more: object = {}) =>
      ask(
        `mutation ($farm: ID!, $input: [TimesheetInput!]!) { submitTimesheets(locationId: $farm, input: $input) { id } }`,
        {
          farm,
          input: [
            {
              startTime: `${day}T04:00:00Z`,
              endTime: new Date(Date.parse(`${day}T04:00:00Z`) + hours * 3_600_000).toISOString(),
              teamLeadId: jobs.me,
              ...more,
            },
          ],
        },
      ),
    setPrice: (input: object) =>
      ask(
        `mutation ($farm: ID!, $input: TimesheetSettingsInput!) { createTimesheetSettings(locationId: $farm, input: $input) { id } }`,
        { farm, input },
      ),
    read(field = fieldIds[0], dateFrom = `${year}-01-01`, dateTo = `${year}-12-31`, inYear = year) {
      const days = { fieldId: field, dateFrom, dateTo };
      return ask(FIELD, { farm, field, days, used: days, sold: days, year: inYear });
    },
  };
}

const sum = (entries: { totalCost?: number; totalRevenue?: number }[]) =>
  entries.reduce((total, { totalCost = 0, totalRevenue = 0 }) => total + totalCost + totalRevenue, 0);

test('hours, sulfur and apples of two fields: what each has cost, got and earned', async () => {
  const { buy, spray, work, setPrice, read, fieldIds, context, farm, store, ask } = openOrchards();
  await setPrice({ pricePerHour: 250, currency: 'NOK' });
  await buy();
  const jobId = await spray();
  await work(10, { workLogs: [{ workType: 'Spray', duration: 600, jobId }] });

  addHarvest(context, farm, {
    date: `${year}-09-01`,
    fieldIds: [fieldIds[0]],
    categoryId: categoryId('GLOBAL', 'apple'),
    variety: 'Silver',
    quality: 4,
    countingUnit: 'WEIGHT',
    weightData: { weight: 900, unit: 'KILOGRAM' },
  });
  const customerId = store.add(CUSTOMERS, { farmId: farm, name: 'Torget', archived: false }).id;
  await ask(`mutation ($farm: ID!, $input: SaleInput!) { createSale(locationId: $farm, input: $input) { id } }`, {
    farm,
    input: {
      date: `${year}-09-02`,
      customerId,
      estimatedPrice: 12,
      currency: 'NOK',
      quality: 4,
      variety: 'Silver',
      countingUnit: 'WEIGHT',
      weightData: { weight: 600, unit: 'KILOGRAM' },
      batchAllocation: 'FIRST_IN_FIRST_OUT',
      harvestBatchDateFrom: `${year}-01-01`,
    },
  });

  const answers = await Promise.all(fieldIds.map((id) => read(id)));
  const costs = answers.map(({ hours, products }) => sum(hours.workLogsCosts) + sum(products.productsCosts));
  expect(costs).toEqual([2840, 710]);
  expect(answers.map(({ compliance }) => compliance.sprayIngredients)).toEqual(
    [0, 1].map(() => [{ ingredientName: 'Sulfur', unit: 'KG_PER_HA', usedAmount: 12 }]),
  );
  const [large, small] = answers;
  expect(sum(large.sales) - costs[0]).toBe(4360);
  expect(sum(small.sales)).toBe(0);
  expect(large).toMatchObject({
    hours: {
      missingPricePerHour: false,
      workLogsCosts: [{ totalCost: 2000, currency: 'NOK', month: `${year}-06-01` }],
    },
    products: { missingProductPrice: false, productsCosts: [{ totalCost: 840, month: `${year}-06-01` }] },
    yields: [{ totalAmount: 900, firstHarvestDate: `${year}-09-01`, varieties: [{ name: 'Silver', amount: 900 }] }],
    worked: [{ totalAmount: 8, firstWorkLogDate: day, hoursPerWorkType: [{ workType: 'Spray', amount: 8 }] }],
  });
});

test('who sells half of his field has not doubled what it yielded, took and cost until then', async () => {
  const { buy, spray, work, setPrice, read, fieldIds, context, farm, store, ask } = openOrchards();
  const [fieldId] = fieldIds;
  const pick = (date: string, weight: number) =>
    addHarvest(context, farm, {
      date,
      fieldIds: [fieldId],
      categoryId: categoryId('GLOBAL', 'apple'),
      variety: 'Silver',
      quality: 4,
      countingUnit: 'WEIGHT',
      weightData: { weight, unit: 'KILOGRAM' },
    });
  const redraw = (side: number, wasDrawnWrong = false) => {
    const corners = [[0, 0], [side, 0], [side, side], [0, side], [0, 0]]; // prettier-ignore
    const polygon = [corners.map(([x, y]) => ({ x: x / 111_195, y: y / 111_195 }))];
    const { numberOfPlants } = store.get(FIELDS, fieldId)!;
    const input = { name: 'Half', fieldType: 'FIELD', geometryInput: { polygon }, wasDrawnWrong, numberOfPlants };
    return ask(
      `mutation ($farm: ID!, $id: ID!, $input: FieldUpdateInput!) { editField(locationId: $farm, id: $id, input: $input) { id } }`,
      { farm, id: fieldId, input },
    );
  };
  const areas = async () => {
    const { yields, worked, hours, products } = await read(fieldId);
    const seasons = [...yields, ...worked, ...hours.workLogsCosts, ...products.productsCosts];
    return seasons.map(({ areaSize }: { areaSize: number }) => Math.round(areaSize / 1000) / 10);
  };
  await setPrice({ pricePerHour: 250 });
  await buy();
  await spray(day, 10, [fieldId]);
  await work(8, { fieldIds: [fieldId] });
  pick(`${year - 1}-09-01`, 16_000);
  store.change(FIELDS, fieldId, { numberOfPlants: 800 });
  await redraw(60);
  await redraw(100, true); // less was sold than that
  expect(store.get(FIELDS, fieldId)!.numberOfPlants).toBeCloseTo(500, -1);
  pick(`${year}-09-01`, 16_000); // entered late
  expect(await areas()).toEqual([1.6, 1.6, 1.6, 1.6, 1.6]);

  // Half a season on each: 10 tons a hectare, and 6 more
  const [former] = store.get(FIELDS, fieldId)!.formerAreas!;
  store.change(FIELDS, fieldId, { formerAreas: [{ ...former, until: `${year}-09-15` }] });
  pick(`${year}-10-01`, 6000);
  const [{ totalAmount, areaSize }] = (await read(fieldId)).yields;
  expect((totalAmount / areaSize) * 10_000).toBeCloseTo(16_000, -2);

  store.change(FIELDS, fieldId, { formerAreas: [] });
  store.change(FIELDS, fieldId, { numberOfPlants: 800 });
  await redraw(50, true);
  expect(store.get(FIELDS, fieldId)!.numberOfPlants).toBe(800); // who corrects the outline has counted them right
  await redraw(200, true);
  expect(await areas()).toEqual([4, 4, 4, 4, 4]);
});

test('sprayed a third time where the label allows two: the tank mix had warned, and the record says "3 of 2"', async () => {
  const { spray, read, fieldIds, ask, farm, treatment, store } = openOrchards({
    maxApplicationsVegetation: 2,
    maxApplicationsCategory: 0, // nobody has typed one
    maxVolumePerSeason: 45_000,
    maxVolumePerSeasonUnit: 'GRAM_PER_HECTARE',
  });
  const standing = async () => (await read(fieldIds[0], today, today, year + 1)).compliance.productCompliance[0];
  await spray(today);
  await spray(today);
  expect(await standing()).toMatchObject({ appliedTreatmentsCount: 2, maxAllowedTreatments: 2, hasViolation: false });
  const { getProductFieldAlerts } = await ask(
    `query ($farm: ID!, $id: ID!, $fields: [ID!]!) { getProductFieldAlerts(locationId: $farm, treatmentId: $id, fieldIds: $fields) {
      maxApplicationsAlerts { allowedMaxApplications actualApplications } } }`,
    { farm, id: treatment.id, fields: [fieldIds[0]] },
  );
  expect(getProductFieldAlerts.maxApplicationsAlerts).toEqual([{ allowedMaxApplications: 2, actualApplications: 2 }]);

  await spray(today);
  const broken = {
    productName: 'Sulfur 800',
    appliedTreatmentsCount: 3,
    maxAllowedTreatments: 2,
    appliedVolume: 45, // at the limit, and not beyond
    maxAllowedVolume: 45,
    volumeUnit: 'KILOGRAM_PER_HECTARE',
    hasViolation: true,
  };
  expect(await standing()).toEqual(broken);

  // What is corrected today was another label then.
  store.change(TREATMENTS, treatment.id, { maxApplicationsVegetation: 9, maxVolumePerSeason: 1 });
  expect(await standing()).toEqual(broken);
});

test('a product over its volume, and one without any limit', async () => {
  const limited = openOrchards({ maxVolumePerSeason: 20, maxVolumePerSeasonUnit: 'KILOGRAM_PER_HECTARE' });
  await limited.spray();
  await limited.spray(`${year}-07-01`);
  expect((await limited.read()).compliance.productCompliance).toMatchObject([
    {
      appliedVolume: 30,
      maxAllowedVolume: 20,
      appliedTreatmentsCount: 2,
      maxAllowedTreatments: null,
      hasViolation: true,
    },
  ]);
  const free = openOrchards();
  await free.spray();
  expect((await free.read()).compliance.productCompliance).toMatchObject([
    { appliedVolume: 15, maxAllowedVolume: null, volumeUnit: 'KILOGRAM_PER_HECTARE', hasViolation: false },
  ]);
});

test.each([
  ['those that were sprayed, also once they are cut', [3, 2, 1]],
  ['those of today where nobody had measured them', [null, null, 2.4]],
])('a limit by the height of the trees goes by %s', async (_, heights) => {
  const { spray, read, fieldIds, store } = openOrchards({
    maxVolumePerSeason: 10,
    maxVolumePerSeasonUnit: 'KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT',
  });
  for (const [index, plantHeight] of heights.entries()) {
    store.change(FIELDS, fieldIds[0], { plantHeight });
    if (index < 2) await spray(day, 12);
  }
  expect((await read()).compliance.productCompliance).toMatchObject([
    { appliedVolume: 24, maxAllowedVolume: 24, volumeUnit: 'KILOGRAM_PER_HECTARE', hasViolation: false },
  ]);
});

test('a product that a field got for two crops in one year is told whole, without the limit of either', async () => {
  const { store, farm, product, fieldIds, spray, createJob, finishJob, read } = openOrchards({
    maxApplicationsVegetation: 2,
  });
  await spray(today);
  const rate = { amount: 5, unit: OWN_RATE.unit, maxApplicationsVegetation: 3 };
  const forPlums = { ...rate, categoryId: categoryId('GLOBAL', 'plum'), farmId: farm, productId: product.id };
  const { id: originalTreatmentId } = store.add(TREATMENTS, forPlums);
  const treatments = [{ originalTreatmentId, amount: rate.amount, unit: rate.unit }];
  await finishJob((await createJob({ jobType: 'SPRAYING', fields: fieldIds, treatments })).id);
  expect((await read(fieldIds[0], today, today, year + 1)).compliance.productCompliance).toMatchObject([
    { appliedTreatmentsCount: 2, maxAllowedTreatments: null, appliedVolume: 20, hasViolation: false },
  ]);
});

test('a label counts a product as often as it was used, be it from the farm’s copy of it or from another one', async () => {
  const label = { ...OWN_RATE, maxApplicationsVegetation: 2, takenFromId: 'registered use' };
  const { store, me, product, fieldIds, spray, createJob, finishJob, read } = openOrchards(label);
  await spray(today);
  await spray(today);
  const { id: _, farmId: __, ...sulfur } = store.change(PRODUCTS, product.id, { takenFromId: 'offer' });
  const { id: productId } = store.add(PRODUCTS, { ...sulfur, accountId: me });
  const { id: originalTreatmentId } = store.add(TREATMENTS, { ...label, accountId: me, productId });
  const treatments = [{ originalTreatmentId, ...OWN_RATE }];
  await finishJob((await createJob({ jobType: 'SPRAYING', fields: fieldIds, treatments })).id);
  expect((await read(fieldIds[0], today, today, year + 1)).compliance.productCompliance).toMatchObject([
    { appliedTreatmentsCount: 3, maxAllowedTreatments: 2, appliedVolume: 45, hasViolation: true },
  ]);
});

test('at the limit of a label is not beyond it, also on a farm that reads it in pounds', async () => {
  const { store, farm, spray, read } = openOrchards({
    maxVolumePerSeason: 24,
    maxVolumePerSeasonUnit: 'KILOGRAM_PER_HECTARE',
  });
  store.change(FARMS, farm, { areaUnit: 'ACRES' });
  await spray(day, 12);
  await spray(`${year}-07-01`, 12);
  expect((await read()).compliance.productCompliance).toMatchObject([
    { appliedVolume: expect.closeTo(21.412, 3), volumeUnit: 'POUND_PER_ACRE', hasViolation: false },
  ]);
});

test('work without a job counts where the timesheet says, without its lunch; days count whole', async () => {
  const { work, setPrice, read, fieldIds } = openOrchards();
  await setPrice({
    pricePerHour: 100,
    subtractLunchTime: true,
    minDurationForSubtractingLunch: 300,
    lunchTimeDuration: 60,
  });
  await work(6, { fieldIds, workLogs: [{ workType: 'Other', duration: 360 }] });
  const costOf = async (...days: string[]) => sum((await read(fieldIds[0], ...days)).hours.workLogsCosts);
  expect(await costOf()).toBe(400);
  expect(await costOf(day, day)).toBe(400);
  expect(await costOf(`${year}-01-01`, addDays(day, -1))).toBe(0);
  expect((await read()).worked).toMatchObject([{ totalAmount: 4 }]);
});

test('whoever takes a field of his job out of his hours has none there, and one that joins the job later has its part', async () => {
  const { store, farm, me, ask, spray, updateJob, work, read, fieldIds } = openOrchards();
  const workLogs = [{ workType: 'Spray', duration: 600, jobId: await spray() }];
  const told = { fieldIds: fieldIds.slice(0, 1), workLogs };
  const [{ id }] = (await work(10, told)).submitTimesheets;
  const { id: _, ...field } = store.get(FIELDS, fieldIds[1])!;
  const forgotten = store.add(FIELDS, field).id;
  const readHours = async () => {
    const answers = await Promise.all([...fieldIds, forgotten].map((id) => read(id)));
    return answers.map(({ worked }) => worked[0]?.totalAmount ?? 0);
  };
  expect(await readHours()).toEqual([10, 0, 0]);
  await updateJob(workLogs[0].jobId, { fields: [...fieldIds, forgotten] });
  expect(await readHours()).toEqual([8, 0, 2]);
  const { startTime, endTime } = store.get(TIMESHEETS, id)!;
  await ask(EDIT, { farm, input: [{ ...told, id, startTime, endTime, teamLeadId: me, comment: 'Windy' }] });
  expect(await readHours()).toEqual([8, 0, 2]);
});

test('older hours, which tell only where somebody was, cost nothing elsewhere, also once they are corrected', async () => {
  const { store, farm, me, ask, spray, read, fieldIds } = openOrchards();
  const workLogs = [{ workType: 'Spray', duration: 600, jobId: await spray() }];
  const times = { startTime: `${day}T04:00:00Z`, endTime: `${day}T14:00:00Z` };
  const told = { ...times, teamLeadId: me, fieldIds: fieldIds.slice(0, 1), workLogs };
  const { id } = store.add(TIMESHEETS, { ...told, farmId: farm, workLogs: [{ id: '', ...workLogs[0] }] });
  expect((await read()).worked).toMatchObject([{ totalAmount: 10 }]);
  await ask(EDIT, { farm, input: [{ ...told, id, comment: 'Windy' }] });
  expect((await read()).worked).toMatchObject([{ totalAmount: 10 }]);
});

test('a field that is deleted before the hours of its job are entered keeps its part of them: nobody could name it', async () => {
  const { farm, ask, spray, work, read, fieldIds } = openOrchards();
  const workLogs = [{ workType: 'Spray', duration: 600, jobId: await spray() }];
  await ask('mutation ($farm: ID!, $id: ID!) { deleteField(locationId: $farm, id: $id) { id } }', {
    farm,
    id: fieldIds[1],
  });
  await work(10, { fieldIds: fieldIds.slice(0, 1), workLogs });
  expect((await read()).worked).toMatchObject([{ totalAmount: 8 }]);
});

test('a bill that is entered after the work counts all the same', async () => {
  const { buy, spray, read } = openOrchards();
  await spray();
  await buy();
  expect((await read()).products).toMatchObject({ missingProductPrice: false, productsCosts: [{ totalCost: 840 }] });
});

test('what a field got by the tree has its cost, also beside one whose trees are not counted', async () => {
  const { buy, spray, read, store, fieldIds } = openOrchards();
  [24_000, null].forEach((numberOfPlants, index) => store.change(FIELDS, fieldIds[index], { numberOfPlants }));
  await buy();
  await spray(day, 1, fieldIds, 'GRAM_PER_PLANT');
  expect((await read()).products).toMatchObject({ missingProductPrice: false, productsCosts: [{ totalCost: 840 }] });
});

test('a label counts the treatments of one season, also where that lasts over New Year', async () => {
  const { store, farm, spray, read } = openOrchards({ maxApplicationsVegetation: 3 });
  for (const one of [`${year - 1}-11-05`, `${year - 1}-12-10`, `${year}-01-10`, `${year}-01-25`]) await spray(one);
  const countIn = async (inYear: number) => {
    const { compliance } = await read(undefined, undefined, undefined, inYear);
    return compliance.productCompliance.map((one: any) => [one.appliedTreatmentsCount, one.hasViolation]);
  };
  expect(await Promise.all([countIn(year - 1), countIn(year)])).toEqual([[[2, false]], [[2, false]]]);
  store.change(FARMS, farm, { seasonCutoffDate: '07-01' });
  expect(await Promise.all([countIn(year - 1), countIn(year)])).toEqual([[[4, true]], []]);
});

test('what has no price is said to be missing', async () => {
  const { spray, work, read, fieldIds, setPrice } = openOrchards();
  await setPrice({ pricePerHour: null });
  await spray();
  await work(1, { fieldIds });
  expect(await read()).toMatchObject({
    hours: { missingPricePerHour: true, workLogsCosts: [] },
    products: { missingProductPrice: true, productsCosts: [] },
  });
});

test.each<[AccountRoleEnum, boolean]>([
  ['ADVISOR', true],
  ['DRIVER', false],
])('%s: what was done to a field, and not what it earns', async (role, canSeeTreatments) => {
  const { store, farm, fieldIds, spray } = openOrchards();
  await spray();
  const { ask } = openBackend(role === 'ADVISOR' ? 'advisor' : 'crew', store);
  const query = (name: string, args: string, answer: string) =>
    ask(`{ ${name}(locationId: "${farm}", ${args}) ${answer} }`).then(
      (data) => data[name],
      () => 'refused',
    );
  const complianceOf = (id: string) =>
    query(
      'getFieldCompliance',
      `input: { fieldId: "${id}", seasonYear: ${year} }`,
      '{ productCompliance { productName } }',
    );
  expect(await complianceOf(fieldIds[0])).toEqual(
    canSeeTreatments ? { productCompliance: [{ productName: 'Sulfur 800' }] } : 'refused',
  );
  const barley = store.first(FIELDS, { farmId: farm, name: 'Bekkeåkeren' })!.id;
  if (canSeeTreatments) expect(await complianceOf(barley)).toEqual({ productCompliance: [] });
  expect(await query('getFieldHarvestPerSeason', `fieldId: "${fieldIds[0]}"`, '{ totalAmount }')).toBe('refused');
});

test('the hours of two hundred people in a summer are added up in a moment', async () => {
  const { store, farm, field, ask } = openJobs('manager');
  const id = field('Eplehagen øst');
  const { id: _, ...timesheet } = store.first(TIMESHEETS, { farmId: farm })!;
  const worked = { ...timesheet, fieldIds: [id], startTime: `${day}T06:00:00`, endTime: `${day}T14:00:00` };
  const workLogs = ['Picking', 'Pruning'].map((workType) => ({ id: '0', workType, duration: 14_400 }));
  const begun = performance.now();
  store.atomic(() => {
    for (let count = 0; count < 12_000; count++) store.add(TIMESHEETS, { ...worked, workLogs });
  });
  const start = performance.now();
  const source =
    'query ($farm: ID!, $id: ID!) { getFieldWorkHoursPerSeason(locationId: $farm, fieldId: $id) { totalAmount } }';
  const { getFieldWorkHoursPerSeason: seasons } = await ask(source, { farm, id });
  expect(performance.now() - start).toBeLessThan(20 * (start - begun)); // it took ninety times as long
  const amounts: number[] = seasons.map((season: { totalAmount: number }) => season.totalAmount);
  expect(Math.max(...amounts)).toBeGreaterThan(12_000 * 7);
});
