import { expect, test } from 'vitest';
import type { CustomJobType } from '../../jobs/customTypes/data';
import { offerJobTypes } from './offers';

const pruning = { id: '1', name: 'Pruning', author: { id: 'me' } } as CustomJobType;
const mowing = { id: '2', name: 'Mowing', author: { id: 'other' } } as CustomJobType;

test.each([
  ['a farmer', {}, [], 'SPRAYING FERTILIZER IRRIGATE_FERTIGATE MULTI_LOCATION HARVEST SOW_PLANT Pruning Mowing'],
  ['an advisor', { isAdvisor: true }, [], 'SPRAYING FERTILIZER IRRIGATE_FERTIGATE MULTI_LOCATION Pruning'],
  ['a Spanish farmer', { isSIEXLocation: true }, ['SPRAYING', 'FERTILIZER'], 'MULTI_LOCATION HARVEST Pruning Mowing'],
  [
    'an advisor in Spain',
    { isSIEXLocation: true, isAdvisor: true },
    ['SPRAYING', 'FERTILIZER'],
    'MULTI_LOCATION HARVEST Pruning',
  ],
])('%s can plan', (_, viewer, mandatory, other) => {
  const offers = offerJobTypes([pruning, mowing], {
    accountId: 'me',
    isAdvisor: false,
    isSIEXLocation: false,
    ...viewer,
  });
  const names = offers.other.map(({ type, customType }) => customType?.name ?? type);
  expect(offers.mandatory.map(({ type }) => type)).toEqual(mandatory);
  expect(names.join(' ')).toBe(`${other} CREATE_BUTTON_TYPE`);
});
