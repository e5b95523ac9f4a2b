import { act, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { switchLocale } from '@/i18n/store';
import { useIntl } from '@/i18n';
import { ACCOUNTS } from '../../../backend/features/people/accounts';
import { openHook } from '../testing/openFarm';
import { useSyncUserLocale, useUpdateProfile } from './data';
import { GET_PROFILE } from './documents';
import { useProfile } from './ProfileProvider';

beforeEach(() => switchLocale('en'));

const openApp = () =>
  openHook(() => {
    useSyncUserLocale();
    return { locale: useIntl().currentLocale, profile: useProfile() };
  }, 'new');

test('a new user keeps the language that the app started in, written once', async () => {
  await switchLocale('de');
  const { result, sent, store } = await openApp();
  await waitFor(() => expect(result.current.profile.locale).toBe('de'));
  expect(store.get(ACCOUNTS, result.current.profile.id)!.locale).toBe('de');
  expect(sent.filter((name) => name === 'UpdateAccount')).toHaveLength(1);
});

test.each([
  ['es', 'es'],
  ['nn', 'nb'],
])('a profile in "%s" shows the app in "%s" and is left alone', async (kept, shown) => {
  const { result, client, store, sent } = await openApp();
  await waitFor(() => expect(result.current.profile.locale).toBe('en'));
  sent.length = 0;
  store.change(ACCOUNTS, result.current.profile.id, { locale: kept });
  await act(() => client.query({ query: GET_PROFILE, fetchPolicy: 'network-only' }));
  await waitFor(() => expect(result.current.locale).toBe(shown));
  expect(sent).toEqual(['GetProfile']);
});

test('what somebody has changed on his phone stays when he changes something else at his desk', async () => {
  const { result, store } = await openHook(() => ({ update: useUpdateProfile(), id: useProfile().id }));
  store.change(ACCOUNTS, result.current.id, { mobilePhone: '+47 1' });
  await act(() => result.current.update({ firstName: 'Inga' }));
  expect(store.get(ACCOUNTS, result.current.id)).toMatchObject({ mobilePhone: '+47 1', firstName: 'Inga' });
});
