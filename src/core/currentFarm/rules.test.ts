import { describe, expect, test } from 'vitest';
import { perAreaUnit, toAreaUnit, toSquareMeters } from './area';
import { chooseFarm, offerFarms, type UserLocation } from './farmChoice';
import { normalizeInput, normalizeUpdate } from './farmInput';
import { chooseFirstRoute } from './firstRoute';
import { getUserPermissions } from './permissions';

const farm = (name: string, relation: UserLocation['relation'], id = name) => ({ id, name, relation }) as UserLocation;

describe('the current farm', () => {
  const farms = offerFarms([farm('Birch', 'DRIVER'), farm('Aspen', 'MANAGER'), farm('Cedar', 'FARMER')]);
  const others = farms.filter(({ relation }) => relation !== 'FARMER');

  test.each([
    ['the one chosen last', farms, 'Birch', 'Birch'],
    ['one of his own at first', farms, undefined, 'Cedar'],
    ['one of his own when he left the chosen one', farms, 'Elm', 'Cedar'],
    ['the first by name when he owns none', others, undefined, 'Aspen'],
    ['none without farms', [], 'Birch', undefined],
  ])('is %s', (_, offered, chosenId, name) => expect(chooseFarm(offered, chosenId)?.name).toBe(name));

  test('an owner who is also listed as crew stays the owner, and administrators have no farm', () => {
    const entries = [farm('Oak', 'DRIVER', '1'), farm('Elm', 'ADMIN', '2'), farm('Oak', 'FARMER', '1')];
    expect(offerFarms(entries)).toEqual([farm('Oak', 'FARMER', '1')]);
  });
});

test.each([
  ['a user with a farm', {}, 'Main'],
  ['a new user', { farmCount: 0 }, 'OnboardingNameInput'],
  ['an invited new user', { farmCount: 0, hasCompanyInvitation: true }, 'OnboardingNameInput'],
  ['an invited farmer', { hasCompanyInvitation: true }, 'EnterpriseHubInvitation'],
  ['a farmer who may be invited', { hasCompanyInvitation: undefined }, undefined],
  ['an unverified address', { isEmailVerified: false }, 'EmailVerification'],
  ['an address that nobody can tell of', { isEmailVerified: undefined }, undefined],
  ['a user of old whose address nobody can tell of', { isEmailVerified: undefined, profileId: '99' }, 'Main'],
  ['an unverified address of old', { isEmailVerified: false, profileId: '99', hasCompanyInvitation: true }, 'Main'],
  ['an unverified address where nobody has to', { isEmailVerified: false, countUsers: '' }, 'Main'],
  ['a screen that knows better', { isEmailVerified: false, override: 'Main' as const }, 'Main'],
])('the first screen of %s', (_, facts, route) => {
  const usual = { override: null, isEmailVerified: true, profileId: '100', countUsers: '99', farmCount: 1 };
  expect(chooseFirstRoute({ ...usual, hasCompanyInvitation: false, ...facts })).toBe(route);
});

const getAllowed = (relation: UserLocation['relation'], type: UserLocation['type']) =>
  Object.entries(getUserPermissions({ relation, type }))
    .filter(([, isAllowed]) => isAllowed)
    .map(([name]) => name.slice(3))
    .join(' ');

const MANAGER_EVERYWHERE =
  'ManageFarm ViewHarvest EditField CreateJob EditJob ViewJobProgress ViewCustomJobTypes ViewCauses CreateEquipment ' +
  'ViewTimesheet ViewProducts CreateGovernmentTreatments';

test.each([
  ['MANAGER', 'SIEX', MANAGER_EVERYWHERE],
  ['FARMER', 'GERMAN', MANAGER_EVERYWHERE],
  ['DRIVER', 'GLOBAL', 'ViewJobProgress ViewTimesheet'],
  [
    'ADVISOR',
    'SWISS',
    'RecommendJob ViewCustomJobTypes ViewCauses CreateCause EditCause ViewProducts CreateGovernmentTreatments',
  ],
] as const)('what a %s may do on a %s farm', (role, type, allowed) => expect(getAllowed(role, type)).toBe(allowed));

test('an owner of an open farm may do all but remove causes; without a farm nobody may do anything', () => {
  const { canRemoveCause, ...others } = getUserPermissions({ relation: 'FARMER', type: 'GLOBAL' });
  expect(canRemoveCause).toBe(false);
  expect(Object.entries(others).filter(([, isAllowed]) => !isAllowed)).toEqual([['canRecommendJob', false]]);
  expect(Object.values(getUserPermissions(undefined))).toEqual(Array(20).fill(false));
});

describe('areas', () => {
  test('are shown in the unit of the farm, to two decimals', () => {
    const shown = Object.entries(toAreaUnit).map(([unit, convert]) => [unit, convert(12345)]);
    expect(Object.fromEntries(shown)).toEqual({ HECTARE: 1.23, DECARE: 12.35, ACRES: 3.05, SQUARE_METERS: 12345 });
    expect(toSquareMeters.ACRES(2)).toBe(8093.712);
  });

  test.each([
    ['divides by the exact area', 100, 149, 6711],
    ['is right where an area would show as 0', 1, 40, 250],
    ['gives no figure without an area', 1, 0, null],
    ['gives no figure for an unknown area', 1, undefined, null],
  ])('an amount per hectare %s', (_, amount, area, result) =>
    expect(perAreaUnit(amount, area, 'HECTARE')?.toFixed()).toBe(result?.toFixed()),
  );
});

test('an emptied field of a farm is cleared, one that the form does not have is kept', () => {
  const held = { businessName: 'Oak Ltd', vatNumber: 'NO1', currency: 'NOK', productionMethods: ['ORGANIC'] };
  const values = { name: 'Oak', businessName: '', vatNumber: 'NO2', city: '', productionMethods: [] };
  expect(normalizeInput(values)).toEqual({ name: 'Oak', vatNumber: 'NO2' });
  expect(normalizeUpdate(held as never, values)).toEqual({
    name: 'Oak',
    vatNumber: 'NO2',
    businessName: null,
    productionMethods: [],
  });
});
