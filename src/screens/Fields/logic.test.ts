import { expect, test } from 'vitest';
import { LocationTypeEnum } from '@/core/schema/enums';
import { makeCategory, makeField, makeVariety } from '@/farm/fields/testing/makeField';
import { isFieldToBeCompleted, sortFieldsByName } from './logic';

test('numbers in names count as numbers', () => {
  const names = ['Block 10', 'Block 2', 'Block 1'].map((name) => makeField({ name }));
  expect(sortFieldsByName(names).map(({ name }) => name)).toEqual(['Block 1', 'Block 2', 'Block 10']);
});

test('only who may edit a Swiss field is asked to complete it', () => {
  const varietyCategory = makeCategory('1', { localizedName: 'Autres' });
  const field = makeField({ varieties: [makeVariety('x', { varietyCategory })] });
  const isAsked = (type: LocationTypeEnum, canEdit: boolean) => isFieldToBeCompleted(field, type, canEdit);
  expect(isAsked(LocationTypeEnum.SWISS, true)).toBe(true);
  expect(isAsked(LocationTypeEnum.SWISS, false)).toBe(false);
  expect(isAsked(LocationTypeEnum.Global, true)).toBe(false);
  expect(isFieldToBeCompleted(makeField(), LocationTypeEnum.SWISS, true)).toBe(false);
});
