import { spawn } from 'node:child_process';
import { parseArgs } from 'node:util';
import { IDENTITIES } from './features/people/accounts';
import { startServer } from './server';
import { FolderInUse } from './store/folder';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    data: { type: 'string', default: '.data' },
    app: { type: 'string' },
    open: { type: 'boolean' },
    reset: { type: 'boolean' },
    fields: { type: 'string' },
    jobs: { type: 'string' },
    'token-seconds': { type: 'string' },
  },
});

const number = (text: string | undefined) => (text === undefined ? undefined : Number(text));

const { url, store } = await startServer({
  port: number(values.port),
  dataDir: values.data,
  appDir: values.app,
  reset: values.reset,
  fieldCount: number(values.fields),
  jobCount: number(values.jobs),
  tokenSeconds: number(values['token-seconds']),
}).catch((error: NodeJS.ErrnoException) => {
  if (error.code === 'EADDRINUSE')
    console.error(`Port ${values.port} is taken. Stop what runs there, or choose another: npm start -- --port 4100`);
  else if (error instanceof FolderInUse)
    console.error(
      `Another server has the data in ${values.data} open. Stop it, or choose a folder and a port: npm start -- --data FOLDER --port 4100`,
    );
  else if (error.code?.startsWith('SQLITE_'))
    console.error(
      `The data in ${values.data} can't be opened: ${error.message}. Move that folder away and put a sound copy in its place, or choose another one: npm start -- --data FOLDER`,
    );
  else throw error;
  process.exit(1);
});

// Closed, the database is whole in its one file, which somebody may copy to keep it. Nothing is waited for meanwhile:
// Metro's sockets would stay open, and a second signal often follows.
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
  process.once(signal, () => {
    store.close();
    process.exit();
  });

console.log(`\nTillora is running at ${url}\n\nWho can sign in:`);
for (const { name, about } of store.find(IDENTITIES)) {
  if (name) console.log(`  ${name.padEnd(16)} ${about}`);
}
console.log(`\nMails that it would send: ${url}/outbox\n`);

if (values.open) {
  const [command, ...args] = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform as string] ?? [
    'xdg-open',
  ];
  // Where there is no browser, the printed address has to do.
  spawn(command, [...args, url], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}
