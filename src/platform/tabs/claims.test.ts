import { expect, test, vi } from 'vitest';
import { noop } from '@/lib/values';

test('a page behind holds nothing that needs one in front, and one that was left nothing at all, also where the browser keeps it for the way back, and is begun anew there', async () => {
  const page = Object.assign(new EventTarget(), { hidden: true });
  const reload = vi.fn();
  const held = new Set<string>();
  const request = async (name: string, ...rest: unknown[]) => {
    if ((rest[0] as LockOptions).signal?.aborted) throw new Error('aborted');
    held.add(name);
    await (rest.at(-1) as () => Promise<void>)();
    held.delete(name);
  };
  vi.stubGlobal('navigator', { locks: { request } });
  vi.stubGlobal('document', page);
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  vi.stubGlobal('location', { reload });
  const { borrow, claimInFront, runAlone } = await import('.');
  claimInFront('run');
  expect(held).toEqual(new Set());
  for (const hidden of [false, true, false]) {
    page.hidden = hidden;
    page.dispatchEvent(new Event('visibilitychange'));
    await vi.waitFor(() => expect(held.has('run')).toBe(!hidden));
  }
  void runAlone('answers', () => new Promise(noop));
  const leave = await borrow('database', 1000, noop);
  expect([...held]).toEqual(['run', 'answers', 'database']);

  page.dispatchEvent(new Event('pagehide'));
  await vi.waitFor(() => expect([...held]).toEqual([]));
  leave();
  const late = vi.fn(async () => undefined);
  await runAlone('answers', late).catch(noop); // written as the page turns hidden: that comes after its end
  expect(late).not.toHaveBeenCalled();
  page.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  expect(reload).toHaveBeenCalled();
});
