import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import { setFarmCalendar } from '@/lib/farmCalendar';
import { setClockError } from '@/lib/steadyClock';
import { makeEquipmentInput } from './equipment';
import { leaveOutGone } from './fromJob';
import { bringToToday } from './resume';
import { useJobStore } from './store';
import {
  adjustTreatment,
  changeUnit,
  calculateTreatmentAmountWithAdjustedProductPercentage,
  makeTreatmentInput,
} from './treatments';
import type { DraftField } from './types';

const draft = () => useJobStore.getState();
const apple = { id: 'apple' } as Api.VarietyCategoryFragment;
const field = {
  id: '1',
  name: 'Nordjordet',
  geometry: [[{ x: 11, y: 60 }]],
  areaSize: 5000,
  varieties: [{ varietyCategory: apple }],
  averageDistanceBetweenRows: 3.5,
} as DraftField;
const scab = { id: 'scab', name: 'Apple scab' } as Api.CauseFragment;
const treatment = (more = {}) => ({
  id: 't',
  name: 'Delan',
  amount: '2000',
  unit: 'MILLILITER_PER_HECTARE' as Api.ProductUnitEnum,
  originalProduct: { id: 'p', name: 'Delan' },
  originalTreatment: { id: 'rule', varietyCategory: apple, ...more },
});
const stage = (categoryId: string) => ({
  categoryId,
  bbchStageId: `${categoryId}-65`,
  categoryName: '',
  bbchCode: 65,
  groupCode: 6,
  stageName: 'Full bloom',
});

beforeEach(() => draft().resetStore());

test('a new draft is due today, whenever it was begun, and is a record of its own', () => {
  vi.useFakeTimers({ now: new Date(2026, 4, 3, 23, 50) });
  draft().resetStore();
  const { recordKey, dueDate } = draft();
  expect(dueDate).toBe('2026-05-03');
  vi.setSystemTime(new Date(2026, 4, 4, 0, 10));
  draft().resetStore();
  expect(draft().dueDate).toBe('2026-05-04');
  expect(draft().recordKey).not.toBe(recordKey);
  vi.useRealTimers();
});

test.each([
  ['in an office hours east of the farm', 0],
  ['on a phone whose clock is three hours ahead', 3 * 3_600_000],
])('a job that was left for a night is due today, also %s', (_, aheadMs) => {
  vi.stubEnv('TZ', 'America/New_York');
  setFarmCalendar({ timeZone: 'America/Los_Angeles', isImperial: true });
  onTestFinished(() => {
    vi.unstubAllEnvs();
    setFarmCalendar(undefined);
    setClockError(0);
  });
  vi.useFakeTimers({ now: Date.parse('2026-05-03T23:00:00-07:00') + aheadMs });
  setClockError(aheadMs);
  const leftAt = Date.now();
  useJobStore.getState().resetStore();
  vi.setSystemTime(Date.parse('2026-05-04T08:00:00-07:00') + aheadMs);
  bringToToday(leftAt);
  expect(useJobStore.getState()).toMatchObject({ dueDate: '2026-05-04', movedFrom: '2026-05-03' });
});

test('the input has what belongs to the type of job', () => {
  draft().setFields([field]);
  draft().setCauses([scab]);
  draft().setBbchStages([stage('apple'), stage('barley')]); // barley's field has left the job
  const spraying = draft().createJobInput(true);
  expect(spraying).toMatchObject({
    fields: ['1'],
    causeIds: ['scab'],
    assignedAccountId: null,
    bbchStages: [{ categoryId: 'apple', bbchStageId: 'apple-65' }],
  });
  for (const absent of ['equipment', 'startDate', 'completedDate', 'sowPlant', 'subscriberPlan', 'harvestCountingUnit'])
    expect(spraying).not.toHaveProperty(absent);

  draft().setJobType(JobTypeEnum.Fertilizer);
  expect(draft().createJobInput(true)).toMatchObject({ subscriberPlan: true, residuesR10PermitNumber: 0 });
  expect(draft().createJobInput(false)).not.toHaveProperty('subscriberPlan');

  draft().setJobType(JobTypeEnum.Harvest);
  expect(draft().createJobInput(false)).not.toHaveProperty('harvestCountingUnit');
  draft().setHarvestCountingUnit('WEIGHT');
  expect(draft().createJobInput(false)).toMatchObject({ harvestCountingUnit: 'WEIGHT' });
  expect(draft().createJobInput(false)).not.toHaveProperty('bbchStages');
});

