import { expect, test, vi } from 'vitest';
import { tokenRefreshingFetch } from './tokenRefreshingFetch';

function open({ renewalWorks = true, slow = [] as number[] } = {}) {
  let [token, session] = ['old', 'Ola'];
  const asked: unknown[] = [];
  vi.stubGlobal('fetch', async (_: unknown, { headers }: { headers: { authorization: string } }) => {
    asked.push(headers.authorization);
    if (slow.includes(asked.length)) await new Promise((resolve) => setTimeout(resolve, 30));
    return { status: headers.authorization === 'Bearer new' ? 200 : 401 };
  });
  const renewAccessToken = vi.fn(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5));
    if (renewalWorks) token = 'new';
  });
  const ask = tokenRefreshingFetch({ getAccessToken: () => token, getSession: () => session, renewAccessToken });
  const changeUser = () => ([token, session] = ['new', 'Kari']);
  const send = () => ask('/graphql', { headers: { authorization: `Bearer ${token}` } });
  return { asked, renewAccessToken, changeUser, send };
}

test.each([
  ['at once', []],
  ['one after the other', [2, 3]],
])('three requests refused %s share one renewal, and each is sent once more', async (_, slow) => {
  const { asked, renewAccessToken, send } = open({ slow });
  const answers = await Promise.all([send(), send(), send()]);
  expect(answers.map(({ status }) => status)).toEqual([200, 200, 200]);
  expect(renewAccessToken).toHaveBeenCalledOnce();
  expect(asked).toEqual([...Array(3).fill('Bearer old'), ...Array(3).fill('Bearer new')]);
});

test('what one user asked for is never sent with the token of the next', async () => {
  const { asked, changeUser, send } = open({ renewalWorks: false });
  const answer = send();
  await vi.waitFor(() => expect(asked).toHaveLength(1));
  changeUser();
  expect((await answer).status).toBe(401);
  expect(asked).toEqual(['Bearer old']);
});

test('a second refusal goes back to the caller, and a later request tries to renew again', async () => {
  const { asked, renewAccessToken, send } = open({ renewalWorks: false });
  expect((await send()).status).toBe(401);
  expect(asked).toHaveLength(2);
  await send();
  expect(renewAccessToken).toHaveBeenCalledTimes(2);
});
