import { expect, test } from 'vitest';
import { addDays, dayAt } from '../days';
import type { ProductTreatmentInput, ProductUnitEnum } from '../schema/types';
import { openJobs } from '../testing/openJobs';
import { CAUSES } from './causes';
import { FARMS } from './farms';
import { FIELDS } from './fields/fields';
import { officialCauseId } from './officialCauses';
import { PRODUCTS, TREATMENTS } from './products/records';
import { convertRate } from './tankMix';

const FIELD_ALERTS = `query ($farm: ID!, $id: ID!, $fields: [ID!]!) {
  getProductFieldAlerts(locationId: $farm, treatmentId: $id, fieldIds: $fields) {
    maxApplicationsAlerts { fieldName allowedMaxApplications actualApplications }
    applicationIntervalAlerts { fieldName allowedApplicationDate }
  }
}`;
const VOLUME_ALERTS = `query ($farm: ID!, $fields: [ID!]!, $input: MaxVolumeAlertInput!) {
  one: getMaxVolumePerApplicationAlert(locationId: $farm, input: $input) {
    allowedMaxVolume allowedMaxVolumeUnit applicationRate applicationRateUnit
  }
  season: getMaxVolumePerSeasonAlert(locationId: $farm, fieldIds: $fields, input: $input) {
    fieldName allowedMaxVolume allowedMaxVolumeUnit accumulatedVolume accumulatedVolumeUnit
  }
}`;

const today = dayAt('Europe/Oslo');

/** A product with this label, and two orchards of which the first can be treated with it. */
function openLabel(label: Partial<ProductTreatmentInput>) {
  const jobs = openJobs('manager');
  const { store, farm, field, ask } = jobs;
  const owner = { farmId: farm };
  const product = store.add(PRODUCTS, { ...owner, name: 'Test', type: 'FUNGICIDE', ingredients: [] });
  const rate = { amount: 1, unit: 'LITER_PER_HECTARE' as ProductUnitEnum };
  const { id } = store.add(TREATMENTS, { ...rate, ...label, ...owner, productId: product.id });
  const fields = [field('Eplehagen øst'), field('Eplehagen vest')];
  return {
    ...jobs,
    fields,
    async treat(day: string, amount = 1, unit: ProductUnitEnum = 'LITER_PER_HECTARE', causeIds: string[] = []) {
      const treatments = [{ originalTreatmentId: id, amount, unit }];
      const job = await jobs.createJob({ jobType: 'SPRAYING', fields: fields.slice(0, 1), treatments, causeIds });
      await jobs.finishJob(job.id);
      await jobs.editCompletedDate(job.id, `${day}T10:00:00`);
    },
    fieldAlerts: async () => (await ask(FIELD_ALERTS, { farm, id, fields })).getProductFieldAlerts,
    volumeAlerts: (applicationRate: number, applicationRateUnit: ProductUnitEnum, measures?: object) =>
      ask(VOLUME_ALERTS, {
        farm,
        fields,
        input: { treatmentId: id, applicationRate, applicationRateUnit, ...measures },
      }),
  };
}

test('each field is told how often it was treated in this season, and when it may be again', async () => {
  const { treat, fieldAlerts, store, farm } = openLabel({ maxApplicationsVegetation: 3, applicationInterval: 10 });
  // The season began a week ago.
  store.change(FARMS, farm, { seasonCutoffDate: addDays(today, -7).slice(5) });
  await treat(addDays(today, -8));
  await treat(addDays(today, -2));
  await treat(addDays(today, -5));
  expect(await fieldAlerts()).toEqual({
    maxApplicationsAlerts: [
      { fieldName: 'Eplehagen øst', allowedMaxApplications: 3, actualApplications: 2 },
      { fieldName: 'Eplehagen vest', allowedMaxApplications: 3, actualApplications: 0 },
    ],
    applicationIntervalAlerts: [{ fieldName: 'Eplehagen øst', allowedApplicationDate: addDays(today, 8) }],
  });
});

test('of several limits the one counts that leaves least', async () => {
  const { store } = openJobs();
  const [scab, mildew] = store.find(TREATMENTS).flatMap(({ causeIds }) => causeIds ?? []);
  const label = { maxApplicationsVegetation: 4, maxApplicationsCause: 2, causeIds: [scab, mildew] };
  const { treat, fieldAlerts } = openLabel(label);
  const standing = async () => (await fieldAlerts()).maxApplicationsAlerts[0];
  await treat(today, 1, 'LITER_PER_HECTARE', [scab]);
  expect(await standing()).toMatchObject({ allowedMaxApplications: 2, actualApplications: 1 });
  await treat(today);
  await treat(today);
  await treat(today);
  expect(await standing()).toMatchObject({ allowedMaxApplications: 4, actualApplications: 4 });
});

