import { copyMapWorker } from './build.ts';
import { run } from './run.ts';

/** The app as it is being written: Metro builds it anew at every change, the backend in front of it stays one address. */
copyMapWorker();
const METRO_PORT = '8081';
await Promise.race([
  run('expo', ['start', '--port', METRO_PORT]),
  run('tsx', ['watch', 'backend/main.ts', '--app', `http://localhost:${METRO_PORT}`, ...process.argv.slice(2)]),
]);
