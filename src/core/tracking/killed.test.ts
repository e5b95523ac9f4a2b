import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import BetterDatabase from 'better-sqlite3';
import { expect, test } from 'vitest';
import { findAccountByEmail } from '../../../backend/features/people/accounts';
import { JOB_RUNS } from '../../../backend/features/jobs/records';
import { tracksOf } from '../../../backend/features/jobs/tracks';
import { startServer } from '../../../backend/server';
import { signIn } from '../../../backend/testing/signIn';
import { bundleForNode } from '../../../scripts/bundleForNode';

const PHONES = 4;
const KILLS = 25;
const EMAIL = 'crew@tillora.example';

/** The way to the server through a valley: some requests never arrive, and some answers are lost. */
async function openBadLine(url: string) {
  const line = createServer(async (request, response) => {
    const body: Buffer[] = [];
    for await (const part of request) body.push(part);
    const luck = Math.random();
    if (luck < 0.2) return response.destroy();
    const headers = { authorization: request.headers.authorization!, 'content-type': 'application/json' };
    const { status } = await fetch(url + request.url, { method: 'POST', headers, body: Buffer.concat(body) });
    if (luck < 0.5) return response.destroy();
    return response.writeHead(status).end();
  });
  await new Promise<void>((resolve) => line.listen(0, '127.0.0.1', resolve));
  return { url: `http://127.0.0.1:${(line.address() as AddressInfo).port}`, close: () => line.close() };
}

test('a recording killed a hundred times reaches the server whole, each point once', { timeout: 300_000 }, async () => {
  const app = await bundleForNode('src/core/tracking/testing/drive.ts', {
    'expo-sqlite': 'src/core/tracking/testing/phone.ts',
  });
  const folder = mkdtempSync(join(tmpdir(), 'tillora-track-'));
  const server = await startServer();
  const line = await openBadLine(server.url);
  const driverId = findAccountByEmail(server.store, EMAIL)!.id;
  const { accessToken } = await signIn(server.url, EMAIL);

  const drive = async (phone: number) => {
    const database = join(folder, `${phone}.db`);
    const times = { startDate: '2026-05-01T06:00:00', history: [] };
    const run = server.store.add(JOB_RUNS, { farmId: '1', jobId: '1', driverId, status: 'RUNNING', ...times });
    const start = (...more: string[]) =>
      spawn(process.execPath, [...process.execArgv, app, '1', '1', run.id, accessToken, ...more], {
        env: { ...process.env, TRACK_DATABASE: database, EXPO_PUBLIC_API_HOST: line.url },
        stdio: ['ignore', 'pipe', 'ignore'],
      });
    const committed = new Set<number>();
    for (let kill = 0; kill < KILLS; kill++) {
      const process = start();
      const end = new Promise((resolve) => process.on('exit', resolve));
      let left = Math.random() * 50;
      process.stdout.on('data', (dots) => (left -= dots.length) < 0 && process.kill('SIGKILL'));
      await end;
      const device = new BetterDatabase(database);
      for (const time of device.prepare('SELECT timestamp FROM coords').pluck().all()) committed.add(time as number);
      device.close();
    }
    await new Promise((resolve) => start('end').on('exit', resolve));
    const arrived = tracksOf(server.store, run.id).map(({ logDate }) => Date.parse(logDate));
    expect(committed.size).toBeGreaterThan(KILLS);
    expect([...committed].filter((time) => !arrived.includes(time))).toEqual([]);
    expect(new Set(arrived).size).toBe(arrived.length);
  };
  await Promise.all(Array.from({ length: PHONES }, (_, phone) => drive(phone)));

  line.close();
  await server.close();
  rmSync(folder, { recursive: true });
});
