import { expect, test, vi } from 'vitest';

/** Without a signal its code can't be read. */
let hasSignal = false;
class SomeWorker extends EventTarget {
  constructor() {
    super();
    if (!hasSignal) setTimeout(() => this.dispatchEvent(new Event('error')));
  }
  postMessage({ id }: { id: number }) {
    if (hasSignal) setTimeout(() => this.dispatchEvent(new MessageEvent('message', { data: { id } })));
  }
  terminate() {}
}

test('what a database was asked in a dead spot is answered when the signal is back', async () => {
  vi.useFakeTimers();
  vi.stubGlobal('Worker', SomeWorker);
  const { catchWorker } = await import('./renewableWorker.web');
  catchWorker();
  const worker = new Worker('/_expo/static/js/web/worker-1.js');
  const answers: number[] = [];
  worker.addEventListener('message', ({ data }) => answers.push(data.id));
  worker.postMessage({ id: 1 });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(answers).toEqual([]);
  hasSignal = true;
  worker.postMessage({ id: 2 });
  await vi.advanceTimersByTimeAsync(10_000);
  expect(answers.sort()).toEqual([1, 2]);
});
