import { ApolloLink } from '@apollo/client';
import { fireEvent, waitFor } from '@testing-library/react';
import { of } from 'rxjs';
import { beforeEach, expect, test } from 'vitest';
import { press } from '@/lib/testing/press';
import { getCleanUps } from '@/core/auth/atSignOut';
import { openScreen } from '@/core/testing/openScreen';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { FARMS } from '../../../backend/features/farms';
import { CountryPickerScreen } from './CountryPickerScreen';
import { FarmNameInputScreen } from './FarmNameInputScreen';
import { OnboardingNameInput } from './OnboardingNameInput';
import { useOnboardingStore } from './store';

const type = (input: HTMLElement, value: string) => fireEvent.change(input, { target: { value } });

beforeEach(() => useOnboardingStore.getState().resetStore());

test('a name that could not be saved stays typed, and the step stays', async () => {
  const { line, store, went, findByTestId } = openScreen(OnboardingNameInput, undefined, { person: 'new' });
  const firstName = await findByTestId('firstName');
  type(firstName, 'Ola');
  type(await findByTestId('lastName'), 'Berg');
  line.isCut = true;
  await press('Next');
  await press('OK'); // "Unable to update profile."
  expect(went).toEqual([]);
  expect(firstName).toHaveProperty('value', 'Ola');
  line.isCut = false;
  await press('Next');
  await waitFor(() => expect(went).toEqual([['CountryPicker']]));
  expect(store.first(ACCOUNTS, { email: 'new@tillora.example' })).toMatchObject({ firstName: 'Ola', lastName: 'Berg' });
});

test.each([
  ['NO', ['FarmNameInput']],
  ['ES', ['CreateLocationSpain', { backButton: true }]],
  ['CH', ['CreateLocationSwitzerland', { backButton: true }]],
])('from %s the way leads on to %s', async (country, route) => {
  useOnboardingStore.setState({ country });
  const { went } = openScreen(CountryPickerScreen, undefined, { person: 'new' });
  await press('Next');
  expect(went).toEqual([route]);
});

/** Types the farm's name; `create` presses the button at once. */
async function openFarmName() {
  useOnboardingStore.setState({ country: 'NO' });
  const screen = openScreen(FarmNameInputScreen, undefined, { person: 'new' });
  type(await screen.findByTestId('farmName'), 'Berg');
  const next = await screen.findByText('Next');
  return {
    ...screen,
    create: () => fireEvent.click(next),
    getFarms: () => screen.store.find(FARMS, { country: 'NO' }),
  };
}

test('two presses, and a signal lost in between, make one farm', async () => {
  const { create, line, went, getFarms, findByTestId, findByText } = await openFarmName();
  const before = getFarms().length;
  line.delay = 300; // time enough to cut it between the two
  create();
  create();
  await waitFor(() => expect(getFarms()).toHaveLength(before + 1));
  line.isCut = true; // the farm is there, the list of farms can't be read
  await findByText('Could not load data');
  await press('OK');
  expect(went).toEqual([]);
  line.isCut = false;
  type(await findByTestId('farmName'), 'Berg gård');
  await press('Next');
  await waitFor(() => expect(went).toEqual([['Main'], ['AiCreateField']]));
  expect(getFarms()).toHaveLength(before + 1);
  expect(getFarms().at(-1)).toMatchObject({ name: 'Berg gård' });
  expect(useOnboardingStore.getState().farmName).toBe('');
});

test('a farm whose answer was lost takes over the corrected name', async () => {
  const { create, line, went, getFarms, findByTestId } = await openFarmName();
  const before = getFarms().length;
  line.losesAnswers = true;
  create();
  await press('OK'); // "Unable to create the farm."
  expect(getFarms()).toHaveLength(before + 1);
  line.losesAnswers = false;
  type(await findByTestId('farmName'), 'Berg gård');
  await press('Next');
  await waitFor(() => expect(went).toEqual([['Main'], ['AiCreateField']]));
  expect(getFarms().slice(before)).toMatchObject([{ name: 'Berg gård' }]);
});

test('an answer without a farm is no farm', async () => {
  const { create, client, went, findByText } = await openFarmName();
  client.setLink(new ApolloLink(() => of({ data: { createLocation: null } })));
  create();
  await findByText('Unable to create the farm.');
  expect(went).toEqual([]);
  expect(useOnboardingStore.getState().farmName).toBe('Berg');
});

test('the next user meets none of the answers', () => {
  useOnboardingStore.setState({ farmName: 'Berg', createdFarmId: '7' });
  getCleanUps().forEach((cleanUp) => cleanUp());
  expect(useOnboardingStore.getState()).toMatchObject({ farmName: '', createdFarmId: null });
});
