import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { JOB_RUNS } from '../backend/features/jobs/records';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { startServer } from '../backend/server';
import { signIn } from '../backend/testing/signIn';
import { bundleForNode } from '../scripts/bundleForNode.ts';
import { report, reportAmount } from './browser.ts';

const ROUNDS = 5;
const EMAIL = 'crew@tillora.example';

/** Ten hours of points, recorded and sent: with the recorder, and with nothing but the database and the requests. */
export async function benchTrack(): Promise<void> {
  const script = await bundleForNode('bench/tenHours.ts', { 'expo-sqlite': 'src/core/tracking/testing/phone.ts' });
  const server = await startServer();
  const driverId = findAccountByEmail(server.store, EMAIL)!.id;
  const { accessToken } = await signIn(server.url, EMAIL);
  const rounds = { ours: [] as number[][], bare: [] as number[][] };
  for (let round = 0; round < ROUNDS; round++)
    for (const way of ['bare', 'ours'] as const) {
      const begin = { startDate: '2026-05-01T06:00:00', history: [] };
      const run = server.store.add(JOB_RUNS, { farmId: '1', jobId: '1', driverId, status: 'RUNNING', ...begin });
      const env = { ...process.env, EXPO_PUBLIC_API_HOST: server.url };
      const { stdout } = await promisify(execFile)(process.execPath, [script, way, run.id, accessToken], { env });
      rounds[way].push(stdout.split(' ').map(Number));
    }
  const least = (way: keyof typeof rounds, index: number) => Math.min(...rounds[way].map((round) => round[index]));
  report('Ten hours of a track, recorded and sent', least('ours', 0), least('bare', 0), 1.5);
  const more = least('ours', 1) - least('bare', 1);
  reportAmount('Memory that the recorder holds after them', more, 'MB', 10);
  await server.close();
}
