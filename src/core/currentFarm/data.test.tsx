import { act, cleanup, waitFor } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { FARMS } from '../../../backend/features/farms';
import { storage } from '@/platform/storage';
import { readAgainInFront } from '../graphql/useKeepFresh';
import { openHook } from '../testing/openFarm';
import {
  useAccountLocationSettingHandler,
  useGetAccountLocationSetting,
  useLocationQuery,
  useSyncLocationTimeZone,
  useUpdateLocation,
} from './data';
import { useLocation, useLocationsContext } from './LocationProvider';
import { CURRENT_LOCATION_STORAGE_KEY as key } from './storageKey';

test('without a signal the user keeps working in the farm that he has', async () => {
  const { result, line } = await openHook(useLocationsContext);
  await waitFor(() => expect(result.current?.userLocation).toBeDefined());
  line.isCut = true;
  await act(() => result.current!.refetchUserLocations().catch(() => {}));
  expect(result.current).toMatchObject({ userLocation: { name: 'Solberg gård' }, firstLoadingLocations: false });
});

test('a tab that is begun anew shows its own farm, whatever farm another one has changed to', async () => {
  const openTab = async (name: string) => {
    const { result } = await openHook(useLocationsContext);
    await waitFor(() => expect(result.current?.userLocation?.name).toBe(name));
    return result.current!;
  };
  const { userLocations } = await openTab('Solberg gård');
  const { id } = userLocations!.find(({ name }) => name === 'Solberg Obsthof')!;
  await storage.set(key, id);
  window.dispatchEvent(new StorageEvent('storage', { key, newValue: id }));
  cleanup();
  const { setCurrentLocationId } = await openTab('Solberg gård');
  await act(() => setCurrentLocationId(id));
  cleanup();
  await openTab('Solberg Obsthof');
  await storage.remove(key);
});

test('a farm that changes to acres measures in acres at once', async () => {
  const { result } = await openHook(() => ({ farm: useLocation(), update: useUpdateLocation() }));
  await waitFor(() => expect(result.current.farm?.isImperialUnitSystem).toBe(false));
  await act(() => result.current.update({ areaUnit: 'ACRES', name: 'Elm' }));
  expect(result.current.farm).toMatchObject({ name: 'Elm', areaUnit: 'ACRES', isImperialUnitSystem: true });
});

test('a season that somebody else has moved begins on its new day as soon as the app is looked at again', async () => {
  const { result, store } = await openHook(() => useLocationQuery().data?.location);
  store.change(FARMS, result.current!.id, { seasonCutoffDate: '2000-10-01' });
  act(readAgainInFront);
  await waitFor(() => expect(result.current?.seasonCutoffDate).toBe('2000-10-01'));
});

test.each([
  ['farmer', 'Europe/Oslo', 'NO', 1],
  ['farmer', 'Atlantic/Reykjavik', 'NO', 0], // his browser may hide where he is
  ['farmer', 'Atlantic/Reykjavik', 'IS', 1],
  ['manager', 'Europe/Oslo', 'NO', 0],
])('the device of a %s in %s gives a farm in %s its time zone %i times', async (person, timeZone, country, times) => {
  vi.stubEnv('TZ', timeZone);
  onTestFinished(() => void vi.unstubAllEnvs());
  const { result, store, sent, client } = await openHook(() => {
    useSyncLocationTimeZone();
    return { farm: useLocation(), query: useLocationQuery() };
  }, person);
  await waitFor(() => expect(result.current.query.data).toBeDefined());
  const { id } = result.current.farm;
  store.change(FARMS, id, { timeZone: null, country });
  await act(() => client.refetchQueries({ include: 'active' }));
  if (times) await waitFor(() => expect(store.get(FARMS, id)!.timeZone).toBeTruthy());
  await act(() => client.refetchQueries({ include: 'active' }));
  expect(sent.filter((name) => name === 'UpdateLocation')).toHaveLength(times);
});

test('the map changes at once, and back again when the server can not be reached', async () => {
  const { result, line } = await openHook(() => {
    const farm = useLocation();
    return { farm, held: useGetAccountLocationSetting(), save: useAccountLocationSettingHandler() };
  });
  const shown = () => result.current.held.data?.getAccountLocationSetting;
  await waitFor(() => expect(shown()).toBeNull());
  await act(() => result.current.save({ monitoringNotes: true, hazardNotes: false }));
  expect(shown()).toMatchObject({ monitoringNotes: true, hazardNotes: false });

  Object.assign(line, { isCut: true, delay: 150 });
  const saving = result.current.save({ monitoringNotes: false, hazardNotes: false });
  await waitFor(() => expect(shown()?.monitoringNotes).toBe(false));
  await act(() => saving);
  await waitFor(() => expect(shown()?.monitoringNotes).toBe(true));
  expect(document.querySelector('dialog')?.textContent).toContain('Unable to update farm settings');
});
