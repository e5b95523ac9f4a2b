import { basename, join } from 'node:path';
import { build } from 'vite';
import tests from '../vitest.config.mts';
import { root } from './run.ts';

/** Bundles a part of the app to run as a process of its own. `standIns` are the files that replace a phone's libraries. */
export async function bundleForNode(entry: string, standIns: Record<string, string>): Promise<string> {
  const outDir = join(root, '.expo', 'node', basename(entry, '.ts'));
  const alias = Object.entries(standIns).map(([find, file]) => ({ find, replacement: join(root, file) }));
  await build({
    root,
    configFile: false,
    logLevel: 'warn',
    resolve: { ...tests.resolve, alias },
    ssr: { noExternal: true, external: ['better-sqlite3'] },
    build: { ssr: entry, outDir, copyPublicDir: false, rolldownOptions: { output: { entryFileNames: 'main.mjs' } } },
  });
  return join(outDir, 'main.mjs');
}
