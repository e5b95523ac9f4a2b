import { expect, test } from 'vitest';
import { MEMBERS } from '../access';
import { MAILS } from '../outbox';
import { openBackend } from '../testing/openBackend';
import { FARMS } from './farms';
import { HARVESTS } from './harvests/records';
import { TEAMS, TIMESHEETS } from './hours/records';
import { JOBS } from './jobs/records';
import { verifyEmail } from './leaving';
import { ACCOUNTS, findAccountByEmail, IDENTITIES } from './people/accounts';
import { COMPANY_ACCESSES } from './registries/records';

const WORK = `query ($farm: ID!, $job: ID!, $harvest: ID!) {
  job(locationId: $farm, id: $job) { assignedAccount { firstName lastName } notes { account { firstName } } }
  harvestById(locationId: $farm, id: $harvest) { author { firstName lastName } teamLeads { firstName } }
  getTeams(locationId: $farm) { name teamLead { firstName lastName } }
  getTimesheets(locationId: $farm, pageInput: { limit: 0, offset: 0 }) { timesheets { id teamLead { firstName lastName } } }
}`;

test('a crew lead who deletes his account leaves his name in all that he has done, and his address to somebody new', async () => {
  const { ask, store, context } = openBackend('crew');
  const farm = store.find(FARMS)[0].id;
  const { callerId: piotr } = context;
  const job = store.first(JOBS, { farmId: farm, assignedAccountId: piotr, jobStatus: 'COMPLETED' })!.id;
  const comment = `mutation ($farm: ID!, $job: ID!) { addNoteToJob(locationId: $farm, jobId: $job, input: { note: "Windy" }) { id } }`;
  await ask(comment, { farm, job });
  const harvest = store.find(HARVESTS, { farmId: farm }).find(({ authorId }) => authorId === piotr)!.id;
  const sheet = store.first(TIMESHEETS, { farmId: farm, teamLeadId: piotr })!;
  const team = store.first(TEAMS, { farmId: farm, teamLeadId: piotr })!;

  const farmer = openBackend('farmer', store);
  const read = () => farmer.ask(WORK, { farm, job, harvest });
  const before = await read();
  await ask('mutation { deleteAccount }');
  const after = await read();
  expect(after).toEqual(before);

  const name = { firstName: 'Piotr', lastName: 'Nowak' };
  expect(after).toMatchObject({ job: { assignedAccount: name }, harvestById: { author: name } });
  expect(after.job.notes).toContainEqual({ account: { firstName: 'Piotr' } });
  expect(after.getTeams).toContainEqual({ name: team.name, teamLead: name });
  expect(after.getTimesheets.timesheets).toContainEqual({ id: sheet.id, teamLead: name });
  const email = 'crew@tillora.example';
  expect([store.first(ACCOUNTS, { email }), store.first(IDENTITIES, { email })]).toEqual([undefined, undefined]);
});

test('a company sees nothing more of a farm once nobody is left who could end its access', async () => {
  const { store, ask } = openBackend('neighbour');
  const read = () => store.find(COMPANY_ACCESSES).map(({ status }) => status);
  expect(read()).toContain('ACTIVE');
  await ask('mutation { deleteAccount }');
  expect(new Set(read())).toEqual(new Set(['DEACTIVATED']));
});

test('a farm whose owner deletes his account belongs to whoever has managed it for longest, at once', async () => {
  const { store, ask } = openBackend('farmer');
  const [{ id: farm }] = store.find(FARMS);
  const invite =
    'mutation ($farm: ID!, $email: String) { inviteManager(locationId: $farm, input: { email: $email }) { id } }';
  await ask(invite, { farm, email: 'crew@tillora.example' });
  await ask('mutation { deleteAccount }');
  const ownerOf = async (person: string) => {
    const { locations } = await openBackend(person, store).ask('{ locations { id relation owner { email } } }');
    return locations.filter(({ id }: { id: string }) => id === farm);
  };
  const owner = { email: 'manager@tillora.example' };
  expect(await ownerOf('manager')).toEqual([{ id: farm, relation: 'FARMER', owner }]);
  expect((await ownerOf('crew')).map(({ relation }: { relation: string }) => relation)).toEqual(['DRIVER', 'MANAGER']);
  const told = store.find(MAILS, { to: owner.email }).map(({ subject }) => subject);
  expect(told).toContain('You now own Solberg gård');
});

