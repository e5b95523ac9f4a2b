import { expect, test } from 'vitest';
import { FieldTypeEnum, ProductionMethodEnum } from '@/core/schema/enums';
import { generateFieldInput, generateUpdateFieldInput, makeUpdateFieldInput } from './inputs';
import { getAvailableOptionalDetailsList, getOptionalDetailValues } from './optionalDetails';
import { makeField, makeVariety } from '../testing/makeField';
import { formatBedSize, leafWallAreaCalculation } from './units';
import { getSelectedVarietiesFromField, makeVarietiesInput } from './varieties';

const metric = { isImperialUnitSystem: false, isSIEXLocation: false };
const newField = getOptionalDetailValues(null, false);

test('a new field sends what its type offers, read as typed', () => {
  const optionalDetails = { ...newField, plantHeight: '1,5', numberOfPlants: '1 200', rowDistance: '300' };
  const make = (fieldType: FieldTypeEnum) => generateFieldInput({ name: 'New', fieldType, optionalDetails, ...metric });
  expect(make(FieldTypeEnum.Rows)).toMatchObject({
    plantHeight: 0.015,
    numberOfPlants: 1200,
    averageDistanceBetweenRows: 3,
    averageDistanceBetweenTreesInRows: 0.9,
    rootstock: null,
  });
  expect(make(FieldTypeEnum.Field)).toMatchObject({ plantHeight: null, numberOfPlants: null });
});

test('an edit keeps what the form does not show and what nobody touched', () => {
  const stored = { plantHeight: 2.134, averageDistanceBetweenRows: 3.456, numberOfPlants: 800 };
  for (const fieldType of Object.values(FieldTypeEnum)) {
    for (const isSIEXLocation of [false, true]) {
      const originalField = makeField({ fieldType, ...stored, productionMethod: ProductionMethodEnum.Organic });
      const optionalDetails = getOptionalDetailValues(originalField, true);
      const form = { originalField, optionalDetails, isImperialUnitSystem: true, isSIEXLocation };
      const untouched = generateUpdateFieldInput(form);
      expect(untouched).toMatchObject({ ...stored, productionMethod: 'ORGANIC' });
      const cleared = generateUpdateFieldInput({ ...form, optionalDetails: { ...optionalDetails, rowDistance: '' } });
      const isOffered = getAvailableOptionalDetailsList(fieldType, isSIEXLocation).has('rowDistance');
      expect(cleared.averageDistanceBetweenRows).toBe(isOffered ? null : 3.456);
    }
  }
  expect(makeUpdateFieldInput(makeField(stored))).toMatchObject({ ...stored, productiveArea: null });
});

test.each([
  ['12.5', false],
  ['250', false],
  ['7.5', true],
])('plants that are %s apart are shown so', (plantDistance, isImperial) => {
  const form = { ...metric, isImperialUnitSystem: isImperial, optionalDetails: { ...newField, plantDistance } };
  const { averageDistanceBetweenTreesInRows } = generateFieldInput({
    name: 'Leek',
    fieldType: FieldTypeEnum.Rows,
    ...form,
  });
  const stored = makeField({ averageDistanceBetweenTreesInRows });
  expect(getOptionalDetailValues(stored, isImperial).plantDistance).toBe(plantDistance);
});

test('whole inches are proposed between plants, too', () =>
  expect(getOptionalDetailValues(null, true).plantDistance).toBe('35'));

test('a bed of seven feet is seven feet, and stored as it was', () => {
  const variety = makeVariety('Tomato ', { width: 2.1336, sowDate: '2024-03-15T00:00:00' });
  const varieties = getSelectedVarietiesFromField(makeField({ varieties: [variety] }), true);
  const [inForm] = makeVarietiesInput(varieties);
  expect(formatBedSize(inForm.width)).toBe('7');
  const { varieties: sent } = generateFieldInput({
    name: 'House',
    fieldType: FieldTypeEnum.GreenHouse,
    optionalDetails: newField,
    varieties: [inForm],
    isImperialUnitSystem: true,
    isSIEXLocation: false,
  });
  expect(sent).toMatchObject([{ id: 'Tomato ', name: 'Tomato', categoryId: 'Apple', sowDate: '2024-03-15T00:00:00Z' }]);
  expect(sent[0].width).toBeCloseTo(2.1336, 10);
});

test('the leaf wall area is a whole number or nothing', () => {
  expect(leafWallAreaCalculation('250', '350', 10_000)).toBe('14286');
  for (const rowDistance of ['', '0', '0.0', '0,0', ',', '-', '-3']) {
    expect(leafWallAreaCalculation('250', rowDistance, 10_000)).toBe('');
  }
  expect(leafWallAreaCalculation('250', '0,5', 10)).toBe('10000');
});
