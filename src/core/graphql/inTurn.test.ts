import { expect, test } from 'vitest';
import { wait } from '@/lib/values';
import { getCleanUps } from '../auth/atSignOut';
import { inTurn } from './inTurn';

test('writes of one record wait for each other, and for nothing else', async () => {
  const log: string[] = [];
  const write = (name: string, ms: number) => async () => {
    log.push(`${name} leaves`);
    await wait(ms);
    log.push(`${name} ends`);
  };
  const slow = inTurn('profile', write('language', 20));
  const next = inTurn('profile', write('name', 0));
  await inTurn('farm', write('farm', 0));
  await Promise.all([slow, next]);
  expect(log).toEqual(['language leaves', 'farm leaves', 'farm ends', 'language ends', 'name leaves', 'name ends']);
});

test('what still waits at the sign-out is never sent for the next user', async () => {
  const first = inTurn('profile', () => wait(10));
  const waiting = inTurn('profile', async () => 'sent');
  await wait(0); // the first one has left
  getCleanUps().forEach((cleanUp) => cleanUp());
  await first;
  await expect(waiting).rejects.toMatchObject({ name: 'AbortError' });
  expect(await inTurn('profile', async () => 'sent')).toBe('sent');
});