test('seed is sent once its amount and unit are known', () => {
  draft().setSowPlantSeed({ amount: 3 });
  expect(draft().sowPlant).toBeNull();
  draft().setJobType(JobTypeEnum.SowPlant);
  draft().setSowPlant({
    newFieldType: 'ROWS',
    seed: { amount: 0, unit: 'KILOGRAM_PER_HECTARE' as Api.SowUnitEnum, name: '' },
    varieties: [{ id: '7', isNew: false, name: 'Gala', categoryId: 'apple', percentage: 100, sowDate: '2026-05-03' }],
    selectedCategoryId: null,
    newVarietyName: '',
    showSeedDetails: false,
    newVarietyIdentifier: '',
  });
  expect(draft().createJobInput(false)).not.toHaveProperty('sowPlant');
  draft().setSowPlantSeed({ amount: 1.5 });
  const { sowPlant } = draft().createJobInput(false);
  expect(sowPlant?.seed.amount).toBe(1.5);
  expect(sowPlant?.varieties[0]).not.toHaveProperty('isNew');
  expect(sowPlant?.varieties[0]).not.toHaveProperty('id');
});

test('typed rates reach the server as numbers', () => {
  expect(makeTreatmentInput({ ...treatment(), amount: '1,5' })).toMatchObject({ amount: 1.5 });
  expect(makeEquipmentInput({ id: '1' })).toEqual({ equipmentId: '1' });
  const rate = { value: '12,5', unit: 'LITER_PER_HECTARE' as Api.EquipmentRateUnitEnum };
  expect(makeEquipmentInput({ id: 'copy', equipmentId: '1', rate })).toEqual({
    equipmentId: '1',
    rate: { ...rate, value: '12.5' },
  });
});

test('a dose that is adjusted to the trees starts from what was typed, in its unit', () => {
  const adjust = calculateTreatmentAmountWithAdjustedProductPercentage;
  expect([adjust(2, 100), adjust(2, 0), adjust(2, 400), adjust(1.5, 150), adjust(3, 50)]).toEqual([
    '2',
    '1',
    '5',
    '1.88',
    '2.25',
  ]);
  expect([adjust(1.333, 100), adjust(0.01, 0), adjust(0.05, 150)]).toEqual(['1.33', '0.005', '0.0625']);

  draft().setTreatments([treatment()]);
  draft().setAdjustedProductsPercentage(200);
  expect(draft().treatments[0]).toMatchObject({ amount: '3000', unit: 'MILLILITER_PER_HECTARE' });
  draft().setTreatments([...draft().treatments]);
  draft().setAdjustedProductsPercentage(0);
  expect(draft().treatments[0].amount).toBe('1000');
  draft().setTreatments([{ ...draft().treatments[0], amount: '1.5' }]); // typed anew
  expect(draft().adjustedProductsPercentage).toBe(100);
  draft().setAdjustedProductsPercentage(200);
  expect(draft().treatments[0].amount).toBe('2.25');

  // In the preview somebody adds a product that he had forgotten, and adjusts the mix anew for it.
  draft().setTreatments([...draft().treatments, treatment()]);
  expect(draft().adjustedProductsPercentage).toBe(100);
  draft().setAdjustedProductsPercentage(200);
  expect(draft().treatments.map(({ amount }) => amount)).toEqual(['2.25', '3000']);
});

test('news of a field keep its outline, and change no other field', () => {
  draft().setFields([field]);
  draft().updateField({ id: '1', numberOfPlants: 900, geometry: [] });
  draft().updateField({ id: '2', numberOfPlants: 1 });
  expect(draft().fields).toEqual([{ ...field, numberOfPlants: 900 }]);
});

const saved = {
  id: '50',
  jobType: 'MULTI_LOCATION',
  jobStatus: 'COMPLETED',
  dueDate: '2025-05-03',
  startDate: '2025-05-03T08:00:00',
  completedDate: '2025-05-03T11:00:00',
  fields: [{ id: '1', name: 'As it was', areaSize: 4800, geometry: null, varieties: null, plantHeight: null }],
  multiLocationJobType: {
    name: 'Dead trees',
    jobPoints: [
      {
        id: '9',
        point: { __typename: 'Coordinate', x: 11, y: 60 },
        completed: true,
        comment: null,
        images: null,
        field,
      },
    ],
  },
  justifications: [{ id: 'j1' }],
  adjustedProductsPercentage: null,
} as unknown as Api.JobFragment;

test("a saved job is completed from the farm's fields, and keeps its reasons", () => {
  draft().createStoreFromJobApi(saved, [field]);
  expect(draft()).toMatchObject({
    isNewJob: false,
    justificationIds: ['j1'],
    adjustedProductsPercentage: 100,
    multiLocationJob: saved,
    bbchStages: [],
  });
  expect(draft().fields).toEqual([{ ...field, name: 'As it was', areaSize: 4800 }]);
  draft().createStoreFromJobApi(saved);
  expect(draft().fields).toMatchObject([{ id: '1', geometry: [], varieties: [] }]);
});

