import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { openJobs } from '../../testing/openJobs';
import { NOTIFICATIONS, notify } from '../../notices';
import { MAILS } from '../../outbox';
import type { Store } from '../../store/store';
import { ACCOUNTS, IDENTITIES } from './accounts';
import { categoryId } from '../fields/categories';
import { FARMS } from '../farms';
import { verifyEmail } from '../leaving';
import { FIELD_NOTES } from '../notes/records';

const MEMBERS = `query ($farm: ID!) { members(locationId: $farm) { accountRole account { email isPending } categories { name } } }`;
const invite = (operation: string, more = '') =>
  `mutation ($farm: ID!, $email: String) { ${operation}(locationId: $farm, input: { email: $email } ${more}) { id } }`;
const DEACTIVATE = `mutation ($farm: ID!, $id: ID!) { deactivateUserOnLocation(locationId: $farm, accountId: $id) }`;

function openFarm(person?: string, held?: ReturnType<typeof openBackend>['store']) {
  const { ask, store, ...backend } = openBackend(person, held);
  const farm = store.find(FARMS)[0].id;
  const run = (source: string, variables?: object) => ask(source, { farm, ...variables });
  return { ...backend, store, farm, run };
}

/** Opens the link of the last mail that went to an address. */
function openLink(store: Store, to: string): boolean {
  const { link } = store.find(MAILS, { to }).findLast((mail) => mail.link?.includes('verify'))!;
  return verifyEmail(store, link!.split('/').at(-1)!);
}

test('an invitation makes a member of whoever is known by that address, and waits until somebody is', async () => {
  const { run, store, context } = openFarm();
  const email = 'new@tillora.example';
  store.change(ACCOUNTS, context.callerId, { firstName: '' }); // he was invited without a name himself
  const { inviteManager } = await run(invite('inviteManager'), { email: ' New@tillora.example' });
  expect(inviteManager.id).toBe(store.first(ACCOUNTS, { email })!.id);
  expect(store.find(MAILS, { to: email }).at(-1)!.text).toContain('farmer@tillora.example works with you there');
  const readFarms = async () => (await openFarm('new', store).run('{ locations { relation } }')).locations;
  expect(await readFarms()).toEqual([]); // anybody can sign up with an address
  await expect(openFarm('new', store).run(MEMBERS)).rejects.toThrow('not a member');
  expect(openLink(store, email)).toBe(true);
  expect(await readFarms()).toEqual([{ relation: 'MANAGER' }]);

  const categories = `, fieldCategoryIds: ["${categoryId('GLOBAL', 'plum')}"]`;
  await run(invite('inviteAdvisor', categories), { email: 'unknown@tillora.example' });
  expect((await run(MEMBERS)).members).toContainEqual({
    accountRole: 'ADVISOR',
    account: { email: 'unknown@tillora.example', isPending: true },
    categories: [{ name: 'Plum' }],
  });
});

test('an address counts once its link was opened; until then the old one holds', async () => {
  const { run, store, context } = openFarm('crew');
  const change = 'mutation ($email: String) { updateAccount(input: { email: $email }) { email } }';
  const email = 'new.manager@tillora.example';
  expect(await run(change, { email })).toEqual({ updateAccount: { email: 'crew@tillora.example' } });

  // He has typed the address of somebody whom the farmer invites.
  const farmer = openJobs('farmer', store);
  const { inviteManager: invited } = await farmer.ask(invite('inviteManager'), { farm: farmer.farm, email });
  await farmer.ask(invite('inviteDriver'), { farm: farmer.farm, email }); // which he is already
  const fields = [farmer.field('Eplehagen øst')];
  const { id: jobId } = await farmer.createJob({ jobType: 'SPRAYING', fields, assignedAccountId: invited.id });
  const readRoles = async () => (await run('{ locations { relation } }')).locations;
  expect(await readRoles()).toEqual([{ relation: 'DRIVER' }]);
  const { id: noteId } = store.first(FIELD_NOTES, { farmId: farmer.farm })!;
  const event = { farmId: farmer.farm, type: 'FIELD_NOTE_CREATED', entityId: noteId, createdById: farmer.me } as const;
  notify(store, [context.callerId, invited.id], event);
  const createdAt = '2020-05-01T08:00:00'; // the job was his before
  notify(store, [context.callerId], { ...event, type: 'JOB_ASSIGNED', entityId: jobId, createdAt });

  // It is his own after all: invitation, work and messages are his, too, and he signs in with the new address.
  expect(openLink(store, email)).toBe(true);
  expect(await readRoles()).toEqual([{ relation: 'MANAGER' }, { relation: 'DRIVER' }]);
  const told = store.find(NOTIFICATIONS, { accountId: context.callerId }).map(({ entityId }) => entityId);
  expect([jobId, noteId].map((about) => told.filter((id) => id === about).length)).toEqual([2, 1]);
  expect(await run('{ profile { email } isEmailVerified }')).toEqual({ profile: { email }, isEmailVerified: true });
  expect(store.find(IDENTITIES, { email })).toHaveLength(1);
  expect((await farmer.job(jobId)).assignedAccount).toEqual({ assignedAccountId: context.callerId });
  await expect(run(change, { email: 'farmer@tillora.example' })).rejects.toThrow('Another account');
  await expect(run(change, { email: 'no at sign' })).rejects.toThrow('e-mail address');
});

