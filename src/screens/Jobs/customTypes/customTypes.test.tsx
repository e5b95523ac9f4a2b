import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, screen, waitFor } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { findAccountByEmail } from '../../../../backend/features/people/accounts';
import { FARMS } from '../../../../backend/features/farms';
import { CUSTOM_JOB_TYPES } from '../../../../backend/features/jobs/records';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { CreateCustomJobTypeScreen } from './CreateCustomJobTypeScreen';
import { CustomJobTypesSettingsScreen } from './CustomJobTypesSettingsScreen';

const getNames = (store: ReturnType<typeof openScreen>['store']) =>
  store.find(CUSTOM_JOB_TYPES).flatMap(({ name, deleted }) => (deleted ? [] : [name]));
const getButton = (name: string) => screen.getByRole('button', { name });
const isDisabled = (name: string) => getButton(name).getAttribute('aria-disabled') === 'true';
const type = (label: string, value: string) => fireEvent.change(screen.getByLabelText(label), { target: { value } });

const Stack = createNativeStackNavigator();
/** The list, and where it was opened from */
const WithWayBack = () => (
  <Stack.Navigator screenOptions={{ headerShown: false }}>
    <Stack.Screen name="Settings">
      {({ navigation }) => <button onClick={() => navigation.navigate('Types')}>Job types</button>}
    </Stack.Screen>
    <Stack.Screen name="Types" component={CustomJobTypesSettingsScreen as ComponentType} />
  </Stack.Navigator>
);

/** The list with these types, all written by the farmer */
function openTypes(names: string[], person?: string, Screen = CustomJobTypesSettingsScreen) {
  const opened = openScreen(Screen, undefined, { person });
  const { store } = opened;
  const { id: farmId } = store.first(FARMS, { name: 'Solberg gård' })!;
  const { id: authorId } = findAccountByEmail(store, 'farmer@tillora.example')!;
  for (const { id } of store.find(CUSTOM_JOB_TYPES)) store.remove(CUSTOM_JOB_TYPES, id);
  for (const name of names)
    store.add(CUSTOM_JOB_TYPES, {
      farmId,
      authorId,
      name,
      description: `${name} by hand`,
      ...(name === 'Audit' && { companyCustomJobId: 'company' }),
    });
  return opened;
}

test('a type is renamed in its row, and never loses its name', async () => {
  const { store } = openTypes(['Pruning', 'Mowing']);
  await screen.findByText('Pruning');
  fireEvent.click(getButton('Edit Pruning'));
  expect(isDisabled('Add new')).toBe(true);
  type('Name', '   ');
  expect(isDisabled('Save')).toBe(true);
  type('Name', ' Winter pruning ');
  fireEvent.click(getButton('Save'));
  await screen.findByText('Winter pruning');
  expect(getNames(store)).toEqual(['Winter pruning', 'Mowing']);
  await waitFor(() => expect(isDisabled('Add new')).toBe(false));
});

test('what somebody else has changed of a type meanwhile stays', async () => {
  const { store } = openTypes(['Pruning']);
  await screen.findByText('Pruning');
  fireEvent.click(getButton('Edit Pruning'));
  type('Name', 'Winter pruning');
  const { id } = store.first(CUSTOM_JOB_TYPES, { name: 'Pruning' })!;
  store.change(CUSTOM_JOB_TYPES, id, { description: 'Before the buds swell' });
  fireEvent.click(getButton('Save'));
  await screen.findByText('Winter pruning');
  expect(store.get(CUSTOM_JOB_TYPES, id)).toMatchObject({
    name: 'Winter pruning',
    description: 'Before the buds swell',
  });
});

test('who describes a type that a colleague has described since hears it before he takes that text away', async () => {
  const { store } = openTypes(['Pruning']);
  await screen.findByText('Pruning');
  fireEvent.click(getButton('Edit Pruning'));
  type('Description', 'Only the old wood');
  const { id } = store.first(CUSTOM_JOB_TYPES, { name: 'Pruning' })!;
  const getDescription = () => store.get(CUSTOM_JOB_TYPES, id)!.description;
  store.change(CUSTOM_JOB_TYPES, id, { description: 'Before the buds swell' });
  fireEvent.click(getButton('Save'));
  await screen.findByText(/Somebody has changed this meanwhile/);
  expect(getDescription()).toBe('Before the buds swell');
  await press('OK');
  await press('Save');
  await waitFor(() => expect(getDescription()).toBe('Only the old wood'));
});

const edit = async (name: string) => fireEvent.click(await screen.findByRole('button', { name: `Edit ${name}` }));
const close = (name: string) => fireEvent.click(getButton(`Close ${name}`));
const getTyped = () => ['Name', 'Description'].map((label) => screen.getByLabelText<HTMLInputElement>(label).value);

