import { buildApp, appDir } from './build.ts';
import { run } from './run.ts';

console.log('Building the app…');
await buildApp();
await run('tsx', ['backend/main.ts', '--app', appDir, '--open', ...process.argv.slice(2)]).catch(
  () => process.exit(1), // it has said why
);