test('a copy is a new job: due today at the earliest, with nothing done', () => {
  draft().createStoreFromJobApi(saved, [field]);
  const { recordKey } = draft();
  draft().turnIntoCopy();
  const input = draft().createJobInput(false);
  expect(input.dueDate! > '2026').toBe(true);
  expect(input).not.toHaveProperty('startDate');
  expect(input).not.toHaveProperty('completedDate');
  expect(input.multiLocationJobType?.jobPoints).toEqual([{ point: { x: 11, y: 60 }, completed: false, fieldId: '1' }]);
  expect(draft()).toMatchObject({ isNewJob: true, multiLocationJob: null });
  expect(draft().recordKey).not.toBe(recordKey);
});

test('a copy is for the fields as they are by now, as its tank mix is', () => {
  draft().createStoreFromJobApi(saved, [field]);
  expect(draft().fields).toMatchObject([{ areaSize: 4800 }]); // of the day when it was sprayed
  const drawnAnew = { ...field, areaSize: 6200 };
  expect(leaveOutGone(draft(), saved, { fields: [drawnAnew] }).fields).toEqual([drawnAnew]);
  expect(leaveOutGone(draft(), saved, { fields: [] }).fields).toEqual([]);
  expect(leaveOutGone(draft(), saved, {}).fields).toEqual(draft().fields); // not read yet
});

test('a copy is mixed for the tank that the sprayer has by now, at the rate of the job', () => {
  const measure = (tank: string, rate: string) =>
    ({ tankSize: { value: tank, unit: 'LITER' }, rate: { value: rate, unit: 'LITER_PER_HECTARE' } }) as const;
  draft().setEquipment({ id: 'copy', equipmentId: '7', ...measure('1500', '400') });
  const copy = leaveOutGone(draft(), saved, { machines: [{ id: '7', ...measure('1000', '500') }] });
  expect(makeEquipmentInput(copy.equipment)).toEqual({ equipmentId: '7', ...measure('1000', '400') });
  expect(leaveOutGone(draft(), saved, {}).equipment).toEqual(draft().equipment); // not read yet
});

test('a saved rate for smaller trees is the whole one again at 100 %', () => {
  expect(adjustTreatment({ ...treatment(), amount: '0.8' }, 100, 60).amount).toBe('1');
});

test.each([
  ['4', 'KILOGRAM_PER_HECTARE', 'GRAM_PER_1000_SQUARE_METER', '400'],
  ['0.14', 'KILOGRAM_PER_HECTARE', 'OUNCE_PER_ACRE', '1.99'],
  ['4', 'KILOGRAM_PER_HECTARE', 'POUND_PER_ACRE', '3.56'], // 3.57 would be above a label's 4 kg
  ['1.5', 'LITER_PER_HECTARE', 'MILLILITER_PER_HECTARE', '1500'],
  ['20', 'CUBIC_METER_PER_HECTARE', 'LITER_PER_HECTARE', '20000'],
  ['4', 'KILOGRAM_PER_HECTARE', 'LITER_PER_HECTARE', '4'],
  ['4', 'KILOGRAM_PER_HECTARE', 'GRAM_PER_PLANT', ''],
] as const)('the proposed %s %s are in %s: %j', (amount, from, to, converted) => {
  expect(changeUnit({ amount, unit: from }, to)).toEqual({ unit: to, amount: converted });
  expect(changeUnit({ amount, unit: from, isTyped: true }, to)).toEqual({ unit: to });
});

test('fields without rows are sprayed whole, at the rate that was typed', () => {
  draft().setFields([{ ...field, fieldType: 'ROWS' }]);
  draft().setTreatments([treatment()]);
  draft().setAdjustedProductsPercentage(150);
  draft().setAdjustedWaterPercentage(50);
  expect(draft().treatments[0].amount).toBe('2500');
  draft().setFields([{ ...field, id: '2', fieldType: 'ROWS' }]);
  expect(draft()).toMatchObject({ adjustedProductsPercentage: 150, adjustedWaterPercentage: 50 });
  draft().setFields([{ ...field, fieldType: 'FIELD' }]);
  expect(draft()).toMatchObject({ adjustedProductsPercentage: 100, adjustedWaterPercentage: 100 });
  expect(draft().treatments[0].amount).toBe('2000');
});

test('a record keeps the rate that was sprayed, also where a field without rows is added to it', () => {
  const treatments = [{ ...treatment(), amount: 2500 }] as unknown as Api.JobFragment['treatments'];
  draft().createStoreFromJobApi({ ...saved, treatments, adjustedProductsPercentage: 150 });
  draft().setFields([field, { ...field, id: '2', fieldType: 'FIELD' }]);
  expect(draft()).toMatchObject({ adjustedProductsPercentage: 150, treatments: [{ amount: '2500' }] });
});
