import { deepEqual } from 'node:assert/strict';
import { FIELDS } from '../../backend/features/fields.ts';
import { startServer } from '../../backend/server.ts';
import { chooseWhoToBe } from '../../backend/testing/signIn.ts';
import { startPhone } from './phone.ts';

/** From the welcome screen to a field that is drawn and saved, and out again: `start.ts BUNDLE` */
const server = await startServer();
const phone = startPhone({
  bundle: process.argv[2],
  server: server.url,
  browse: async (address) => (await chooseWhoToBe(address, 'farmer@tillora.example')).href,
});

await phone.press('Log in');
await phone.see('Rundingen'); // on the map
await phone.press('Add or create');
await phone.press('Add field');
await phone.see('Total area: 0.00 daa');
await phone.pressMap(0.3, 0.4);
await phone.pressMap(0.7, 0.4);
await phone.pressMap(0.7, 0.6);
await phone.press('Finish');
await phone.press('Next');
await phone.type('Field name', 'Nyjordet');
await phone.press('Next');
await phone.press('Rows');
await phone.press('Next');
await phone.press('Plum (PRNDO)');
await phone.press('Next');
await phone.type('Variety', 'Opal');
await phone.press('Save');
await phone.press('Profile');
await phone.see('Support chat');
await phone.press('Profile');
await phone.press('Sign out');
await phone.see('Log in');
const fields = server.store.find(FIELDS, { name: 'Nyjordet', fieldType: 'ROWS' });
deepEqual(
  fields.flatMap(({ varieties }) => varieties.map(({ name }) => name)),
  ['Opal'],
);
process.exit();
