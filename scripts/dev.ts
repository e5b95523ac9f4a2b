import { createServer, type AddressInfo } from 'node:net';
import { copyMapWorker } from './build.ts';
import { run } from './run.ts';

/** Metro's usual port, or any other one where that is taken: it may be another project's Metro. */
const findPort = () =>
  new Promise<string>((resolve) => {
    const server = createServer();
    server.once('error', () => server.listen(0));
    server.on('listening', () => {
      const { port } = server.address() as AddressInfo;
      server.close(() => resolve(`${port}`));
    });
    server.listen(8081);
  });

/** The app as it is being written: Metro builds it anew at every change, the backend in front of it stays one address. */
copyMapWorker();
const metroPort = await findPort();
await Promise.race([
  // In a terminal of its own, Metro would offer its port as the app's address, where nobody can sign in, and keep Ctrl+C to itself.
  run('expo', ['start', '--port', metroPort], { stdio: ['ignore', 'pipe', 'pipe'] }),
  run('tsx', ['watch', 'backend/main.ts', '--app', `http://localhost:${metroPort}`, ...process.argv.slice(2)]),
]);
