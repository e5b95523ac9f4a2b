import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { arrangeCode } from './arrangeCode.ts';
import { root, runQuietly } from './run.ts';

export const appDir = join(root, 'dist');
const stamp = join(appDir, 'built-from.json');

/** The map library loads its worker by address, so both files stand among the public ones. */
export function copyMapWorker(): void {
  const target = join(root, 'public', 'maplibre');
  mkdirSync(target, { recursive: true });
  for (const file of ['maplibre-gl-worker.mjs', 'maplibre-gl-shared.mjs'])
    cpSync(join(root, 'node_modules', 'maplibre-gl', 'dist', file), join(target, file), { preserveTimestamps: true });
}

const getNewest = (path: string): number => {
  const stats = statSync(path);
  if (!stats.isDirectory()) return stats.mtimeMs;
  return Math.max(0, ...readdirSync(path).map((name) => getNewest(join(path, name))));
};

/** The sources' age and the build's settings: what decides whether the last build still stands. */
function getSources(): string {
  const sources = [
    'src',
    'assets',
    'public',
    'app.config.ts',
    'babel.config.js',
    'metro.config.js',
    'package-lock.json',
  ];
  const newest = Math.max(...sources.map((name) => getNewest(join(root, name))));
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return JSON.stringify({ newest, settings: settings.sort() });
}

/** Builds the browser's app, unless the last build is of the same sources. */
export async function buildApp(): Promise<void> {
  copyMapWorker();
  const sources = getSources();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return;
  const target = ['--platform', 'web', '--output-dir', appDir];
  await runQuietly('app for the browser', 'expo', ['export', ...target], { env: { CI: '1' } });
  arrangeCode(appDir);
  writeFileSync(stamp, sources);
}

if (import.meta.url === pathToFileURL(process.argv[1]).href) await buildApp();
