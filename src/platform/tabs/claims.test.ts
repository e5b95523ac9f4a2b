import { expect, test, vi } from 'vitest';
import { noop } from '@/lib/values';

test('a page that was left holds nothing, also where the browser keeps it for the way back, and is begun anew there', async () => {
  const page = new EventTarget();
  const reload = vi.fn();
  const held = new Set<string>();
  const request = async (name: string, ...rest: unknown[]) => {
    if ((rest[0] as LockOptions).signal?.aborted) throw new Error('aborted');
    held.add(name);
    await (rest.at(-1) as () => Promise<void>)();
    held.delete(name);
  };
  vi.stubGlobal('navigator', { locks: { request } });
  vi.stubGlobal('addEventListener', page.addEventListener.bind(page));
  vi.stubGlobal('location', { reload });
  const { borrow, claim, runAlone } = await import('.');
  claim('run');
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
