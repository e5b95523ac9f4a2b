import { expect, test } from 'vitest';
import { LocationTypeEnum } from '@/core/schema/enums';
import { makeCategory, makeField, makeVariety } from '@/farm/fields/testing/makeField';
import { isFieldToBeCompleted } from './logic';

test('only who may edit a Swiss field is asked to complete it', () => {
  const varietyCategory = makeCategory('1', { localizedName: 'Autres' });
  const field = makeField({ varieties: [makeVariety('x', { varietyCategory })] });
  const isAsked = (type: LocationTypeEnum, canEdit: boolean) => isFieldToBeCompleted(field, type, canEdit);
  expect(isAsked(LocationTypeEnum.SWISS, true)).toBe(true);
  expect(isAsked(LocationTypeEnum.SWISS, false)).toBe(false);
  expect(isAsked(LocationTypeEnum.Global, true)).toBe(false);
  expect(isFieldToBeCompleted(makeField(), LocationTypeEnum.SWISS, true)).toBe(false);
});