/** Somebody else changes a type, and the list hears of it. */
function changeMeanwhile(store: ReturnType<typeof openScreen>['store'], name: string, changes: object) {
  store.change(CUSTOM_JOB_TYPES, store.first(CUSTOM_JOB_TYPES, { name })!.id, changes);
  readAgainInFront();
}

test('what was typed in a row that was closed stands there again, until it is saved', async () => {
  const { store, line } = openTypes(['Mowing', 'Pruning']);
  await edit('Mowing');
  type('Description', 'Between the rows');
  await edit('Pruning'); // closes the other one
  type('Name', 'Winter pruning');
  close('Pruning');
  changeMeanwhile(store, 'Pruning', { description: 'Before the buds swell' });
  await screen.findByText('Before the buds swell');
  await edit('Pruning');
  expect(getTyped()).toEqual(['Winter pruning', 'Before the buds swell']);

  line.isCut = true;
  await press('Save');
  await press('OK');
  close('Pruning');
  line.isCut = false;
  await edit('Pruning');
  await press('Save');
  await screen.findByText('Winter pruning');
  changeMeanwhile(store, 'Winter pruning', { name: 'Tree work' });
  await edit('Tree work');
  expect(getTyped()).toEqual(['Tree work', 'Before the buds swell']);
  await edit('Mowing');
  expect(getTyped()).toEqual(['Mowing', 'Between the rows']);
});

test('whoever leaves is asked as long as a closed row holds what he could still save', async () => {
  const { store } = openTypes(['Mowing', 'Pruning'], undefined, WithWayBack);
  const leave = () => fireEvent.click(getButton('Back'));
  const expectLeft = () => waitFor(() => expect(screen.queryByText('Add new')).toBeNull());
  await press('Job types');
  await edit('Mowing');
  type('Name', 'Hay');
  close('Mowing');
  leave();
  await press('Continue editing');
  await edit('Mowing');
  type('Name', 'Mowing'); // as it was
  await edit('Pruning');
  type('Name', 'Winter pruning');
  close('Pruning');
  changeMeanwhile(store, 'Pruning', { deleted: true });
  await waitFor(() => expect(screen.queryByText('Pruning')).toBeNull());
  leave();
  await expectLeft();
  expect(document.querySelector('dialog')).toBeNull();

  await press('Job types');
  await edit('Mowing');
  type('Name', 'Hay');
  close('Mowing');
  leave();
  await press('Discard');
  await expectLeft();
  await press('Job types');
  await edit('Mowing');
  expect(getTyped()).toEqual(['Mowing', 'Mowing by hand']);
});

test('a deleted type leaves the list once that was confirmed', async () => {
  const { store } = openTypes(['Pruning', 'Mowing']);
  await screen.findByText('Mowing');
  fireEvent.click(getButton('Edit Mowing'));
  fireEvent.click(getButton('Delete'));
  expect(getNames(store)).toHaveLength(2);
  fireEvent.click(document.querySelector('dialog .destructive')!);
  await waitFor(() => expect(screen.queryByText('Mowing')).toBeNull());
  expect(getNames(store)).toEqual(['Pruning']);
});

test.each([
  ['farmer', 1],
  ['advisor', 0],
])('of a company’s type and one of the farmer’s, the %s can change %i', async (person, count) => {
  openTypes(['Audit', 'Pruning'], person);
  await screen.findByText('Pruning');
  expect(screen.queryAllByTestId('editButton')).toHaveLength(count);
  expect(screen.getByText('Company')).toBeTruthy();
});

test('a list that could not be read is not an empty one', async () => {
  const { line } = openTypes([]);
  line.isCut = true;
  await screen.findByText('Retry');
  expect(screen.queryByText(/to add a custom job type/)).toBeNull();
  line.isCut = false;
  await press('Retry');
  await screen.findByText(/to add a custom job type/);
});

test('a new type is made once, though the answer was lost', async () => {
  const { store, line, went } = openScreen(CreateCustomJobTypeScreen);
  const before = getNames(store).length;
  await screen.findByText('New job type');
  expect(isDisabled('Save')).toBe(true);
  type('Name', 'Thinning');
  fireEvent.click(screen.getByRole('checkbox'));
  line.losesAnswers = true;
  await press('Save');
  await press('OK');
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(getNames(store)).toHaveLength(before + 1);
  expect(store.first(CUSTOM_JOB_TYPES, { name: 'Thinning' })).toMatchObject({ isTrackingEnabled: false });
});
