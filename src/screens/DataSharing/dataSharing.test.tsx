import { render, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { expectFresh } from '@/core/testing/expectFresh';
import { openScreen } from '@/core/testing/openScreen';
import type { CompanyInvitation } from '@/farm/companies/data';
import { sortPeople, type CompanyPerson } from '@/farm/companies/people';
import {
  companyPermissionAccessToFormValues,
  formValuesToEnterpriseCompanyAccessInput,
} from '@/farm/companies/permissions';
import { useUniqueFieldCategories } from '@/farm/fields';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { MEMBERS } from '../../../backend/access';
import { FARMS } from '../../../backend/features/farms';
import { COMPANIES } from '../../../backend/features/products/libraries';
import { COMPANY_ACCESSES } from '../../../backend/features/registries/records';
import { openBackend } from '../../../backend/testing/openBackend';
import { AcceptDataSharingScreen } from './AcceptDataSharingScreen';
import { DataSharingSettingsScreen } from './DataSharingSettingsScreen';
import { EditDataSharingScreen } from './EditDataSharingScreen';
import { EnterpriseCompanyMembersControlScreen } from './EnterpriseCompanyMembersControlScreen';
import { EnterpriseHubInvitationScreen } from './invitation/EnterpriseHubInvitationScreen';
import { TextWithBold } from './invitation/TextWithBold';

const demo = openBackend().store;
const { id: farmId } = demo.first(FARMS, { name: 'Petersenhof' })!;
const { id: asking } = demo.first(COMPANIES, { name: 'Mjøsa Fruit Growers' })!;
const { id: connected } = demo.first(COMPANIES, { name: 'Agrolab Nord' })!;
const person = 'neighbour';
const invitation: CompanyInvitation = {
  id: '1',
  location: { id: '1', locationId: farmId, name: 'Petersenhof' },
  company: { id: asking, name: 'Mjøsa Fruit Growers', image: null },
};

beforeEach(() => storage.remove('@currentLocationId'));

test('the first page asks about the company, can wait, and a refusal is told only once it has arrived', async () => {
  const { line, store, went } = openScreen(EnterpriseHubInvitationScreen, undefined, { person });
  line.meanwhile = { GetEnterpriseLocationCompanies: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  screen.getByText('Later');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Mjøsa Fruit Growers requests access to your farm data');
  line.isCut = true;
  await press('Decline');
  await screen.findByText('Unable to decline invitation. Try again later.');
  await press('OK');
  const readStatus = () => store.first(COMPANY_ACCESSES, { farmId, companyId: asking })!.status;
  expect([readStatus(), went]).toEqual(['PENDING', []]);
  line.isCut = false;
  await press('Decline');
  await waitFor(() => expect(readStatus()).toBe('DECLINED'));
});

test('a request that a colleague has answered meanwhile is gone, and whoever was slower is told', async () => {
  const { line, store } = openScreen(EnterpriseHubInvitationScreen, undefined, { person });
  const { id } = store.first(COMPANY_ACCESSES, { farmId, companyId: asking })!;
  line.meanwhile = { DeclineEnterpriseCompanyAccess: () => store.change(COMPANY_ACCESSES, id, { status: 'ACTIVE' }) };
  await press('Decline');
  await press('OK');
  await waitFor(() => expect(screen.queryByText(/requests access/)).toBeNull());
  expect(store.get(COMPANY_ACCESSES, id)!.status).toBe('ACTIVE');
});

test('a company gets what is left chosen, and something of one crop at least', async () => {
  const done: string[] = [];
  const params = { invitation, onDone: () => done.push('done') };
  const { store, line } = openScreen(AcceptDataSharingScreen, params, { person });
  await press(/^Apple/);
  await press(/^Wheat/);
  await press(/^Plum/);
  await press('Save');
  await screen.findByText('Please select at least one crop category');
  await press('OK');
  await press(/^Apple/);
  await press('Select all');
  expect(screen.queryByText('Select all')).toBeNull();
  await press('View timesheets');
  line.losesAnswers = true;
  await press('Save');
  await screen.findByText('Unable to accept invitation');
  await press('OK');
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() => expect(done).toEqual(['done']));
  expect(store.first(COMPANY_ACCESSES, { farmId, companyId: asking })).toMatchObject({
    status: 'ACTIVE',
    categoryIds: ['global-apple'],
    fields: true,
    jobs: true,
    hours: false,
    canRecommendJob: true,
    employees: false,
  });
});

test('whoever advises on the current farm still shares all crops of his own', async () => {
  const [valley] = demo.find(FARMS);
  await storage.set('@currentLocationId', valley.id);
  const Crops = () => <>{`${useUniqueFieldCategories({ locationId: farmId }).categories.length} crops`}</>;
  const { store, context, sent } = openScreen(Crops as never, undefined, { person });
  store.add(MEMBERS, { farmId: valley.id, accountId: context.callerId, role: 'ADVISOR', categoryIds: [] });
  await screen.findByText('3 crops');
  expect(sent).toContain('GetFields');
  expect(sent).not.toContain('GetFieldsByUsersFieldCategories'); // an advisor's view of a farm
});

test('companies stand by what they want, and an ended access is gone from the list', async () => {
  const { went, unmount } = openScreen(DataSharingSettingsScreen, undefined, { person });
  await press('Mjøsa Fruit Growers');
  await press('Agrolab Nord');
  expect(document.body.textContent).toMatch(/Requests.*Mjøsa.*Active.*Agrolab/);
  expect(went[0]).toEqual(['EnterpriseHubInvitation', { companyId: asking }]);
  const [, params] = went[1] as [string, any];
  unmount();

  const { store, client, line } = openScreen(EditDataSharingScreen, params, { person });
  const read = () => store.first(COMPANY_ACCESSES, { farmId, companyId: connected })!;
  store.change(COMPANY_ACCESSES, read().id, { categoryIds: ['global-apple', 'global-strawberry'] });
  await screen.findByText('(3)');
  await press(/^Strawberry/); // the farm doesn't grow it this year
  // A manager gives more while the farmer gives less: both hold.
  line.meanwhile = {
    UpdateEnterpriseCompanyAccess: () => store.change(COMPANY_ACCESSES, read().id, { harvest: true }),
  };
  await press('View all job logs');
  await press('Save');
  await waitFor(() =>
    expect(read()).toMatchObject({ categoryIds: ['global-apple'], jobs: false, harvest: true, employees: true }),
  );

  await press('Revoke access');
  await screen.findByText('Are you sure you want to disconnect "Agrolab Nord" from your farm?');
  await press('Disconnect');
  await waitFor(() => expect(read().status).toBe('DEACTIVATED'));
  await expectFresh(client, 'LocationCompanyMembers');
});

test('the people of a company are named by what is known of them', async () => {
  const params = { companyId: connected, companyName: 'Agrolab Nord' };
  openScreen(EnterpriseCompanyMembersControlScreen, params, { person });
  await screen.findByText('Brandt');
  expect(document.body.textContent).toMatch(/Brandt.*Owner.*Ida Voss.*ida@.*Admin.*lab@.*Member/);
});

test('people stand by rank and first name, without the user himself', () => {
  const make = (firstName: string | null, companyRole: string, accountId?: string) =>
    ({ firstName, companyRole, accountId }) as CompanyPerson;
  const people = [make('bob', 'ADMIN'), make('Alice', 'MEMBER'), make('carl', 'OWNER'), make(null, 'ADMIN')];
  const names = sortPeople([...people, make('I', 'OWNER', '7')], '7').map(({ firstName }) => firstName);
  expect(names).toEqual(['carl', null, 'bob', 'Alice']);
});

test('what a company has becomes the same again, and what nobody has said is no', () => {
  const none = { jobs: null, harvest: null, sales: null, hours: null, employees: null, canCompleteJob: null };
  const access = { ...none, canRecommendJob: true, fields: false, varietyCategories: null } as never;
  expect(formValuesToEnterpriseCompanyAccessInput(companyPermissionAccessToFormValues(access))).toEqual({
    categoryIds: [],
    fields: false,
    jobs: false,
    harvest: false,
    sales: false,
    hours: false,
    employees: false,
    canCompleteJob: false,
    canRecommendJob: true,
  });
});

test('only closed marks make a text bold', () => {
  const { container } = render(<TextWithBold text="<bold>A</bold> sees <bold>B</bold>, not <bold>C" />);
  expect(container.textContent).toBe('A sees B, not <bold>C');
});
