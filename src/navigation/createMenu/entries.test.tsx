import { expect, test, vi } from 'vitest';
import { getUserPermissions } from '@/core/currentFarm';
import { AccountRoleEnum, LocationTypeEnum } from '@/core/schema/enums';
import { t } from '@/i18n';
import { getFieldsMapRegion } from '@/ui/fieldsMapRegion';
import type { AppNavigation } from '@/ui/navigation';
import { type Entry, getCreateEntries, getTimeSince } from './entries';

const { Farmer, Manager, Advisor, Driver } = AccountRoleEnum;
const { Global, SIEX } = LocationTypeEnum;

const getEntries = (relation: AccountRoleEnum, type: LocationTypeEnum, isClockedIn = false) =>
  getCreateEntries(getUserPermissions({ relation, type }), isClockedIn);
const read = (entries: Entry[]) => entries.map(({ title }) => title.split('.').at(-2)).join(' ');

test.each([
  [Farmer, Global, false, 'field job note harvest sale productInventory', 'clockIn submitTimesheet'],
  [Manager, SIEX, true, 'job note harvest sale productInventory', 'clockIn clockOut submitTimesheet'],
  [Driver, Global, true, 'note', 'clockIn clockOut submitTimesheet'],
  [Advisor, Global, true, 'job note', ''],
])('%s on a farm of type %s, clocked in: %s', (role, type, isClockedIn, entries, timesheetEntries) => {
  const menu = getEntries(role, type, isClockedIn);
  expect(read(menu.entries)).toBe(entries);
  expect(read(menu.timesheetEntries)).toBe(timesheetEntries);
});

test('a note is written for the chosen field, and leads to the notes', () => {
  const navigate = vi.fn();
  const [note] = getEntries(Driver, Global).entries;
  note.open({
    navigation: { navigate } as unknown as AppNavigation,
    t,
    isSiexFarm: false,
    mapRegion: null,
    openClockIns: [],
  });
  navigate.mock.lastCall![1].actionButton.onPress([{ id: 'chosen' }]);
  expect(navigate).toHaveBeenLastCalledWith('CreateNoteAI', { field: { id: 'chosen' }, onDone: expect.any(Function) });
  navigate.mock.lastCall![1].onDone();
  expect(navigate).toHaveBeenLastCalledWith('Notes');
});

test.each([
  ['2024-05-03T08:00:50Z', '1h 5m'],
  ['2024-05-03T09:00:00Z', '0h 5m'],
  ['2024-05-03T10:00:00Z', '0h 0m'],
])('clocked in at %s is %s ago', (startTime, expected) => {
  expect(getTimeSince({ startTime }, new Date('2024-05-03T09:05:10Z'), t)).toBe(expected);
});

test('a new field is drawn where the fields map was last looked at', () => {
  const mapRegion = { latitude: 59, longitude: 10, latitudeDelta: 1, longitudeDelta: 1 };
  const withTabs = (params?: object) => ({
    routes: [{ name: 'Main', state: { routes: [{ name: 'Fields', params }] } }],
  });
  expect(getFieldsMapRegion(withTabs({ mapRegion }))).toBe(mapRegion);
  expect(getFieldsMapRegion(withTabs())).toBeNull();
  expect(getFieldsMapRegion({ routes: [{ name: 'Main' }] })).toBeNull();
});
