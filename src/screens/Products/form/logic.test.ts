import { expect, test } from 'vitest';
import type { VarietyCategory } from '@/farm/fields/types';
import type { IngredientValues, ProductFormValues } from '@/farm/products/form/productValues';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { getIngredientUnits, makeIngredients } from './ingredients/logic';
import { isProductComplete, losesIngredients } from './product/logic';
import { EMPTY_PRODUCT } from './store';
import { getCropOptions, isTreatmentComplete } from './treatment/logic';

test.each<[missing: string, values: Partial<TreatmentFormValues>, isComplete: boolean]>([
  ['nothing', {}, true],
  ['a rate', { amount: '' }, false],
  ['a rate that is a number', { amount: '1 l' }, false],
  ['a unit', { unit: undefined }, false],
  ['a crop', { categoryId: '' }, false],
  ['the unit of a volume', { maxVolume: '3' }, false],
  ['the volume of a unit', { maxVolumePerSeasonUnit: 'LITER_PER_HECTARE' }, false],
  ['nothing of a limit', { maxVolume: '0', maxVolumeUnit: 'LITER_PER_HECTARE' }, true],
  ['whole days', { withholdingPeriod: '7,5' }, false],
])('a treatment that lacks %s', (_, values, isComplete) => {
  const treatment: TreatmentFormValues = { categoryId: 'apple', amount: '1,5', unit: 'LITER_PER_HECTARE' };
  expect(isTreatmentComplete({ ...treatment, ...values })).toBe(isComplete);
});

test('a treatment is offered the crops of the farm and its own, an official one its own alone', () => {
  const [apple, pear] = ['Apple', 'Pear'].map((name) => ({ id: name, name, localizedName: name }) as VarietyCategory);
  const names = (values: Partial<TreatmentFormValues>) =>
    getCropOptions([apple], { categoryId: '', amount: '', ...values }).map(({ value }) => value);
  expect(names({})).toEqual(['Apple']);
  expect(names({ treatmentCategory: pear })).toEqual(['Apple', 'Pear']);
  expect(names({ treatmentCategory: { ...apple, id: '515', discriminator: 'SWISS' } })).toEqual(['Apple']);
  expect(names({ treatmentCategory: pear, governmentTreatmentId: '7' })).toEqual(['Pear']);
});

test('a product needs a name, and on farms of the Spanish registry all that the registry asks for', () => {
  const isComplete = (values: Partial<ProductFormValues>, isRegistryFarm = false) =>
    isProductComplete({ ...EMPTY_PRODUCT, name: 'Compost', ...values }, isRegistryFarm);
  const registered = { manufacturerName: 'Abonos', traderRegistrationNumber: 'F-12', fertilizerMaterialId: '3' };
  expect([isComplete({}), isComplete({ name: ' ' }), isComplete({ reEntryInterval: '2 d' })]).toEqual([
    true,
    false,
    false,
  ]);
  expect([isComplete(registered, true), isComplete({ ...registered, organicCarbon: '0' }, true)]).toEqual([
    false,
    true,
  ]);
});

test('only a change between fertilizers and others costs the ingredients', () => {
  const product: ProductFormValues = { name: '', type: 'HERBICIDE', ingredients: [{ name: 'Glyphosate' }] };
  expect(losesIngredients(product, 'FUNGICIDE')).toBe(false);
  expect(losesIngredients(product, 'FERTILIZER')).toBe(true);
  expect(losesIngredients({ ...product, ingredients: [] }, 'FERTILIZER')).toBe(false);
});

test.each<[row: string, values: Partial<IngredientValues>, isComplete: boolean]>([
  ['1.5', { amount: '1.5' }, true],
  ['.5', { amount: '.5' }, true],
  ['1,5', { amount: '1,5' }, true],
  ['0', { amount: '0' }, false],
  ['-2', { amount: '-2' }, false],
  ['abc', { amount: 'abc' }, false],
  ['no amount', { amount: undefined }, false],
  ['no unit', { unit: undefined }, false],
  ['a blank name', { name: ' ' }, false],
])('an ingredient with %s', (_, values, isComplete) => {
  const row = { name: 'Sulphur', amount: '1', unit: 'g/L', active: true, ...values };
  expect(makeIngredients([row], 'FUNGICIDE') !== null).toBe(isComplete);
});

test('a fertilizer names elements, and an adjuvant has no active substances', () => {
  const row = { name: ' Oil ', amount: ' 2 ', unit: 'g/Kg', groupName: ' ' };
  expect(makeIngredients([row], 'FERTILIZER')).toBeNull();
  expect(makeIngredients([{ ...row, name: '', fertilizerElement: 'ZINC' }], 'FERTILIZER')).toHaveLength(1);
  expect(makeIngredients([{ name: '', active: true }, row], 'ADJUVANT')).toMatchObject([
    { name: 'Oil', amount: '2', groupName: undefined },
  ]);
  expect(getIngredientUnits(false, 'FERTILIZER')).toEqual(['g/Kg']);
  expect(getIngredientUnits(true, 'FUNGICIDE')).toEqual(['lbs/gal', 'oz/lb']);
});
