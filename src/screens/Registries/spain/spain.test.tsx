import { format } from 'date-fns/format';
import { Text } from 'react-native';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { getCleanUps } from '@/core/auth/atSignOut';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import { SiexSyncButton } from '@/farm/registries/SiexSyncButton';
import { authCastillaLeonStore, CASTILLA_Y_LEON, checkIsCastillaLeonTokenExpired } from '@/farm/registries/token';
import { useFieldsQuery } from '@/farm/fields';
import { dayFromApiFormat } from '@/lib/dates';
import { setClockError } from '@/lib/steadyClock';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { dayAt } from '../../../../backend/days';
import { FARMS } from '../../../../backend/features/farms';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { ACCOUNTS } from '../../../../backend/features/people/accounts';
import { REGIONAL_USER, signInToRegion } from '../../../../backend/features/registries/regionalLogin';
import { openBackend } from '../../../../backend/testing/openBackend';
import type { Store } from '../../../../backend/store/store';
import { AuthCastillaLeonScreen } from './AuthCastillaLeonScreen';
import { CreateLocationSpainScreen } from './CreateLocationSpainScreen';
import { EnterReaFarmNameScreen } from './EnterReaFarmNameScreen';
import { ImportFromReaScreen } from './ImportFromReaScreen';
import { ImportReaFarmScreen } from './ImportReaFarmScreen';
import { SelectReaRegionScreen } from './SelectReaRegionScreen';

/** A test has no key store. */
const secrets = vi.hoisted(() => new Map<string, string>());
vi.mock('@/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => secrets.get(key) ?? null,
    set: async (key: string, value: string) => void secrets.set(key, value),
    remove: async (key: string) => void secrets.delete(key),
  },
}));

const type = async (id: string, value: string) =>
  fireEvent.change(await screen.findByTestId(id), { target: { value } });

const setPersonalId = (store: Store, personalId: string) => {
  const { id } = store.first(ACCOUNTS, { email: 'new@tillora.example' })!;
  store.change(ACCOUNTS, id, { personalId });
};

beforeEach(async () => {
  vi.restoreAllMocks();
  await storage.remove('@currentLocationId');
  authCastillaLeonStore.getState().resetStore();
});

test.each([
  ['new', ['FarmNameInput']],
  ['farmer', ['CreateLocation', { onCreated: expect.any(Function) }]],
])('%s can do without the register', async (person, route) => {
  const { went } = openScreen(CreateLocationSpainScreen, undefined, { person });
  await press('Create on my own');
  expect(went).toEqual([route]);
});

test('a number that could not be saved is no import that has begun', async () => {
  const { line, store, went } = openScreen(ImportFromReaScreen, undefined, { person: 'new' });
  await type('personalId', '12345678Z');
  line.isCut = true;
  await press('Continue');
  await screen.findByText('Unable to update profile.');
  await press('OK');
  expect(went).toEqual([]);
  line.isCut = false;
  await press('Continue');
  await waitFor(() => expect(went).toEqual([['SelectReaRegion']]));
  expect(store.first(ACCOUNTS, { email: 'new@tillora.example' })).toMatchObject({ personalId: '12345678Z' });
});

