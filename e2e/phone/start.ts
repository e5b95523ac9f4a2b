import { deepEqual, equal } from 'node:assert/strict';
import { FIELDS } from '../../backend/features/fields/fields.ts';
import { JOB_RUNS, JOBS } from '../../backend/features/jobs/records.ts';
import { tracksOf } from '../../backend/features/jobs/tracks.ts';
import { findAccountByEmail } from '../../backend/features/people/accounts.ts';
import { startServer } from '../../backend/server.ts';
import { chooseWhoToBe } from '../../backend/testing/signIn.ts';
import { startPhone } from './phone.ts';

/**
 * From the welcome screen to a field that is drawn and saved, and to a note of a place in another one, while the run of a job
 * goes on that was being recorded when the phone went dead; then a start in a dead spot, without room for a font, one to sign
 * out, and one more that types a comma and opens a menu in a sheet: `start.ts BUNDLE`
 */
const server = await startServer();
const open = (trouble: { hasSignal?: boolean; hasRoom?: boolean } = {}) =>
  startPhone({
    bundle: process.argv[2],
    server: server.url,
    browse: async (page) => (await chooseWhoToBe(page, 'farmer@tillora.example')).href,
    ...trouble,
  });
const phone = open();
phone.allowPosition();

const { id: driverId } = findAccountByEmail(server.store, 'farmer@tillora.example')!;
const { id: jobId, farmId } = server.store.first(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })!;
server.store.change(JOBS, jobId, { assignedAccountId: driverId });
const times = { startDate: '2026-05-01T06:00:00', history: [] };
const run = server.store.add(JOB_RUNS, { farmId, jobId, driverId, status: 'RUNNING', ...times });
phone.database.exec(`
  CREATE TABLE coords (timestamp REAL NOT NULL, latitude REAL NOT NULL, longitude REAL NOT NULL, heading REAL, speed REAL,
    syncStatus INTEGER NOT NULL);
  CREATE TABLE jobData (locationId TEXT NOT NULL, jobId TEXT NOT NULL, runId TEXT NOT NULL);
  INSERT INTO coords VALUES (1777615200000, 60.1, 11.2, NULL, NULL, 0);
  INSERT INTO jobData VALUES ('${farmId}', '${jobId}', '${run.id}');`);

await phone.press('Log in');
await phone.see('Rundingen'); // on the map
await phone.press('Add or create');
await phone.press('Add field');
await phone.see('Total area: 0.00 daa');
await phone.pressMap(0.3, 0.4);
await phone.pressMap(0.7, 0.4);
await phone.pressMap(0.7, 0.6);
await phone.press('Finish');
await phone.pushOnMap([0.3, 0.4], [0.5, 0.5]); // the map, though a corner lies there
await phone.pushOnMap([0.7, 0.6], [0.3, 0.8], true);
await phone.press('Next');
await phone.type('Field name', 'Nyjordet');
await phone.press('Next');
await phone.press('Rows');
await phone.press('Next');
await phone.press('Plum (PRNDO)');
await phone.press('Next');
await phone.type('Variety', 'Opal');
await phone.press('Save');
await phone.press('Add or create');
await phone.press('Create note');
await phone.press('View list');
await phone.press('Drivhuset (1.80 daa)');
await phone.press('Add');
await phone.press('Exact location');
await phone.press('Use');
await phone.type('Start typing...', 'Aphids');
await phone.press('Save');
await phone.see('Add or create'); // it is saved
await phone.moveTo(60.2, 11.3);
await phone.putAway();
phone.endApp();
const inDeadSpot = open({ hasSignal: false, hasRoom: false });
await inDeadSpot.see('Nyjordet');
await inDeadSpot.putAway();
inDeadSpot.endApp();
const later = open();
await later.press('Profile IS');
await later.press('Sign out');
await later.see('Log in');
deepEqual(
  tracksOf(server.store, run.id).map(({ point }) => point),
  [
    { x: 11.2, y: 60.1 },
    { x: 11.3, y: 60.2 },
  ],
);
const fields = server.store.find(FIELDS, { name: 'Nyjordet', fieldType: 'ROWS' });
deepEqual(
  fields.flatMap(({ varieties }) => varieties.map(({ name }) => name)),
  ['Opal'],
);
const [first, , third] = fields[0]!.geometry[0]!;
equal(third!.x.toFixed(5), first!.x.toFixed(5)); // it was dragged to stand above the first corner

// A comma is what the keys of this phone have. A menu opens in a sheet, too.
await later.press('Log in');
await later.press('Add or create');
await later.press('Add harvest');
await later.type('Amount', '1,125');
await later.see('= 1.125');
await later.press('Field');
await later.press('Monitoring, Hazards');
await later.see('Hazards');
process.exit();
