import { beforeEach, expect, test } from 'vitest';
import { FieldTypeEnum } from '@/core/schema/enums';
import { makeCategory } from '../fields/testing/makeField';
import { isVarietiesBalanced } from '../fields/editing/varieties';
import { useFieldMetaStore } from './store';

const [apple, pear, plum] = ['Apple', 'Pear', 'Plum'].map((id) => makeCategory(id));
const store = useFieldMetaStore.getState;
/** "Apple 34 33, Pear 33 balanced" */
const print = () => {
  const { categories, varieties, fieldType } = store();
  const shares = categories.map(({ id }) =>
    [id, ...varieties[id].map(({ percentage }) => percentage ?? '-')].join(' '),
  );
  return `${shares.join(', ')}${isVarietiesBalanced(varieties, fieldType) ? ' balanced' : ''}`;
};

beforeEach(() => store().resetFieldMetaStore());

test('chosen crops share a field equally, in the order of their names', () => {
  store().setCategories([apple]);
  expect(print()).toBe('Apple 100 balanced');
  store().setCategories([plum, apple]);
  expect(print()).toBe('Apple 50, Plum 50 balanced');
  store().setCategories([plum, apple, pear]);
  expect(print()).toBe('Apple 34, Pear 33, Plum 33 balanced');
  store().onVarietyChange(0, plum, { percentage: 40 });
  store().setCategories([apple, plum, pear]);
  expect(print()).toBe('Apple 34, Pear 33, Plum 40'); // the same crops: what was typed stays
  store().onVarietyRemove(0, plum);
  expect(print()).toBe('Apple 50, Pear 50 balanced');
  store().setCategories([]);
  expect([store().categories, store().varieties]).toEqual([[], {}]);
});

test('another variety takes its share from its own crop', () => {
  store().setCategories([apple, pear]);
  store().onVarietyChange(0, apple, { percentage: 60 });
  store().addVariety(apple);
  expect(print()).toBe('Apple 30 30, Pear 40 balanced');
  store().onVarietyChange(0, pear, { percentage: 1 });
  store().addVariety(pear);
  expect(print()).toBe('Apple 30 30, Pear 1 1');
  store().onVarietyRemove(0, apple);
  expect(print()).toBe('Apple 34, Pear 33 33 balanced');
  for (let count = 3; count < 105; count++) store().addVariety(apple);
  expect(store().varieties.Apple).toHaveLength(98);
});

test.each([
  [30, 'Apple 30, Pear 70 balanced'],
  [100, 'Apple 50, Pear 50 balanced'],
  [undefined, 'Apple -, Pear 50'],
])('of two varieties, the other one follows a typed %s', (percentage, expected) => {
  store().setCategories([apple, pear]);
  store().onVarietyChange(0, apple, { percentage });
  expect(print()).toBe(expected);
});

test('beds in a greenhouse have no shares, also when the type was changed on the way', () => {
  store().setCategories([apple]);
  store().onVarietyChange(0, apple, { name: 'Gala' });
  store().setFieldType(FieldTypeEnum.GreenHouse);
  store().setCategories([apple]);
  store().addVariety(apple);
  expect(print()).toBe('Apple - - balanced');
  store().setFieldType(FieldTypeEnum.Field);
  store().setCategories([apple]);
  expect(print()).toBe('Apple 50 50 balanced');
  expect(store().varieties.Apple[0].name).toBe('Gala');
});