test('an invitation waits for whoever owns its address, not for whoever typed it and then proved another', async () => {
  const { run, store } = openFarm();
  const email = 'new@tillora.example';
  await run(invite('inviteManager'), { email });
  const other = 'somebody.else@tillora.example';
  const stranger = openFarm('new', store);
  await stranger.run('mutation ($email: String) { updateAccount(input: { email: $email }) { id } }', { email: other });
  expect(openLink(store, other)).toBe(true);
  expect(await stranger.run('{ profile { email } locations { id } }')).toEqual({
    profile: { email: other },
    locations: [],
  });
  expect((await run(MEMBERS)).members).toContainEqual({
    accountRole: 'MANAGER',
    account: { email, isPending: true },
    categories: null,
  });
});

test('somebody who has not joined yet is called as the last invitation did, with no name of who was there before', async () => {
  const { run, store } = openFarm();
  const source =
    'mutation ($farm: ID!, $input: AccountInput!) { inviteDriver(locationId: $farm, input: $input) { id } }';
  const email = 'pickers@tillora.example';
  await run(source, { input: { email, firstName: 'Anna', lastName: 'Berg' } });
  await run(source, { input: { email, firstName: 'Lars' } });
  expect(store.first(ACCOUNTS, { email })).toMatchObject({ firstName: 'Lars', lastName: null });
});

test('members read no more of one another than they need', async () => {
  const { run, store } = openFarm();
  const crew = store.first(ACCOUNTS, { email: 'crew@tillora.example' })!;
  store.change(ACCOUNTS, crew.id, { personalId: '010190' });
  const { members } = await run('query ($farm: ID!) { members(locationId: $farm) { account { email personalId } } }');
  expect(members).toContainEqual({ account: { email: crew.email, personalId: null } });
  expect(await openFarm('crew', store).run('{ profile { personalId } }')).toEqual({
    profile: { personalId: '010190' },
  });
});

test('an advisor for a crop that there is not is refused, and the list of members stays readable', async () => {
  const { run, store } = openFarm();
  const email = 'advisor@tillora.example';
  const invitation = invite('inviteAdvisor', ', fieldCategoryIds: ["GLOBAL-moon"]');
  await expect(run(invitation, { email })).rejects.toThrow('no crop category');
  const change = `mutation ($farm: ID!, $id: ID!) {
    updateAdvisorFieldCategories(locationId: $farm, accountId: $id, fieldCategoryIds: ["GLOBAL-moon"])
  }`;
  await expect(run(change, { id: store.first(ACCOUNTS, { email })!.id })).rejects.toThrow('no crop category');
  expect((await run(MEMBERS)).members).toHaveLength(4);
});

test('a member with two roles comes twice, and loses all but the ownership', async () => {
  const { run, store } = openFarm();
  const { id } = store.first(ACCOUNTS, { email: 'farmer@tillora.example' })!;
  await run(invite('inviteDriver'), { email: 'farmer@tillora.example' });
  const relations = async () =>
    (await run('{ locations { id relation } }')).locations.filter(
      (one: { id: string }) => one.id === store.find(FARMS)[0].id,
    );
  expect(await relations()).toMatchObject([{ relation: 'FARMER' }, { relation: 'DRIVER' }]);
  expect(await run(DEACTIVATE, { id })).toEqual({ deactivateUserOnLocation: true });
  expect(await run(DEACTIVATE, { id })).toEqual({ deactivateUserOnLocation: false });
  expect(await relations()).toMatchObject([{ relation: 'FARMER' }]);
});

test('who leaves the farm leaves his open jobs to others; taken back, or in another role, he has those that are left', async () => {
  const farmer = openJobs();
  const { store, farm } = farmer;
  const { id, email } = store.first(ACCOUNTS, { email: 'crew@tillora.example' })!;
  const create = () => farmer.createJob({ jobType: 'CUSTOM', assignedAccountId: id });
  const [done, first, second] = [await create(), await create(), await create()];
  await farmer.finishJob(done.id);
  const readWorkers = async () => {
    const jobs = await Promise.all([done, first, second].map((job) => farmer.job(job.id)));
    return jobs.map(({ assignedAccount }) => assignedAccount?.assignedAccountId);
  };
  const change = `mutation ($farm: ID!, $id: ID!, $email: String) {
    deactivateUserOnLocation(locationId: $farm, accountId: $id)
    inviteManager(locationId: $farm, input: { email: $email }) { id }
  }`;
  await farmer.ask(change, { farm, id, email });
  expect(await readWorkers()).toEqual([id, id, id]);
  expect(store.find(MAILS, { to: email }).map(({ subject }) => subject)).toEqual([
    'Your role at Solberg gård has changed',
  ]);

  await farmer.ask(DEACTIVATE, { farm, id });
  expect(await readWorkers()).toEqual([id, undefined, undefined]);
  const { assignedAccount } = await farmer.finishJob(first.id);
  expect(assignedAccount.assignedAccountId).toBe(farmer.me); // the record names who has done it
  await farmer.ask(invite('inviteDriver'), { farm, email });
  expect(await readWorkers()).toEqual([id, farmer.me, id]);
});

