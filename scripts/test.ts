import { tmpdir } from 'node:os';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { appDir, buildApp, copyMapWorker } from './build.ts';
import { getChromium } from './chromium.ts';
import { root, run, runQuietly } from './run.ts';

Reflect.deleteProperty(process.env, 'NODE_ENV'); // where it says "production", React brings nothing for tests

/**
 * Everything that CI checks. Quick answers first: what fails in seconds is not waited for a bundle.
 * One kind alone: `npx vitest run src/lib`, `npx playwright test e2e/signIn.spec.ts`.
 */
await runQuietly('types of the documents', 'graphql-codegen', ['--config', 'codegen.ts']);
await Promise.all([
  runQuietly('types, browser', 'tsc', ['-p', 'tsconfig.json']),
  runQuietly('types, phones', 'tsc', ['-p', 'tsconfig.native.json']),
  runQuietly('lint', 'oxlint', ['--quiet']),
  runQuietly('promises', 'oxlint', ['--quiet', '--type-aware', '-A', 'all', '-D', 'typescript/no-floating-promises']),
  runQuietly('format', 'prettier', ['--check', '--log-level', 'warn', '.']),
]);
await run('vitest', ['run']);
// Days that shift west of Greenwich: where this runs, they may not.
await runQuietly('rules, in Los Angeles', 'vitest', ['run', '--project', 'rules'], {
  env: { TZ: 'America/Los_Angeles' },
});

copyMapWorker();
const phones = mkdtempSync(join(tmpdir(), 'tillora-phones-'));
const systems = ['android', 'ios'];
const target = [...systems.flatMap((system) => ['--platform', system]), '--no-minify', '--output-dir', phones];
await runQuietly('bundles for phones', 'expo', ['export', '--no-bytecode', ...target], { env: { CI: '1' } });
const compilers: Record<string, string> = { darwin: 'osx-bin', linux: 'linux64-bin', win32: 'win64-bin' };
const compiler = join(root, 'node_modules', 'hermes-compiler', 'hermesc', compilers[process.platform], 'hermesc');
const compile = ['-O0', '-w', '-emit-binary', '-out'];
const canCompile = process.platform !== 'linux' || process.arch === 'x64';
if (!canCompile) console.log('– bytecode: left out, there is no compiler for this machine');
await Promise.all(
  systems.flatMap((system) => {
    const folder = join(phones, '_expo', 'static', 'js', system);
    const bundle = join(folder, readdirSync(folder)[0]);
    return [
      canCompile && runQuietly(`bytecode, ${system}`, compiler, [...compile, join(phones, system), bundle]),
      runQuietly(`a field from a phone, ${system}`, 'tsx', ['e2e/phone/start.ts', bundle]),
      runQuietly(`a spraying with a phone, ${system}`, 'tsx', ['e2e/phone/spray.ts', bundle]),
    ];
  }),
);
rmSync(phones, { recursive: true });

await buildApp();
process.env.CHROMIUM = getChromium() ?? '';
await run('playwright', ['test'], { env: { APP_DIR: appDir } });
