import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runQuietly } from '../scripts/run.ts';

/**
 * Builds and serves an app of the same stack with the least that shows the same: `bench/bare/NAME.tsx`. It finds what
 * `getData` gives under "/data.json".
 */
export async function serveBareApp(name: string, getData = () => '') {
  const folder = mkdtempSync(join(tmpdir(), 'tillora-bare-')); // others may measure at the same time
  const bundle = ['--entry-file', `bench/bare/${name}.tsx`, '--platform', 'web', '--dev', 'false'];
  const output = join(folder, 'index.js');
  await runQuietly(`bare ${name}`, 'expo', ['export:embed', ...bundle, '--bundle-output', output], {
    env: { CI: '1' },
  });
  writeFileSync(
    join(folder, 'index.html'),
    '<!doctype html><div id="root"></div><script src="/index.js" defer></script>',
  );
  const server = createServer((request, response) => {
    if (request.url === '/data.json') return void response.end(getData());
    const isScript = request.url === '/index.js';
    response.setHeader('content-type', isScript ? 'text/javascript' : 'text/html');
    if (isScript) response.setHeader('cache-control', 'public, max-age=31536000, immutable');
    response.end(readFileSync(join(folder, isScript ? 'index.js' : 'index.html')));
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const close = () => {
    server.close();
    rmSync(folder, { recursive: true });
  };
  return { url: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, close };
}
