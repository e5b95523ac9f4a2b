import { expect, test } from 'vitest';
import { MEMBERS } from '../../access';
import { openBackend } from '../../testing/openBackend';
import { REGISTERED_MACHINES } from '../equipment';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { JOBS } from '../jobs/records';
import { ACCOUNTS } from '../people/accounts';
import { REGIONAL_USER, signInToRegion } from './regionalLogin';

const LIST = `query ($region: String!, $reaToken: String) {
  getSiexLocations(region: $region, reaToken: $reaToken) { reaLocationId isImported } }`;
const IMPORT = `mutation ($id: ID!, $region: String!, $name: String!, $reaToken: String) {
  importSiexLocation(reaLocationId: $id, region: $region, locationName: $name, reaToken: $reaToken) {
    id name spanishSpec { siexRegion synchronizedAt } } }`;
const SYNC = `mutation ($farm: ID!, $reaToken: String) {
  reimportSiexLocation(locationId: $farm, reaToken: $reaToken) { id spanishSpec { synchronizedAt } } }`;

const LOGIN = new URLSearchParams({ opcion: 'Entrar', ...REGIONAL_USER });

function openRegister(person = 'new', personalId: string | null = '12345678Z', held?: ReturnType<typeof openBackend>) {
  const backend = openBackend(person, held?.store);
  backend.store.change(ACCOUNTS, backend.context.callerId, { personalId });
  const list = async (region: string, reaToken?: string) =>
    (await backend.ask(LIST, { region, reaToken })).getSiexLocations as {
      reaLocationId: string;
      isImported: boolean;
    }[];
  const take = async (id: string, region = 'La Rioja', more = {}, key?: Record<string, unknown>) =>
    (await backend.ask(IMPORT, { id, region, name: 'Finca Nueva', ...more }, key)).importSiexLocation;
  return { ...backend, list, take };
}

test('whoever takes his farm over has its land, people and machines, and nobody takes it over again', async () => {
  const nora = openRegister();
  const { store, list, take } = nora;
  const farms = await list('La Rioja');
  expect(farms.map(({ isImported }) => isImported)).toEqual([true, false, false]);
  const farm = await take(farms[1].reaLocationId);
  expect(farm).toMatchObject({ name: 'Finca Nueva', spanishSpec: { siexRegion: 'La Rioja' } });
  expect(store.first(FARMS, { name: 'Finca Nueva' })).toMatchObject({ type: 'SIEX', country: 'ES' });
  expect(store.find(MEMBERS, { farmId: farm.id })).toMatchObject([
    { accountId: nora.context.callerId, role: 'FARMER' },
  ]);
  expect(store.find(FIELDS, { farmId: farm.id }).map(({ varieties }) => varieties[0].categoryId)).toEqual([
    'siex-grape',
    'siex-olive',
    'siex-almond',
  ]);
  expect(store.find(REGISTERED_MACHINES, { farmId: farm.id })).toHaveLength(2);

  expect((await take(farms[1].reaLocationId)).id).toBe(farm.id); // the answer was lost, and the app closed

  const other = openRegister('farmer', '87654321X', nora);
  expect((await other.list('La Rioja'))[1].isImported).toBe(true);
  await expect(other.take(farms[1].reaLocationId)).rejects.toThrow('imported before');
  expect((await other.take(farms[0].reaLocationId)).name).toBe('Viña Solberg'); // his own
  await expect(other.take('17-071-0009')).rejects.toThrow('no such registered farm');
});

test.each([
  ['a person without a farm', 'La Rioja', '00000000T'],
  ['somebody who has told no number', 'La Rioja', null],
  ['a region that shares nothing', 'Galicia', '12345678Z'],
  ['Castilla y León without its login', 'Castilla y León', '12345678Z'],
])('the register refuses %s', async (_, region, personalId) => {
  const { list, take } = openRegister('new', personalId);
  await expect(list(region)).rejects.toThrow();
  await expect(take('07-071-0002', region)).rejects.toThrow();
});

test('Castilla y León opens to whom its login knows, and a login renewed after a lost answer makes no second farm', async () => {
  const { store, list, take } = openRegister();
  const region = 'Castilla y León';
  for (const [name, wrong] of Object.entries({ username: '1', password: '', otp: '135791' }))
    expect(signInToRegion(store, new URLSearchParams({ opcion: 'Entrar', ...REGIONAL_USER, [name]: wrong }))).toBe(
      undefined,
    );
  await expect(list(region, 'made.up.token')).rejects.toThrow('login');
  const reaToken = signInToRegion(store, LOGIN);
  const [, { reaLocationId }] = await list(region, reaToken);
  const first = await take(reaLocationId, region, { reaToken }, { recordKey: 'a', recordTry: 1 });
  const renewed = { reaToken: signInToRegion(store, LOGIN) };
  expect(await take(reaLocationId, region, renewed, { recordKey: 'a', recordTry: 2 })).toEqual(first);
  expect(store.find(FARMS, { name: 'Finca Nueva' })).toHaveLength(1);
});