test('who owns a farm by now is no mistake in an earlier invitation', async () => {
  const { store, ask } = openBackend('farmer');
  const manager = openBackend('manager', store);
  const [{ id: farm }] = store.find(FARMS);
  const invite =
    'mutation ($farm: ID!, $email: String) { inviteManager(locationId: $farm, input: { email: $email }) { id } }';
  const inviteAs = (email: string, recordTry: number) =>
    manager.ask(invite, { farm, email }, { recordKey: 'a', recordTry });
  const rolesOf = () => store.find(MEMBERS, { farmId: farm }).map(({ accountId, role }) => [accountId, role]);

  const { inviteManager: heir } = await inviteAs('crew@tillora.example', 1);
  const { callerId: accountId } = manager.context;
  store.remove(MEMBERS, store.first(MEMBERS, { farmId: farm, accountId })!.id); // he has left, and come back since
  await ask(invite, { farm, email: 'manager@tillora.example' });
  await ask('mutation { deleteAccount }');
  const roles = rolesOf();
  expect(roles).toContainEqual([heir.id, 'FARMER']);
  await expect(inviteAs('another@tillora.example', 2)).rejects.toThrow('faster');
  expect(rolesOf()).toEqual(roles);
});

test('a corrected change of address brings no earlier one back: the link in his own mail would prove it', async () => {
  const { store, ask, context } = openBackend('new');
  const change = (email: string, recordKey: string, recordTry = 1) =>
    ask(
      'mutation ($email: String) { updateAccount(input: { email: $email }) { id } }',
      { email },
      { recordKey, recordTry },
    );
  await change('vic@farm.example', 'a');
  await change('own@farm.example', 'b');
  const { emailVerificationKey } = store.get(ACCOUNTS, context.callerId)!;
  await ask('mutation { updateAccount(input: { firstName: "M" }) { id } }', {}, { recordKey: 'b', recordTry: 2 });
  expect(store.get(ACCOUNTS, context.callerId)).toMatchObject({ emailVerificationKey, newEmail: 'own@farm.example' });
});

test('whoever only says that an address is his takes no invitation along when he deletes his account', async () => {
  const { store, ask } = openBackend('farmer');
  const [{ id: farm }] = store.find(FARMS);
  const email = 'new@tillora.example';
  await ask(
    'mutation ($farm: ID!, $email: String) { inviteManager(locationId: $farm, input: { email: $email }) { id } }',
    {
      farm,
      email,
    },
  );
  await openBackend('new', store).ask('mutation { deleteAccount }');
  const { id: accountId } = findAccountByEmail(store, email)!;
  expect(store.find(MEMBERS, { accountId })).toMatchObject([{ farmId: farm, role: 'MANAGER', isWaiting: true }]);
});

test('who proves an address that an ownerless farm has invited is told there that the farm is his', async () => {
  const { store, ask } = openBackend('farmer');
  const [{ id: farm }] = store.find(FARMS);
  for (const { id } of store.find(MEMBERS, { farmId: farm, role: 'MANAGER' })) store.remove(MEMBERS, id);
  const email = 'nora@farm.example';
  await ask(
    'mutation ($farm: ID!, $email: String) { inviteManager(locationId: $farm, input: { email: $email }) { id } }',
    { farm, email },
  );
  await ask('mutation { deleteAccount }');
  const invited = openBackend('new', store);
  await invited.ask('mutation ($email: String) { updateAccount(input: { email: $email }) { id } }', { email });
  expect(verifyEmail(store, store.get(ACCOUNTS, invited.context.callerId)!.emailVerificationKey!)).toBe(true);
  const told = store.find(MAILS).filter(({ subject }) => subject === 'You now own Solberg gård');
  expect(told.map(({ to }) => to)).toEqual([email]);
});
