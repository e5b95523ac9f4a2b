import { buildApp, appDir } from './build.ts';
import { run } from './run.ts';

console.log('Building the app…');
await buildApp();
// Without `tsx` around it, which kills a busy process 60 ms after Ctrl+C: its database would not be closed.
const server = ['--import', 'tsx', 'backend/main.ts', '--app', appDir, '--open', ...process.argv.slice(2)];
await run(process.execPath, server).catch(() => process.exit(1)); // it has said why
