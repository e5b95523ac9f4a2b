import { expect, test } from 'vitest';
import { AccountRoleEnum, LocationTypeEnum } from '@/core/schema/enums';
import { getLabelSize, getMoreMenuRight } from './sizes';
import { getTabs } from './tabs';

const { Farmer, Manager, Advisor, Driver, Admin } = AccountRoleEnum;
const { Global, SIEX, SWISS } = LocationTypeEnum;

test.each([
  [Farmer, Global, 'Fields Jobs Harvest', 'Notes ProductInventory Hours Sales Storage'],
  [Manager, SWISS, 'Fields Jobs Harvest', 'Notes ProductInventory Hours Sales Storage'],
  [Farmer, SIEX, 'Fields Jobs CuadernoDashboard', 'Harvest Notes ProductInventory Hours Sales Storage'],
  [Driver, SIEX, 'Fields Jobs Notes Hours', ''],
  [Admin, Global, 'Fields Jobs Notes Hours', ''],
  [Advisor, SIEX, 'Fields Jobs Notes', ''],
])('%s on a farm of type %s', (relation, type, bar, menu) => {
  const tabs = getTabs({ relation, type });
  expect(tabs.bar.map(({ name }) => name).join(' ')).toBe(bar);
  expect(tabs.menu.map(({ name }) => name).join(' ')).toBe(menu);
});

test.each([
  ['at the edge of a phone', 124, 390, 8],
  ['over its tab on a tablet', 124, 800, 25.5],
  ['a little beyond the edge rather than beside its tab', 180, 800, -2.5],
])('the menu stands %s', (_, menuWidth, windowWidth, right) => {
  expect(getMoreMenuRight(menuWidth, windowWidth)).toBe(right);
});

test.each([
  ['English', ['Fields', 'Jobs', 'Harvest', 'More'], 13],
  ['French', ['Parcelles', 'Interventions', 'Récolte', 'Plus'], 10],
])('the names of %s tabs are of one size on the smallest phones', (_, names, size) => {
  expect(getLabelSize(names, 66)).toBe(size);
});
