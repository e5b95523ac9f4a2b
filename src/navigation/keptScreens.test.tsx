import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { getCleanUps } from '@/core/auth/atSignOut';
import { openFarm } from '@/core/testing/openFarm';
import { IntlProvider } from '@/i18n';
import { GET_HARVEST_ITEM } from '@/farm/harvests/documents';
import { click, isGrey, press } from '@/lib/testing/press';
import { device } from '@/platform/device';
import { keptFiles } from '@/platform/files';
import { pickPhotos } from '@/platform/photos';
import type { PushData } from '@/platform/push';
import { AutocompletableFieldProvider } from '@/ui/forms/suggestions/AutocompletableFieldProvider';
import { useAppNavigation } from '@/ui/navigation';
import { PrePromptProvider } from '@/core/prompts';
import { PRODUCTS, TREATMENTS } from '../../backend/features/products/records';
import { CUSTOMERS } from '../../backend/features/sales/records';
import { BOXES } from '../../backend/features/harvests/boxes';
import { FARMS } from '../../backend/features/farms';
import { HARVESTS } from '../../backend/features/harvests/records';
import { PNG } from '../../backend/testing/png';
import { beginProduct } from '@/screens/Products/form/store';
import { RootNavigator } from './RootNavigator';
import type { Routes } from './routes';

let target: { name: keyof Routes; params?: object };
function FirstTab() {
  const navigation = useAppNavigation();
  return (
    <button onClick={() => navigation.navigate(target.name as 'Profile', target.params as undefined)}>Open</button>
  );
}
vi.mock('./screens', async (load) => {
  const { screens, tabScreens } = await load<typeof import('./screens')>();
  return { screens, tabScreens: { ...tabScreens, Fields: async () => FirstTab } };
});
vi.mock('@/platform/photos', () => ({ pickPhotos: vi.fn() }));
vi.mock('@/map', async (original) => ({ ...(await original<object>()), MapView: () => null })); // needs a real browser

/** Starts the app anew: what its screens held is gone with them. */
async function startApp(farm = openFarm()) {
  cleanup();
  const { Providers } = farm;
  render(
    <IntlProvider>
      <Providers>
        <AutocompletableFieldProvider>
          <PrePromptProvider>
            <RootNavigator initialRouteName="Main" />
          </PrePromptProvider>
        </AutocompletableFieldProvider>
      </Providers>
    </IntlProvider>,
  );
  await screen.findByText('Open');
  return farm;
}
const open = (name: keyof Routes, params?: object) => {
  target = { name, params };
  return press('Open');
};
const findInput = (label: string | RegExp) =>
  waitFor(() => (screen.queryByLabelText(label) ?? screen.getByPlaceholderText(label)) as HTMLInputElement);
const type = async (label: string | RegExp, value: string) =>
  fireEvent.change(await findInput(label), { target: { value } });

beforeEach(() => sessionStorage.clear());

const customer = { __typename: 'Customer', id: '1', name: 'Grossist', archived: false };
test.each<[keyof Routes, string, object?]>([
  ['CreateNoteAI', 'Start typing...', {}],
  ['SaveTeam', 'Enter name'],
  ['SaveCustomer', 'Name'],
  ['SaveCustomer', 'Address', { customer }],
  ['RegisterHarvest', 'Comment'],
  ['RegisterSale', 'Comment'],
  ['SubmitTimesheet', 'Comment (optional)'],
  ['CreateHarvestBox', 'Name'],
  ['CreateCustomJobType', 'Name'],
  ['CreateCause', 'Name'],
  ['CreateEquipment', 'Equipment name'],
  ['CreateLocation', 'Farm Name'],
  ['FieldMeta', 'Field name', { polygon: null, circle: { center: { latitude: 60, longitude: 10 }, radius: 100 } }],
])('what was entered into %s (%s) is there when the app starts again', async (name, label, params) => {
  const farm = await startApp();
  await open(name, params);
  await type(label, 'Begun in the field');
  await startApp(farm);
  expect((await findInput(label)).value).toBe('Begun in the field');
  fireEvent.click(screen.getAllByRole('button', { name: /^(Back|Close)$/ }).at(-1)!);
  await press('Discard');
  await waitFor(() => expect(screen.queryByLabelText(label)).toBeNull());
  expect(sessionStorage.getItem('openForms')).toBeNull();
});

