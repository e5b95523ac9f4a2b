import { tmpdir } from 'node:os';
import { mkdtempSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { appDir, buildApp, copyMapWorker } from './build.ts';
import { getChromium } from './chromium.ts';
import { run, runQuietly } from './run.ts';

/**
 * Everything that CI checks. Quick answers first: what fails in seconds is not waited for a bundle.
 * One kind alone: `npx vitest run src/lib`, `npx playwright test e2e/signIn.spec.ts`.
 */
await runQuietly('types of the documents', 'graphql-codegen', ['--config', 'codegen.ts']);
await Promise.all([
  runQuietly('types, browser', 'tsc', ['-p', 'tsconfig.json']),
  runQuietly('types, phones', 'tsc', ['-p', 'tsconfig.native.json']),
  runQuietly('lint', 'oxlint', ['--quiet']),
  runQuietly('format', 'prettier', ['--check', '--log-level', 'warn', '.']),
]);
await run('vitest', ['run']);

copyMapWorker();
const phones = mkdtempSync(join(tmpdir(), 'tillora-phones-'));
const bundlePhones = ['android', 'ios'].map((platform) => ['--platform', platform]).flat();
await runQuietly('bundles for phones', 'expo', ['export', ...bundlePhones, '--output-dir', phones], {
  env: { CI: '1' },
});
rmSync(phones, { recursive: true });

await buildApp();
process.env.CHROMIUM = getChromium() ?? '';
await run('playwright', ['test'], { env: { APP_DIR: appDir } });
