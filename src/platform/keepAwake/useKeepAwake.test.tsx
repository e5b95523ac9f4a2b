import { renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useKeepAwake } from '.';

it('holds the screen again after another tab was in front, and lets go of it though the answer comes late', async () => {
  const locks: { answer: () => void; release: () => void }[] = [];
  const request = () =>
    new Promise<unknown>((resolve) => {
      const release = vi.fn<() => void>();
      locks.push({ release, answer: () => resolve({ release }) });
    });
  vi.stubGlobal('navigator', { ...navigator, wakeLock: { request } });
  const { unmount } = renderHook(useKeepAwake);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(locks).toHaveLength(2);
  unmount();
  locks[1].answer();
  await vi.waitFor(() => expect(locks[1].release).toHaveBeenCalled());
  document.dispatchEvent(new Event('visibilitychange'));
  expect(locks).toHaveLength(2);
});
