import { createServer, request as forward } from 'node:http';
import type { AddressInfo } from 'node:net';
import { pipeline } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from '@playwright/test';
import { toMoment } from '../backend/days';
import { FIELD_NOTES } from '../backend/features/notes/records';
import { startServer } from '../backend/server';
import type { Store } from '../backend/store/store';
import { app, fastest, openPhone, reportAmount, timeUntil } from './browser.ts';

/** At the edge of a field */
const BYTES_A_SECOND = 50_000;
const ROUND_TRIP_MS = 400;

/** The way of a browser to its servers. Once it is weak, all answers share one narrow line. */
export async function openLine() {
  const line = { isWeak: false, url: '', close: () => server.close() };
  let freeAt = 0;
  async function* squeeze(answer: AsyncIterable<Buffer>) {
    for await (const part of answer) {
      if (line.isWeak) {
        freeAt = Math.max(freeAt, Date.now()) + (part.length / BYTES_A_SECOND) * 1000;
        await wait(freeAt - Date.now());
      }
      yield part;
    }
  }
  const server = createServer(async (request, response) => {
    if (line.isWeak) await wait(ROUND_TRIP_MS);
    const { method, headers } = request;
    const asked = forward(request.url!, { method, headers }, (answer) => {
      response.writeHead(answer.statusCode!, answer.headers);
      pipeline(answer, squeeze, response, () => {});
    });
    asked.on('error', () => response.destroy()); // without an answer the browser waits for ever
    pipeline(request, asked, () => {});
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  line.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return line;
}

const ROUNDS = 5;
const AT_MOST_MS = 5000;
const ARE_DRAWN = `document.body?.innerText.includes('Category') && !document.body.innerText.includes('Loading')`;

/** A hundred traps, each looked at ten times: the map reads them all at once. */
function addCounts(store: Store): void {
  const { id: _, ...trap } = store.first(FIELD_NOTES, { category: 'TRAPPING' })!;
  for (let count = 0; count < 1000; count++) {
    const [place, week] = [count % 100, Math.floor(count / 100)];
    store.add(FIELD_NOTES, {
      ...trap,
      point: { x: trap.point!.x + (place % 10) / 5000, y: trap.point!.y + Math.floor(place / 10) / 10_000 },
      amount: (place * 7 + week * 13) % 23,
      description: `Trap ${place + 1}, emptied by ${['Piotr', 'Jonas', 'Ingrid'][count % 3]}`,
      createdAt: toMoment(Date.now() - (week * 7 + place / 100) * 86_400_000),
    });
  }
}

/** The second start out there: what does not change is on the device, and the rest is small. */
export async function benchWeakSignal(browser: Browser): Promise<void> {
  const server = await startServer({ appDir: app });
  const line = await openLine();
  const context = await openPhone(browser, server.url, { proxy: { server: line.url } });
  const first = await context.newPage();
  await first.goto(server.url);
  await first.evaluate('navigator.serviceWorker.ready.then(() => {})'); // the code is kept then
  await first.close();

  line.isWeak = true;
  const measure = async (name: string) => {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      const page = await context.newPage();
      times.push(await timeUntil(page, server.url, ARE_DRAWN));
      await page.close();
    }
    reportAmount(name, fastest(times), 'ms', AT_MOST_MS);
  };
  await measure('Start to the fields on a weak signal');
  addCounts(server.store);
  await measure('The same with 1,000 counts on the map');
  await context.close();
  await server.close();
  line.close();
}
