import type { SpawnOptions } from 'node:child_process';
import { delimiter, join } from 'node:path';
import spawn from 'cross-spawn';

type Options = Omit<SpawnOptions, 'env'> & { env?: Record<string, string> };

export const root = join(import.meta.dirname, '..');
const PATH = [join(root, 'node_modules', '.bin'), process.env.PATH].join(delimiter);

/** Runs a command of this project's own tools; fails with its name when it does. */
export const run = (command: string, args: string[] = [], options: Options = {}): Promise<void> =>
  new Promise((resolve, reject) => {
    const env = { ...process.env, ...options.env, PATH, EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };
    const child = spawn(command, args, { cwd: root, stdio: 'inherit', ...options, env });
    child.stdout?.pipe(process.stdout);
    child.stderr?.pipe(process.stderr);
    child.on('error', reject);
    child.on('exit', (code) => (code === 0 ? resolve() : reject(new Error(`${command} ${args[0] ?? ''} failed`))));
  });

/** The same, with its output shown only when it fails, so that several can run side by side. */
export async function runQuietly(name: string, command: string, args: string[] = [], options: Options = {}) {
  const start = Date.now();
  const output: Buffer[] = [];
  const env = { ...process.env, ...options.env, PATH, EXPO_NO_TELEMETRY: '1', EXPO_NO_TYPESCRIPT_SETUP: '1' };
  const child = spawn(command, args, { cwd: root, ...options, env, stdio: ['ignore', 'pipe', 'pipe'] });
  child.stdout?.on('data', (data: Buffer) => output.push(data));
  child.stderr?.on('data', (data: Buffer) => output.push(data));
  const code = await new Promise<number | null>((resolve, reject) => child.on('error', reject).on('close', resolve));
  const seconds = ((Date.now() - start) / 1000).toFixed(0);
  console.log(`${code === 0 ? '✓' : '✗'} ${name} (${seconds} s)`);
  if (code !== 0) throw new Error(`${name} failed\n${Buffer.concat(output).toString()}`);
}
