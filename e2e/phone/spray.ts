import { deepEqual, equal } from 'node:assert/strict';
import { FIELDS } from '../../backend/features/fields/fields.ts';
import { JOB_COMMENTS, JOB_RUNS, JOBS } from '../../backend/features/jobs/records.ts';
import { tracksOf } from '../../backend/features/jobs/tracks.ts';
import { startServer } from '../../backend/server.ts';
import { chooseWhoToBe } from '../../backend/testing/signIn.ts';
import { type Phone, startPhone } from './phone.ts';

/**
 * A spraying, from its plan to its record: with a dose that is typed with a comma, with positions and a pause. In the middle
 * of it the phone ends the app in its driver's pocket. He opens it again in a dead spot, and ends the job there:
 * `spray.ts BUNDLE`
 */
const server = await startServer();
const { store } = server;
const open = (hasSignal = true) =>
  startPhone({
    bundle: process.argv[2],
    server: server.url,
    browse: async (page) => (await chooseWhoToBe(page, 'farmer@tillora.example')).href,
    hasSignal,
  });

let latitude = 60.1;
const way: number[] = [];
/** Northwards, until the phone has kept a new place */
async function drive(phone: Phone) {
  const isKept = phone.database.prepare('SELECT 1 FROM coords WHERE latitude = ?');
  await phone.until(async () => {
    await phone.moveTo((latitude += 0.0002), 11.2);
    return isKept.get(latitude);
  }, 'a new place, on the phone');
  way.push(latitude);
}

const phone = open();
await phone.press('Log in');
await phone.press('Jobs');
await phone.see('To do'); // he finds them in the dead spot, too
await phone.press('Add or create');
await phone.press('Create job');
await phone.press('Spray');
await phone.press('View list');
await phone.press('Eplehagen øst (62.64 daa)');
await phone.press('Next');
await phone.press('Add cause');
await phone.press('Apple scab');
await phone.press('Close');
await phone.press('Add treatment');
await phone.type('Search', 'sulfur');
await phone.press('Apple (MABSD) · 4 kg/ha');
await phone.press('Done (1)');
await phone.type('Quantity', '1,125');
await phone.press('Next');
await phone.press('Mist blower, orchard (1500 liters)');
await phone.press('Adjust');
await phone.tap('Adjust for tree volume', 0.5);
await phone.see('200%');
await phone.press('Close');
await phone.press('Next');
await phone.press('Next'); // he does it himself
await phone.press('Next'); // today
await phone.see('7.05 kg'); // what the whole job takes of it
await phone.press('Start now');
await phone.press('I am wearing appropriate PPE');
await phone.press('I have read product labels');
await phone.press('Start job');
await phone.press('Start');
await phone.press('Track accurately');
await phone.press('Start');
await drive(phone);
await drive(phone);
await phone.press('Pause');
await phone.press('Resume');
await drive(phone);
await phone.putAway();
await drive(phone); // the server has not heard of that when the app ends
phone.endApp();

const inDeadSpot = open(false);
await inDeadSpot.press(/^Recording/);
await drive(inDeadSpot);
await inDeadSpot.press('Pause');
await inDeadSpot.press('Finish');
await inDeadSpot.type('Comment', 'The headland is left out');
await inDeadSpot.press('Finish');
await inDeadSpot.see('Completed');
await inDeadSpot.until(() => !inDeadSpot.isFollowed(), 'the end of location updates');
const job = store.find(JOBS).at(-1)!;
equal(job.jobStatus, 'IN_PROGRESS');

inDeadSpot.setSignal(true);
const isCompleted = () => store.get(JOBS, job.id)!.jobStatus === 'COMPLETED';
await inDeadSpot.until(isCompleted, 'the end of the job, on the server');
const [run, ...others] = store.find(JOB_RUNS, { jobId: job.id });
const getWay = () => tracksOf(store, run!.id).map(({ point }) => point.y);
await inDeadSpot.until(() => getWay().length >= way.length, 'the way, on the server');

deepEqual(getWay(), way);
deepEqual(others, []);
deepEqual(
  run!.history.map(({ status }) => status),
  ['RUNNING', 'PAUSED', 'RUNNING', 'PAUSED', 'COMPLETED'],
);
const { fieldIds, causeNames, treatments, equipment, worker, safetyChecklist } = store.get(JOBS, job.id)!;
deepEqual(
  {
    fields: fieldIds.map((id) => store.get(FIELDS, id)!.name),
    causes: Object.values(causeNames!),
    doses: treatments!.map(({ product, amount, unit }) => [product.name, amount, unit]),
    machine: equipment!.name,
    driver: worker!.firstName,
    agreed: safetyChecklist!.map(({ checked }) => checked),
    said: store.find(JOB_COMMENTS, { jobId: job.id }).map(({ note }) => note),
  },
  {
    fields: ['Eplehagen øst'],
    causes: ['Apple scab'],
    doses: [['Spray sulfur 80', 1.125, 'KILOGRAM_PER_HECTARE']],
    machine: 'Mist blower, orchard',
    driver: 'Ingrid',
    agreed: [true, true],
    said: ['The headland is left out'],
  },
);
process.exit();