test('what was edited is laid over what somebody else has made of the record meanwhile', async () => {
  const farm = await startApp();
  const { id, ...stored } = farm.store.find(CUSTOMERS)[0]!;
  await open('SaveCustomer', { customer: { ...stored, __typename: 'Customer', id } });
  await type('Address', 'Storgata 1');
  farm.store.change(CUSTOMERS, id, { name: 'Renamed', city: 'Hamar' });
  await startApp(farm);
  await waitFor(() => expect(screen.getByLabelText('Name')).toHaveProperty('value', 'Renamed'));
  await press('Save');
  await waitFor(() => expect(screen.queryByLabelText('Address')).toBeNull());
  expect(farm.store.get(CUSTOMERS, id)).toMatchObject({ name: 'Renamed', city: 'Hamar', address: 'Storgata 1' });
});

test('a form is still there after a restart once the one is saved that a tapped message had led to above it', async () => {
  const farm = await startApp();
  const { id: locationId } = farm.store.first(FARMS, { country: 'NO' })!;
  const { id } = farm.store.find(HARVESTS, { farmId: locationId }).at(-1)!; // not sold yet
  const { data } = await farm.client.query({ query: GET_HARVEST_ITEM, variables: { locationId, id } });
  await open('SaveTeam');
  await type('Enter name', 'Pickers');
  await act(async () => (globalThis as unknown as { tilloraPush: (data: PushData) => void }).tilloraPush({}));
  await open('EditHarvestModal', { harvest: data!.harvestById! });
  await type('Comment', 'Sold to the school');
  await startApp(farm);
  await findInput('Comment');
  await waitFor(() => expect(isGrey(screen.getAllByText('Save').at(-1)!)).toBe(false));
  click(screen.getAllByText('Save').at(-1)!);
  await waitFor(() => expect(screen.queryByLabelText('Comment')).toBeNull());
  expect(farm.store.get(HARVESTS, id)).toMatchObject({ comment: 'Sold to the school' });
  expect((await findInput('Enter name')).value).toBe('Pickers');
});

test('a form whose first photo is being taken when Android closes the app is there when it starts again', async () => {
  vi.mocked(pickPhotos).mockReturnValue(new Promise(() => {}));
  const farm = await startApp();
  await open('RegisterHarvest');
  await press('Photo');
  device.system = 'android';
  await press('Use camera');
  device.system = 'web';
  await startApp(farm);
  await findInput('Comment');
});

test('a photo that waits for a signal waits in its form, also over a restart, and is given up with it', async () => {
  const uri = `data:image/png;base64,${btoa(String.fromCharCode(...PNG))}`;
  vi.spyOn(keptFiles, 'find').mockResolvedValue(uri); // a `blob:` address can't be read here
  vi.mocked(pickPhotos).mockResolvedValue([{ uri, name: 'a.png', type: 'image/png', width: 8, height: 8 }]);
  const countKept = () => Object.keys(localStorage).filter((key) => key.startsWith('unsentPhotos')).length;
  const farm = await startApp();
  const cutLine = () => (farm.line.meanwhile.UploadHarvestImage = () => (farm.line.isCut = true));
  const beginHarvest = async () => {
    farm.line.isCut = false;
    await open('RegisterHarvest');
    await press('Photo');
    cutLine();
    await press('Open library');
    await press(/^ok$/i); // it failed
  };
  await beginHarvest();
  farm.line.isCut = false;
  cutLine();
  await startApp(farm);
  await screen.findByRole('button', { name: 'Photo: Retry' });
  expect(countKept()).toBe(1);
  fireEvent.click(screen.getAllByRole('button', { name: /^(Back|Close)$/ }).at(-1)!);
  await press('Discard');
  await waitFor(() => expect(countKept()).toBe(0));

  await beginHarvest();
  expect(countKept()).toBe(1);
  await open('CreateHarvestBox');
  await open('Main'); // closes both
  await waitFor(() => expect(countKept()).toBe(0));
});