test('regions that could not be read can be read again', async () => {
  const { line, sent } = openScreen(SelectReaRegionScreen, undefined, { person: 'new' });
  line.meanwhile = { GetSiexRegions: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Select your Autonomous Community to continue');
  expect(sent.filter((name) => name === 'GetSiexRegions')).toHaveLength(2);
});

test.each([
  ['La Rioja', 'Your farm data is being imported from REA.'],
  [CASTILLA_Y_LEON, 'No farms found'],
])('in %s only the register itself can say that there is no farm', async (region, text) => {
  const { line } = openScreen(ImportReaFarmScreen, { region }, { person: 'new' });
  line.meanwhile = { GetSiexLocations: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  expect(screen.queryByText(text)).toBeNull();
  line.isCut = false;
  await press('Retry'); // Nora has told no number
  await screen.findByText(text);
});

test('a farm is chosen, unless it was taken over before', async () => {
  const { store, went } = openScreen(ImportReaFarmScreen, { region: 'La Rioja' }, { person: 'new' });
  setPersonalId(store, '12345678Z');
  fireEvent.click(await screen.findByText('REA farm id 17-071-0001'));
  fireEvent.click(screen.getByText('Import my farm'));
  expect(went).toEqual([]);
  await press('REA farm id 17-071-0003');
  await press('REA farm id 17-071-0002');
  await press('Import my farm');
  expect(went).toEqual([['EnterReaFarmName', { reaLocationId: '17-071-0002', region: 'La Rioja' }]]);
});

test('two presses and a lost answer make one farm, also when the list of farms can not be read', async () => {
  const params = { reaLocationId: '17-071-0002', region: 'La Rioja' };
  const { line, store, went } = openScreen(EnterReaFarmNameScreen, params, { person: 'new' });
  setPersonalId(store, '12345678Z');
  await type('farmName', 'Finca Nueva');
  line.losesAnswers = true;
  line.delay = 50;
  const button = screen.getByText('Import my farm');
  fireEvent.click(button);
  fireEvent.click(button);
  await screen.findByText('Unable to create the farm.');
  await press('OK');
  expect(went).toEqual([]);
  line.losesAnswers = false;
  line.meanwhile = { GetLocations: () => (line.isCut = true) };
  await press('Import my farm');
  await screen.findByText('Could not load data'); // and the form is left: nobody can press again
  expect(store.find(FARMS, { name: 'Finca Nueva' })).toHaveLength(1);
});

// ---------------------------------------------------------------- the region with a login of its own

const answerLogin = (answer: () => Promise<Response>) => vi.spyOn(globalThis, 'fetch').mockImplementation(answer);
const logIn = async () => {
  await type('nif', REGIONAL_USER.username);
  await type('password', '2 4+6&8');
  await type('otp', REGIONAL_USER.otp);
  await press('Log in');
};

test('a lost signal is no wrong password, and a refused one is kept from the store', async () => {
  const { went } = openScreen(AuthCastillaLeonScreen, undefined, { person: 'new' });
  const fetch = answerLogin(async () => Promise.reject(new TypeError('Failed to fetch')));
  await logIn();
  await screen.findByText('Network Error');
  await press('OK');
  expect(screen.queryByText('Incorrect user, password or OTP code')).toBeNull();
  expect(fetch.mock.calls[0][1]!.body).toBe('opcion=Entrar&username=12345678Z&password=2%204%2B6%268&otp=135790');

  for (const token of [undefined, '', 'a.b.c']) {
    answerLogin(async () => Response.json({ token }));
    await press('Log in');
    await screen.findByText('Incorrect user, password or OTP code');
  }
  expect(authCastillaLeonStore.getState()).toMatchObject({ authCastillaLeonExpired: 0 });
  expect(went).toEqual([]);
});

test('a login leads on to the farms, or back to whoever asked for it; the next user has none of it', async () => {
  const { store, went } = openScreen(AuthCastillaLeonScreen, undefined, { person: 'new' });
  const token = signInToRegion(store, new URLSearchParams({ opcion: 'Entrar', ...REGIONAL_USER }));
  answerLogin(async () => Response.json({ token }));
  await logIn();
  await waitFor(() => expect(went).toEqual([['ImportReaFarm', { region: CASTILLA_Y_LEON }]]));
  const { authCastillaLeonToken, authCastillaLeonExpired } = authCastillaLeonStore.getState();
  expect(authCastillaLeonToken).toBe(token);
  expect(checkIsCastillaLeonTokenExpired(authCastillaLeonExpired)).toBe(false);
  expect(JSON.parse(secrets.get('auth-castilla-leon')!)).toEqual({ authCastillaLeonToken, authCastillaLeonExpired });
  await Promise.all(getCleanUps().map((cleanUp) => cleanUp()));
  expect(authCastillaLeonStore.getState().authCastillaLeonToken).toBeUndefined();
  expect([...secrets]).toEqual([]);
});

test('a token counts to the end of its last second, also on a phone whose clock is an hour ahead', () => {
  vi.spyOn(Date, 'now').mockReturnValue(5_900);
  setClockError(0);
  expect([0, 4, 5].map(checkIsCastillaLeonTokenExpired)).toEqual([true, true, false]);
  vi.spyOn(Date, 'now').mockReturnValue(3_605_900);
  setClockError(3_600_000);
  onTestFinished(() => setClockError(0));
  expect([4, 5].map(checkIsCastillaLeonTokenExpired)).toEqual([true, false]);
});

// ---------------------------------------------------------------- up to date with the register

/** The demo farm's ids are the same in each store. */
const VINEYARD = openBackend().store.first(FARMS, { name: 'Viña Solberg' })!;

test('a sync that failed says so, and two presses of the next one add the new field once', async () => {
  await storage.set('@currentLocationId', VINEYARD.id);
  const { store, line, sent, client } = openScreen(() => <FieldsAndSync />);
  await screen.findByText('7 fields');
  line.isCut = true;
  await press('Sync');
  await screen.findByText('An error occurred while processing the data');
  await press('OK');
  line.isCut = false;
  line.delay = 50;
  const button = screen.getByText('Sync');
  fireEvent.click(button);
  fireEvent.click(button);
  await screen.findByText('8 fields');
  await expectFresh(client);
  expect(sent.filter((name) => name === 'ReImportSiexLocation')).toHaveLength(2);
  expect(store.find(FIELDS, { farmId: VINEYARD.id })).toHaveLength(8);
  const today = format(dayFromApiFormat(dayAt('Europe/Madrid')), 'dd MMM, yyyy');
  expect(document.body.textContent.replaceAll('\u00a0', ' ')).toContain(`REA: Updated · ${today}`);
});

function FieldsAndSync() {
  const count = useFieldsQuery({ variables: { locationId: VINEYARD.id } }).data?.getFields.content.length;
  return (
    <>
      <Text>{`${count} fields`}</Text>
      <SiexSyncButton />
    </>
  );
}

test('a farm of Castilla y León wants the login of its region first', async () => {
  await storage.set('@currentLocationId', VINEYARD.id);
  const { store, went, sent } = openScreen(() => <SiexSyncButton />);
  store.change(FARMS, VINEYARD.id, { spanishSpec: { ...VINEYARD.spanishSpec, siexRegion: CASTILLA_Y_LEON } });
  await press('Sync');
  expect(went).toEqual([['AuthCastillaLeon', { onDone: expect.any(Function) }]]);
  expect(sent).not.toContain('ReImportSiexLocation');
});
