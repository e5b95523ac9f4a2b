import { expect, test } from 'vitest';
import {
  type EquipmentFormValues,
  getInputsForHelper,
  getRateUnits,
  getSizeUnits,
  isEquipmentValid,
  makeEquipmentInput,
  makeNewEquipmentInput,
  normalizeEquipment,
} from './logic';

const sprayer: EquipmentFormValues = {
  type: 'SPRAY_TANK',
  name: 'Sprayer',
  registrationNumber: '',
  inspectionDate: undefined,
  isOwnEquipment: true,
  size: '1500',
  rate: '12,5',
};
const spreader = { ...sprayer, type: 'FERTILIZER_SPREADER', rate: '' } as const;
const other = { ...sprayer, type: 'OTHER', size: '', rate: '' } as const;
const registered = { registrationNumber: '2600417', inspectionDate: '2025-03-18' };

test.each<[string, EquipmentFormValues, boolean, boolean]>([
  ['a sprayer', sprayer, true, false],
  ['a registered sprayer', { ...sprayer, ...registered }, true, true],
  ['a sprayer without a rate', { ...sprayer, ...registered, rate: '' }, false, false],
  ['a sprayer with a rate of 0', { ...sprayer, ...registered, rate: '0' }, true, true],
  ['a spreader', spreader, true, true],
  ['a spreader without a size', { ...spreader, size: '' }, false, false],
  ['something else', other, true, true],
  ['a machine without a name', { ...other, name: ' ' }, false, false],
])('%s can be saved', (_, values, anywhere, inSpain) => {
  expect([isEquipmentValid(values, false), isEquipmentValid(values, true)]).toEqual([anywhere, inSpain]);
});

test('the return key walks through the inputs that are there', () => {
  expect(getInputsForHelper('SPRAY_TANK', false)).toEqual(['name', 'registrationNumber', 'size', 'rate']);
  expect(getInputsForHelper('SPRAY_TANK', true)).toEqual(['name', 'size', 'rate']);
  expect(getInputsForHelper('OTHER', false)).toEqual(['name', 'registrationNumber']);
});

test('units follow machine and farm', () => {
  expect([getSizeUnits('FERTILIZER_SPREADER', true), getRateUnits('OTHER', false)]).toEqual([
    'POUND',
    'KILOGRAM_PER_HECTARE',
  ]);
  expect([getSizeUnits('SPRAY_TANK', true), getRateUnits('SPRAY_TANK', false)]).toEqual([
    'GALLON',
    'LITER_PER_HECTARE',
  ]);
});

test('a new machine is measured in the units of the farm', () => {
  expect(makeNewEquipmentInput(sprayer, true)).toMatchObject({
    tankSize: { value: '1500', unit: 'GALLON' },
    rate: { value: '12.5', unit: 'GALLON_PER_ACRE' },
  });
  expect(makeNewEquipmentInput(spreader, false)).not.toHaveProperty('rate');
  expect(makeNewEquipmentInput(other, false)).not.toHaveProperty('tankSize');
});

test('a machine that is changed keeps its own units', () => {
  const inLitres = { sizeUnits: 'LITER', rateUnits: 'LITER_PER_HECTARE' } as const;
  expect(makeEquipmentInput(sprayer, inLitres, true)).toMatchObject({
    tankSize: { value: '1500', unit: 'LITER' },
    rate: { value: '12.5', unit: 'LITER_PER_HECTARE' },
  });
  const inKilograms = { sizeUnits: 'KILOGRAM', rateUnits: undefined } as const;
  expect(makeEquipmentInput(spreader, inKilograms, false).rate).toEqual({ value: '0', unit: 'KILOGRAM_PER_HECTARE' });
  expect(makeEquipmentInput(other, { sizeUnits: undefined, rateUnits: undefined }, false)).not.toHaveProperty('rate');
});

test('what a record does not tell is empty', () => {
  const tankSize = { value: '300', unit: 'LITER' } as const;
  expect(normalizeEquipment({ id: '1', equipmentType: 'OTHER', tankSize })).toEqual({
    id: '1',
    name: '',
    equipmentType: 'OTHER',
    registrationNumber: '',
    isOwnEquipment: false,
  });
  expect(normalizeEquipment({ id: '1', tankSize })).toMatchObject({ equipmentType: 'OTHER', size: '300' });
});
