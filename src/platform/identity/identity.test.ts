import { expect, test, vi } from 'vitest';
import { renewToken } from '.';

const provider = vi.hoisted(() => ({ fetchDiscoveryAsync: vi.fn(), refreshAsync: vi.fn() }));
vi.mock('expo-auth-session', () => provider);
vi.mock('expo-web-browser', () => ({}));

test('a token is renewed after the line was lost in the middle of an earlier try', async () => {
  vi.useFakeTimers();
  provider.fetchDiscoveryAsync.mockReturnValueOnce(new Promise(() => {})).mockResolvedValue({});
  provider.refreshAsync.mockResolvedValue({ accessToken: 'new', issuedAt: 0 });
  const lost = expect(renewToken('refresh')).rejects.toThrow();
  await vi.advanceTimersByTimeAsync(60_000);
  await lost;
  expect(await renewToken('refresh')).toMatchObject({ accessToken: 'new' });
});
