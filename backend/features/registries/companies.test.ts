import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { COMPANIES } from '../products/libraries';

const INVITES =
  '{ locationCompanyInvites(filterBy: { status: PENDING }) { location { locationId name } company { name } } }';
const change = (name: string, input = '') =>
  `mutation ($farm: ID!, $company: ID!) { access: ${name}(locationId: $farm, companyId: $company ${input}) { status jobs varietyCategories { id } } }`;
const INPUT = ', input: { categoryIds: ["global-plum"], jobs: true }';

function openFarm(person = 'neighbour', held?: ReturnType<typeof openBackend>) {
  const backend = openBackend(person, held?.store);
  const farm = backend.store.first(FARMS, { name: 'Petersenhof' })!.id;
  const find = (name: string) => backend.store.first(COMPANIES, { name })!.id;
  const run = async (source: string, company: string) =>
    (await backend.ask(source, { farm, company: find(company) })).access;
  return { ...backend, farm, run };
}

test('a request is answered once, and the access ends when the farm says so', async () => {
  const { ask, run, farm } = openFarm();
  const request = { location: { locationId: farm, name: 'Petersenhof' }, company: { name: 'Mjøsa Fruit Growers' } };
  expect((await ask(INVITES)).locationCompanyInvites).toEqual([request]);
  await expect(run(change('updateEnterpriseCompanyAccess', INPUT), 'Mjøsa Fruit Growers')).rejects.toThrow('PENDING');
  await expect(run(change('acceptEnterpriseCompanyAccess', ', input: {}'), 'Mjøsa Fruit Growers')).rejects.toThrow(
    'one crop',
  );
  const accept = change('acceptEnterpriseCompanyAccess', INPUT);
  expect(await run(accept, 'Mjøsa Fruit Growers')).toEqual({
    status: 'ACTIVE',
    jobs: true,
    varietyCategories: [{ id: 'global-plum' }],
  });
  expect((await ask(INVITES)).locationCompanyInvites).toEqual([]);
  await expect(run(change('declineEnterpriseCompanyAccess'), 'Mjøsa Fruit Growers')).rejects.toThrow('ACTIVE');
  expect(await run(change('revokeEnterpriseCompanyAccess'), 'Mjøsa Fruit Growers')).toMatchObject({
    status: 'DEACTIVATED',
  });
  await expect(run(accept, 'Mjøsa Fruit Growers')).rejects.toThrow('DEACTIVATED');
});

test('companies and their people are the business of those alone who run the farm', async () => {
  const hanna = openFarm();
  const other = openFarm('farmer', hanna);
  const people = `query ($farm: ID!, $company: ID!) { access: locationCompanyMembers(locationId: $farm, companyId: $company) { companyRole } }`;
  expect((await other.ask(INVITES)).locationCompanyInvites).toEqual([]);
  await expect(other.run(people, 'Agrolab Nord')).rejects.toThrow('not a member');
  expect(await hanna.run(people, 'Agrolab Nord')).toHaveLength(3);
  await expect(hanna.run(people, 'Lowland Potato Circle')).rejects.toThrow('no such company');
});

test('the notification of a request tells how it was answered', async () => {
  const { ask, run, farm } = openFarm();
  const read = async () =>
    (
      await ask(
        `query ($farm: ID!) { getNotifications(locationId: $farm, pageInput: {}) { content { type entity {
          ... on CompanyLocationInviteNotification { companyName locationId status } } } } }`,
        { farm },
      )
    ).getNotifications.content;
  const entity = { companyName: 'Mjøsa Fruit Growers', locationId: farm, status: 'PENDING' };
  expect(await read()).toEqual([{ type: 'COMPANY_LOCATION_INVITE', entity }]);
  await run(change('declineEnterpriseCompanyAccess'), 'Mjøsa Fruit Growers');
  expect(await read()).toEqual([{ type: 'COMPANY_LOCATION_INVITE', entity: { ...entity, status: 'DECLINED' } }]);
});
