import { expect, test, vi } from 'vitest';
import { beforeSignOut, mayLeave } from './atSignOut';

test('whoever stays signed in after one question still has what the answer to another would have discarded', async () => {
  const discard = vi.fn(async () => true);
  beforeSignOut(discard, { isLast: true });
  const ask = vi.fn(async () => false);
  beforeSignOut(ask);
  expect(await mayLeave()).toBe(false);
  expect(discard).not.toHaveBeenCalled();
  ask.mockResolvedValue(true);
  expect(await mayLeave()).toBe(true);
  expect(discard).toHaveBeenCalledOnce();
});