test.each([
  ['new', MEMBERS, 'not a member'],
  ['crew', invite('inviteDriver'), 'Your role'],
  ['advisor', DEACTIVATE, 'Your role'],
  ['crew', 'mutation ($farm: ID!) { updateLocation(id: $farm, input: { city: "Here" }) { id } }', 'Your role'],
  ['new', 'query ($farm: ID!) { location(id: $farm) { id } }', 'not a member'],
])('%s may not ask %s', async (person, source, reason) => {
  await expect(openFarm(person).run(source, { id: '1', email: 'a@b.example' })).rejects.toThrow(reason);
});

test('an update keeps what is left out and clears what is null', async () => {
  const { run } = openFarm();
  const update = `mutation ($farm: ID!, $input: LocationInput!) {
    updateLocation(id: $farm, input: $input) { city vatNumber currency productionMethods }
  }`;
  await run(update, { input: { vatNumber: 'NO 1', city: 'Hamar' } });
  const { updateLocation } = await run(update, { input: { vatNumber: null, productionMethods: [] } });
  expect(updateLocation).toEqual({ city: 'Hamar', vatNumber: null, currency: 'NOK', productionMethods: [] });

  await run('mutation { updateAccount(input: { mobilePhone: "1", personalId: "2" }) { id } }');
  const { updateAccount } = await run(
    'mutation { updateAccount(input: { personalId: null }) { firstName mobilePhone personalId } }',
  );
  expect(updateAccount).toEqual({ firstName: 'Ingrid', mobilePhone: '1', personalId: null });
});

test("a farm's clock and seasons are such that its days can be told", async () => {
  const { run } = openFarm();
  const change = `mutation ($farm: ID!, $input: LocationInput!) {
    updateLocation(id: $farm, input: $input) { seasonCutoffDate }
  }`;
  const update = (input: object) => run(change, { input });
  expect(await update({ seasonCutoffDate: '02-29' })).toEqual({ updateLocation: { seasonCutoffDate: '02-28' } });
  await expect(update({ seasonCutoffDate: '04-31' })).rejects.toThrow('A season starts on a day');
  await expect(update({ timeZone: 'Mars' })).rejects.toThrow('no time zone');
  await expect(update({ name: ' ' })).rejects.toThrow('a name');
});

test.each([
  ['US', 'ACRES'],
  ['ES', 'HECTARE'],
])('a new farm in %s measures in %s and belongs to the one who made it', async (country, areaUnit) => {
  const { run } = openFarm('new');
  const { createLocation } = await run(
    'mutation ($country: String) { createLocation(input: { name: "Mine", country: $country }) { areaUnit timeZone } }',
    { country },
  );
  expect(createLocation).toEqual({ areaUnit, timeZone: null });
  const { locations } = await run('{ locations { name relation type owner { email } } }');
  expect(locations).toEqual([
    { name: 'Mine', relation: 'FARMER', type: 'GLOBAL', owner: { email: 'new@tillora.example' } },
  ]);
});

test('a device gets the messages of the last account that registered it', async () => {
  const farmer = openFarm();
  const crew = openFarm('crew', farmer.store);
  const register = 'mutation { registerUserDeviceToken(token: "phone", deviceType: IOS) { id } }';
  const remove = 'mutation ($id: ID!) { deleteUserDeviceToken(accountId: $id, token: "phone") { id } }';
  const { registerUserDeviceToken: device } = await farmer.run(register);
  expect(await crew.run(register)).toEqual({ registerUserDeviceToken: device });
  expect(await farmer.run(remove, { id: farmer.context.callerId })).toEqual({ deleteUserDeviceToken: null });
  expect(await crew.run(remove, { id: crew.context.callerId })).toEqual({ deleteUserDeviceToken: device });
});

test('what belongs to an account is for its holder alone', async () => {
  const { ask, context } = openBackend('crew');
  const remove = `mutation ($id: ID!) { deleteUserDeviceToken(accountId: $id, token: "t") { id } }`;
  await expect(ask(remove, { id: '1' })).rejects.toThrow('This is not your account');
  expect(await ask(remove, { id: context.callerId })).toEqual({ deleteUserDeviceToken: null });
});

test('crew reads the farm, and changes only what the schema opens to them', async () => {
  const { run } = openFarm('crew');
  const box = 'mutation ($farm: ID!) { deleteBox(locationId: $farm, boxId: "1") { id } }';
  await expect(run(box)).rejects.toThrow('Your role on this farm does not allow this');
  const seen = 'mutation ($farm: ID!) { markNotificationsAsSeen(locationId: $farm, notificationIds: []) }';
  expect(await run(seen)).toEqual({ markNotificationsAsSeen: true });
});
