import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { readFileSync } from 'node:fs';
import type { Browser } from '@playwright/test';
import { startServer } from '../backend/server';
import { appDir } from '../scripts/build.ts';
import { runQuietly } from '../scripts/run.ts';
import { median, openPhone, report, timeUntil } from './browser.ts';

const ROUNDS = 7;

/** An app of the same stack with one text on one screen */
async function buildEmptyApp() {
  const folder = join(tmpdir(), 'tillora-empty-app');
  mkdirSync(folder, { recursive: true });
  const bundle = ['--entry-file', 'bench/empty/index.tsx', '--platform', 'web', '--dev', 'false'];
  const output = join(folder, 'index.js');
  await runQuietly('empty app', 'expo', ['export:embed', ...bundle, '--bundle-output', output], { env: { CI: '1' } });
  writeFileSync(
    join(folder, 'index.html'),
    '<!doctype html><div id="root"></div><script src="/index.js" defer></script>',
  );
  const server = createServer((request, response) => {
    const isScript = request.url === '/index.js';
    response.setHeader('content-type', isScript ? 'text/javascript' : 'text/html');
    if (isScript) response.setHeader('cache-control', 'public, max-age=31536000, immutable');
    response.end(readFileSync(join(folder, isScript ? 'index.js' : 'index.html')));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const close = () => {
    server.close();
    rmSync(folder, { recursive: true });
  };
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close };
}

/** From opening the address to the farm on the screen, for somebody who is signed in. */
export async function benchStartUp(browser: Browser): Promise<void> {
  const empty = await buildEmptyApp();
  const server = await startServer({ appDir });
  const context = await openPhone(browser, server.url);

  const open = async (address: string, condition: string) => {
    const page = await context.newPage();
    const time = await timeUntil(page, address, condition);
    await page.close();
    return time;
  };
  const [ours, bare]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    bare.push(await open(empty.url, `document.body?.innerText.includes('Hello')`));
    ours.push(await open(server.url, `document.body?.innerText.includes('Solberg gård')`));
  }
  report('Start to the farm, signed in', median(ours), median(bare), 2);
  await context.close();
  await server.close();
  empty.close();
}
