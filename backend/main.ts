import { parseArgs } from 'node:util';
import { IDENTITIES } from './auth/identities';
import { startServer } from './server';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    data: { type: 'string', default: '.data' },
    app: { type: 'string' },
    reset: { type: 'boolean' },
    fields: { type: 'string' },
    'token-seconds': { type: 'string' },
  },
});

const { url, store } = await startServer({
  port: Number(values.port),
  dataDir: values.data,
  appDir: values.app,
  reset: values.reset,
  fieldCount: values.fields ? Number(values.fields) : undefined,
  tokenSeconds: values['token-seconds'] ? Number(values['token-seconds']) : undefined,
});

console.log(`\nTillora is running at ${url}\n\nWho can sign in:`);
for (const { name, about } of store.find(IDENTITIES)) {
  if (name) console.log(`  ${name.padEnd(16)} ${about}`);
}
console.log(`\nMails that it would send: ${url}/outbox\n`);