test('what is taken back after a restart is not kept any longer', async () => {
  const farm = await startApp();
  await open('CreateNoteAI', {});
  await type('Start typing...', 'Aphids');
  await startApp(farm);
  await type('Start typing...', '');
  expect(sessionStorage.getItem('openForms')).toBeNull();
});

test('pressed again after a lost answer and a restart, it is the same record', async () => {
  const farm = await startApp();
  const { store, line } = farm;
  const known = store.find(BOXES).length;
  await open('CreateHarvestBox');
  await type('Name', 'Bucket');
  await type(/^Size/, '7,5');
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  line.losesAnswers = false;
  await startApp(farm);
  await press('Save');
  await waitFor(() => expect(screen.queryByLabelText(/^Size/)).toBeNull());
  expect(store.find(BOXES).slice(known)).toMatchObject([{ name: 'Bucket', size: 7.5 }]);
  expect(sessionStorage.getItem('openForms')).toBeNull();
});

test('a new product goes on at its last step, and is made once', async () => {
  const farm = await startApp();
  const { store, line } = farm;
  await open('CreateProduct', { onDone: vi.fn() });
  await type('Product name', 'Nettle brew');
  await press('Next');
  const [, next] = await waitFor(() => {
    const buttons = screen.getAllByText('Next');
    expect(buttons).toHaveLength(2);
    return buttons;
  });
  fireEvent.click(next);
  await type('Application rate', '1,5');
  line.losesAnswers = true;
  await press('Save');
  await press(/^ok$/i);
  line.losesAnswers = false;
  cleanup();
  beginProduct(); // nothing is left in memory
  await startApp(farm);
  await waitFor(() => expect(screen.getByLabelText('Application rate')).toHaveProperty('value', '1,5'));
  await type('Application rate', '2,5');
  await press('Save');
  await waitFor(() => expect(screen.queryByLabelText('Product name')).toBeNull());
  const [{ id: productId }, ...doubles] = store.find(PRODUCTS, { name: 'Nettle brew' });
  expect([doubles, store.find(TREATMENTS, { productId })]).toMatchObject([[], [{ amount: 2.5 }]]);
  expect(sessionStorage.getItem('openForms')).toBeNull();
});

const locks = { request: async () => undefined, query: async () => ({ held: [{ name: 'forms of another run' }] }) };
test.each<[string, object?, object?]>([
  ['another user', { userId: '0' }],
  ['a copy of the tab', { run: 'another run' }],
  ['another farm', {}, { farmId: '0' }],
  ['next week', {}, { keptAt: Date.now() - 7 * 24 * 60 * 60 * 1000 }],
  ['whoever signs in after a sign-out'],
])('a form is nothing for %s', async (_, changes, changesOfScreen) => {
  vi.stubGlobal('navigator', { ...navigator, locks });
  const farm = await startApp();
  await open('SaveTeam');
  await type('Enter name', 'Pickers');
  cleanup();
  const { screens, ...kept } = JSON.parse(sessionStorage.getItem('openForms')!) as { screens: [object] };
  const changed = { ...kept, ...changes, screens: [{ ...screens[0], ...changesOfScreen }] };
  if (changes) sessionStorage.setItem('openForms', JSON.stringify(changed));
  else for (const cleanUp of getCleanUps()) await cleanUp();
  await startApp(farm);
  await act(() => new Promise((resolve) => void setTimeout(resolve, 100)));
  expect(screen.queryByLabelText('Enter name')).toBeNull();
  vi.unstubAllGlobals();
});