test('an official label counts what the farm treated under its own name for the cause', async () => {
  const { store, farm } = openJobs();
  const { id: aphids } = store.first(CAUSES, { farmId: farm, name: 'Aphids' })!;
  const causeIds = [officialCauseId('DE', 'aphids')];
  const { treat, fieldAlerts } = openLabel({ maxApplicationsVegetation: 2, maxApplicationsCause: 1, causeIds });
  await treat(today, 1, 'LITER_PER_HECTARE', [aphids]);
  const [standing] = (await fieldAlerts()).maxApplicationsAlerts;
  expect(standing).toMatchObject({ allowedMaxApplications: 1, actualApplications: 1 });
});

test('a rate above the label is told in the label’s unit, and one within it is no alert', async () => {
  const { volumeAlerts } = openLabel({ maxVolume: 2, maxVolumeUnit: 'LITER_PER_HECTARE' });
  const alert = (applicationRate: number) => ({
    allowedMaxVolume: 2,
    allowedMaxVolumeUnit: 'LITER_PER_HECTARE',
    applicationRate,
    applicationRateUnit: 'LITER_PER_HECTARE',
  });
  expect((await volumeAlerts(2000, 'MILLILITER_PER_HECTARE')).one).toBeNull();
  expect((await volumeAlerts(2500, 'MILLILITER_PER_HECTARE')).one).toEqual(alert(2.5));
  const canopy = 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT';
  expect((await volumeAlerts(1, canopy, { plantHeight: 2.8 })).one).toEqual(alert(2.8));
  expect((await volumeAlerts(1, canopy)).one).toBeNull();
  const wall = { fieldArea: 20_000, leafWallArea: 32_000 };
  expect((await volumeAlerts(1.5, 'LITER_PER_10000_SQUARE_METER_LWA', wall)).one).toEqual(alert(2.4));
  expect((await volumeAlerts(9, 'KILOGRAM_PER_HECTARE')).one).toBeNull();
});

test('the season’s volume is what the field really got, in the label’s unit', async () => {
  const label = { maxVolumePerSeason: 5000, maxVolumePerSeasonUnit: 'MILLILITER_PER_HECTARE' as ProductUnitEnum };
  const { treat, volumeAlerts, fields, store } = openLabel(label);
  await treat(today, 2);
  await treat(today, 1, 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT');
  expect(store.get(FIELDS, fields[0])!.plantHeight).toBe(2.8);
  expect((await volumeAlerts(0.2, 'LITER_PER_HECTARE')).season).toEqual([]);
  expect((await volumeAlerts(0.3, 'LITER_PER_HECTARE')).season).toEqual([
    {
      fieldName: 'Eplehagen øst',
      allowedMaxVolume: 5000,
      allowedMaxVolumeUnit: 'MILLILITER_PER_HECTARE',
      accumulatedVolume: 4800,
      accumulatedVolumeUnit: 'MILLILITER_PER_HECTARE',
    },
  ]);
});

test.each<[number, ProductUnitEnum, ProductUnitEnum, number | null]>([
  [2, 'LITER_PER_HECTARE', 'MILLILITER_PER_1000_SQUARE_METER', 200],
  [0.3, 'LITER_PER_HECTARE', 'LITER_PER_HECTARE', 0.3],
  [30, 'CUBIC_METER_PER_HECTARE', 'LITER_PER_HECTARE', 30_000],
  [150, 'GRAM_PER_100_LITER', 'KILOGRAM_PER_1000_LITER_WATER', 1.5],
  [1, 'POUND_PER_ACRE', 'KILOGRAM_PER_HECTARE', 1.1208503589],
  [5, 'GRAM_PER_PLANT', 'KILOGRAM_PER_HECTARE', 10],
  [5, 'MILLILITER_PER_100_LITER', 'LITER_PER_HECTARE', null],
  [1, 'KILOGRAM_PER_HECTARE', 'LITER_PER_HECTARE', null],
  [1, 'PIECES_PER_HECTARE', 'KILOGRAM_PER_HECTARE', null],
])('%d %s in %s', (rate, from, to, converted) => {
  expect(convertRate(rate, from, to, { areaSize: 5000, numberOfPlants: 1000 })).toBe(converted);
});
