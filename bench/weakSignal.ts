import { createServer, request as forward } from 'node:http';
import type { AddressInfo } from 'node:net';
import { pipeline } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import type { Browser } from '@playwright/test';
import { startServer } from '../backend/server';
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
    pipeline(request, asked, () => {});
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  line.url = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  return line;
}

const ROUNDS = 5;
const AT_MOST_MS = 5000;
const ARE_DRAWN = `document.body?.innerText.includes('Category') && !document.body.innerText.includes('Loading')`;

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
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await context.newPage();
    times.push(await timeUntil(page, server.url, ARE_DRAWN));
    await page.close();
  }
  reportAmount('Start to the fields on a weak signal', fastest(times), 'ms', AT_MOST_MS);
  await context.close();
  await server.close();
  line.close();
}