test('a sync renews what the register holds, as often as it is pressed, and leaves the rest alone', async () => {
  const { store, ask } = openBackend();
  const { id: farm, spanishSpec } = store.first(FARMS, { name: 'Viña Solberg' })!;
  const find = (name: string) => store.first(FIELDS, { farmId: farm, name });
  const before = store.find(FIELDS, { farmId: farm });
  const wheat = find('Camino Real')!;
  store.change(FIELDS, wheat.id, { name: 'Junto al camino', comment: 'Stones', numberOfPlants: 400 });
  const own = find('La Solana')!.varieties.map((variety) => ({ ...variety, name: 'Tempranillo, old vines' }));
  store.change(FIELDS, find('La Solana')!.id, { varieties: own });
  store.change(FIELDS, find('El Olivar')!.id, {
    varieties: [{ id: store.newId(), name: 'Guara', categoryId: 'siex-almond' }],
  });

  for (let presses = 0; presses < 2; presses += 1) await ask(SYNC, { farm });
  const after = store.find(FIELDS, { farmId: farm });
  expect(after.map(({ id }) => id).slice(0, 7)).toEqual(before.map(({ id }) => id));
  expect(after.slice(7).map(({ name }) => name)).toEqual(['El Majuelo']);
  expect(after.find(({ id }) => id === wheat.id)).toMatchObject({
    name: 'Junto al camino',
    comment: 'Stones',
    numberOfPlants: 340, // a dose for each counts those that are left
  });
  expect(store.get(FIELDS, wheat.id)!.areaSize / wheat.areaSize).toBeCloseTo(0.85);
  expect(store.get(FIELDS, wheat.id)!.geometry).not.toEqual(wheat.geometry);
  expect(find('La Solana')!.varieties).toEqual(own);
  expect(find('El Olivar')).toMatchObject({ varieties: [{ name: 'Arbequina' }], formerVarieties: [{ name: 'Guara' }] });
  expect(store.get(FARMS, farm)!.spanishSpec!.synchronizedAt! > spanishSpec!.synchronizedAt!).toBe(true);
});

test('a field that people work on is not redrawn under them: then nothing is', async () => {
  const { store, ask, context } = openBackend();
  const { id: farm } = store.first(FARMS, { name: 'Viña Solberg' })!;
  const { id } = store.first(FIELDS, { farmId: farm, name: 'Camino Real' })!;
  const job = { farmId: farm, fieldIds: [id], authorId: context.callerId, jobType: 'CUSTOM', jobStatus: 'PAUSED' };
  store.add(JOBS, job as never);
  await expect(ask(SYNC, { farm })).rejects.toMatchObject({ extensions: { status: 'FIELD_HAS_ACTIVE_JOBS' } });
  expect(store.find(FIELDS, { farmId: farm })).toHaveLength(7);
});

test('registered people are invited by the address that the register has, and wait until it is proved', async () => {
  const { store, ask } = openBackend();
  const { id: farm } = store.first(FARMS, { name: 'Viña Solberg' })!;
  const readPeople = async () =>
    (await ask('query ($farm: ID!) { getSiexMembers(locationId: $farm) { personalId isImported email } }', { farm }))
      .getSiexMembers;
  const invite = (input: object) =>
    ask(
      'mutation ($farm: ID!, $input: SiexMemberInput!) { inviteSiexMembers(locationId: $farm, inputs: [$input]) { id isPending } }',
      { farm, input },
    );
  const people = await readPeople();
  expect(people.map((person: { isImported: boolean }) => person.isImported)).toEqual([false, false, false]);
  const [lucia, mateo] = people;
  await invite({ personalId: lucia.personalId, role: 'DRIVER', firstName: 'Luci', email: 'thief@tillora.example' });
  const { id: accountId } = store.first(ACCOUNTS, { email: lucia.email })!;
  expect(store.first(MEMBERS, { farmId: farm, accountId })).toMatchObject({ externalSource: 'REA', isWaiting: true });
  expect((await readPeople())[0].isImported).toBe(true);
  await expect(invite({ personalId: mateo.personalId, role: 'DRIVER' })).rejects.toThrow('no address');
});
