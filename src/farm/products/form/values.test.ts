import { expect, test } from 'vitest';
import type * as Api from '@/core/graphql/api';
import { getPlantMilestones, startRangeAt } from '../developmentStages';
import {
  createProductInputProps,
  createUpdateProductInputProps,
  createUpdateProductInputToStoreValues,
  type ProductFormValues,
} from './productValues';
import { isDecimalText } from './texts';
import { treatmentsToApiValue, treatmentsToStoreValue, type TreatmentFormValues } from './treatmentValues';

/** As it travels: what is undefined does not */
const sent = (input: object) => JSON.parse(JSON.stringify(input));

const apple = { id: 'global-apple', name: 'Apple' } as Api.VarietyCategoryFragment;
const aphids = { id: '7', name: 'Aphids' } as Api.CauseFragment;

const label = {
  amount: 0.125,
  unit: 'LITER_PER_HECTARE',
  waterMin: 200,
  waterMax: 0,
  waterUnit: 'LITER_PER_HECTARE',
  withholdingPeriod: 0,
  maxApplicationsVegetation: 3,
  maxApplicationsCategory: null,
  maxApplicationsCause: 1,
  applicationInterval: 7,
  maxVolume: 1.5,
  maxVolumeUnit: 'LITER_PER_HECTARE',
  maxVolumePerSeason: null,
  maxVolumePerSeasonUnit: null,
  plantMilestones: ['BUDBURST', 'LEAF_OUT', 'FLOWERING'],
  registrationNumber: 'A-17',
  licenseExpirationDate: '2027-05-01T00:00:00',
  areaOfApplication: 'Open field',
  cultivationType: 'Organic',
  regulations: ['Keep 5 m from open water'],
  governmentTreatmentId: 'de-12',
} satisfies Partial<Api.TreatmentProductFragment>;
const treatment: Api.TreatmentProductFragment = {
  id: '1',
  varietyCategory: apple,
  treatmentCauses: [aphids],
  ...label,
};

test('a stored treatment that nobody touched goes back as it came, a waiting time of 0 days too', () => {
  const stored = Object.fromEntries(Object.entries(label).filter(([, value]) => value !== null));
  expect(treatmentsToStoreValue(treatment)).toMatchObject({ amount: '0.125', withholdingPeriod: '0', waterMax: '0' });
  expect(sent(treatmentsToApiValue(treatmentsToStoreValue(treatment)))).toEqual({
    ...stored,
    categoryId: 'global-apple',
    causeIds: ['7'],
  });
});

test.each<[text: string, values: Partial<TreatmentFormValues>, input: object]>([
  ['a decimal comma', { amount: '1,5', maxVolume: ',5' }, { amount: 1.5, maxVolume: 0.5 }],
  [
    'whole days',
    { withholdingPeriod: '14', applicationInterval: 'abc' },
    { withholdingPeriod: 14, applicationInterval: null },
  ],
  ['a unit without its volume', { maxVolumeUnit: 'LITER_PER_HECTARE' }, {}],
  [
    'a date, a unit and a number that were emptied',
    { licenseExpirationDate: '', registrationNumber: '', waterMin: '' },
    {},
  ],
  ['no causes', { treatmentCauses: [] }, { causeIds: [] }],
])('%s', (_, values, input) => {
  const form: TreatmentFormValues = { categoryId: 'global-apple', amount: '2', ...values };
  expect(sent(treatmentsToApiValue(form))).toEqual({
    categoryId: 'global-apple',
    amount: 2,
    plantMilestones: [],
    ...input,
  });
});

test('a range of stages has no gaps, and a new beginning takes out the end that it has passed', () => {
  expect(getPlantMilestones('FLOWERING', 'LEAF_COLORATION')).toEqual([
    'FLOWERING',
    'FRUIT_RIPENING',
    'LEAF_COLORATION',
  ]);
  expect(getPlantMilestones('FLOWERING')).toEqual(['FLOWERING']);
  expect([
    getPlantMilestones(),
    getPlantMilestones(null, 'LEAF_FALL'),
    getPlantMilestones('LEAF_FALL', 'BUDBURST'),
  ]).toEqual([[], [], []]);
  expect(startRangeAt('LEAF_FALL', 'FLOWERING')).toEqual({
    plantMilestonesFrom: 'LEAF_FALL',
    plantMilestonesTo: undefined,
  });
  expect(startRangeAt('FLOWERING', 'FLOWERING').plantMilestonesTo).toBe('FLOWERING');
  const range = treatmentsToStoreValue({ ...treatment, plantMilestones: ['HIBERNATION_END', 'BUDBURST', 'FLOWERING'] });
  expect(treatmentsToApiValue(range).plantMilestones).toEqual(['BUDBURST', 'LEAF_OUT', 'FLOWERING']);
});

test('a new product carries its details, its ingredients with a name or an element, and its treatment', () => {
  const product: ProductFormValues = {
    name: 'Compost',
    type: 'FERTILIZER',
    reEntryInterval: '0',
    organicCarbon: '12,5',
    note: '',
    licenseExpirationDate: undefined,
    ingredients: [
      { name: '', amount: '4,2', unit: 'g/Kg', active: false, fertilizerElement: 'NITROGEN' },
      { name: '', amount: '1', unit: 'g/Kg' },
    ],
  };
  const treatment: TreatmentFormValues = { categoryId: 'global-apple', amount: '2', unit: 'TON_PER_HECTARE' };
  expect(sent(createProductInputProps(product, treatment))).toEqual({
    name: 'Compost',
    type: 'FERTILIZER',
    productSpec: { reEntryInterval: 0, organicCarbon: 12.5 },
    ingredients: [{ amount: 4.2, unit: 'g/Kg', active: false, fertilizerElement: 'NITROGEN' }],
    treatments: [{ categoryId: 'global-apple', amount: 2, unit: 'TON_PER_HECTARE', plantMilestones: [] }],
  });
});

test('a stored product goes back with its zeros, and without what only the server keeps', () => {
  const productSpec = {
    reEntryInterval: 0,
    organicCarbon: 0,
    fracNumber: 'M2',
    fertilizerMaterial: { id: '3', name: 'Manure' },
  };
  const ingredient = {
    id: '5',
    name: 'Sulphur',
    amount: 0,
    unit: 'g/L',
    active: true,
    organicAmount: 3,
    organicUnit: 'g/L',
  };
  const stored = {
    name: 'Thiosul',
    type: 'FUNGICIDE',
    productSpec,
    ingredients: [ingredient],
    governmentProductSpec: null,
  };
  const values = createUpdateProductInputToStoreValues(stored as unknown as Api.ProductFragment);
  expect(values).toMatchObject({ reEntryInterval: '0', organicCarbon: '0' });
  expect(sent(createUpdateProductInputProps(values))).toEqual({
    name: 'Thiosul',
    type: 'FUNGICIDE',
    productSpec: { reEntryInterval: 0, organicCarbon: 0, fracNumber: 'M2', fertilizerMaterialId: '3' },
    ingredients: [{ name: 'Sulphur', amount: 0, unit: 'g/L', active: true }],
  });
});

test('only what is a number from end to end counts as one', () => {
  expect(['1.5', '.5', '1,5', '3', ' 7 ', '0', '1 000', '1.000,5'].every(isDecimalText)).toBe(true);
  expect(['', '1 00', '-2', '2 l', 'abc', ',', '0x10'].some(isDecimalText)).toBe(false);
});
