import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { forgetUser } from '@/core/auth/leftovers';
import { renewAccessToken, signIn, signOut, useSession } from '@/core/auth/session';
import type { JobStatusEnum } from '@/core/schema/enums';
import { AGREED, press as pressRun, type Press, useAsLeft, useRunPresses } from './presses';

const { provider, secrets } = vi.hoisted(() => ({
  provider: { authorize: vi.fn(), renewToken: async () => null, revokeToken: async () => {} },
  secrets: new Map<string, string>(),
}));
vi.mock('@/platform/identity', () => provider);
vi.mock('@/platform/secureStorage', () => ({
  secureStorage: {
    get: async (key: string) => secrets.get(key) ?? null,
    set: async (key: string, value: string) => void secrets.set(key, value),
    remove: async (key: string) => void secrets.delete(key),
  },
}));

const at = (time: string) => Date.parse(`2026-05-01T${time}Z`);
const press = (status: Press['status'], time: string, jobId = '7'): Press => {
  return { farmId: '1', jobId, status, key: `${jobId} ${time}`, at: at(time), moment: at(time) };
};
const START = press('RUNNING', '06:00:00');
const PAUSE = press('PAUSED', '07:00:00');
const END = press('COMPLETED', '08:00:00');
const [BEGUN, DONE] = ['2026-05-01T06:00:00', '2026-05-01T08:00:00'];

test.each<[string, Press[], JobStatusEnum, [JobStatusEnum, start: string | null, end: string | null]]>([
  ['begun', [START], 'NOT_STARTED', ['IN_PROGRESS', BEGUN, null]],
  ['paused', [START, PAUSE], 'NOT_STARTED', ['IN_PROGRESS', BEGUN, null]],
  ['finished', [START, PAUSE, END], 'NOT_STARTED', ['COMPLETED', BEGUN, DONE]],
  ['looked at, as far as its safety', [press(AGREED, '06:00:00')], 'NOT_STARTED', ['NOT_STARTED', null, null]],
  ['left alone for another one', [press('RUNNING', '06:00:00', '8')], 'NOT_STARTED', ['NOT_STARTED', null, null]],
  ['begun, and which somebody else has completed', [START], 'COMPLETED', ['COMPLETED', null, null]],
])('in a dead spot, a job that its driver has %s', (_, waiting, jobStatus, [status, startDate, completedDate]) => {
  useRunPresses.setState({ waiting });
  const { result } = renderHook(() => useAsLeft({ id: '7', jobStatus, startDate: null, completedDate: null }));
  expect(result.current).toMatchObject({ jobStatus: status, startDate, completedDate });
});

test('nobody sends what somebody else has pressed on this device, in an earlier run of the app', async () => {
  await useRunPresses.clear();
  for (const [key, owner] of [['own'], ['others', 'Ola']])
    localStorage.setItem(`runPresses ${key}`, JSON.stringify({ order: 1, owner, entry: { ...START, key } }));
  vi.resetModules();
  const { useRunPresses: reopened } = await import('./presses');
  await reopened.untilKept();
  expect(reopened.getState().waiting.map(({ key }) => key)).toEqual(['own']);
});

test('who signs in finds what he has pressed here before, though the app was open for somebody else since', async () => {
  await useRunPresses.clear();
  localStorage.setItem('runPresses own', JSON.stringify({ order: 1, entry: { ...START, key: 'own' } }));
  useSession.setState({ isReady: true, authData: { accessToken: 'a', refreshToken: 'b', expiresAt: 0 } });
  await useRunPresses.untilKept();
  expect(useRunPresses.getState().waiting.map(({ key }) => key)).toEqual(['own']);
});

test('whose session has ended finds what he has pressed, though somebody else has signed in and out since', async () => {
  await useRunPresses.clear();
  localStorage.clear();
  const signInAs = async (sub: string) => {
    const idToken = `e30.${btoa(JSON.stringify({ sub }))}.`;
    provider.authorize.mockResolvedValueOnce({ accessToken: sub, refreshToken: sub, expiresAt: 0, idToken });
    await signIn({});
    await useRunPresses.untilKept();
    return useRunPresses.getState().waiting.map(({ jobId }) => jobId);
  };
  const leave = () => signOut().then(forgetUser);
  useSession.setState({ isReady: true, authData: null });
  await signInAs('Ola');
  for (const status of ['RUNNING', 'COMPLETED'] as const) pressRun({ farmId: '1', jobId: '7', status });
  await renewAccessToken(); // is refused
  expect(await signInAs('Kari')).toEqual([]);
  pressRun({ farmId: '1', jobId: '8', status: 'RUNNING' });
  await leave();
  expect(await signInAs('Ola')).toEqual(['7', '7']);
  await leave();
  expect(Object.keys(localStorage).filter((place) => place.startsWith('runPresses'))).toEqual([]);
});
