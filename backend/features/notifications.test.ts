import { expect, test } from 'vitest';
import { openBackend } from '../testing/openBackend';
import { MEMBERS } from '../access';
import { NOTIFICATIONS, notify } from '../notices';
import { ACCOUNTS } from './people/accounts';
import { FARMS } from './farms';
import { FIELDS } from './fields/fields';
import { HARVESTS } from './harvests/records';
import { TIMESHEETS } from './hours/records';
import { FIELD_NOTES } from './notes/records';
import { COMPANY_ACCESSES } from './registries/records';

const UNSEEN = `{ getUnseenNotifications { locationId notifications {
  id type entity { __typename ... on Job { id } } parentEntity { __typename ... on FieldNote { field { name } } }
} } }`;
const PAGE = `query ($farm: ID!, $offset: Int!) {
  getNotifications(locationId: $farm, pageInput: { offset: $offset, limit: 10, sortBy: [{ field: "createdAt", direction: DESC }] }) {
    totalElements totalPages content { id createdAt seen }
  }
}`;

test('the bell tells what is new, with what it is about, until it was seen', async () => {
  const { ask, store } = openBackend();
  const farm = store.find(FARMS)[0].id;
  const [{ locationId, notifications }] = (await ask(UNSEEN)).getUnseenNotifications;
  expect(locationId).toBe(farm);
  const about = (type: string) => notifications.find((one: { type: string }) => one.type === type);
  expect(about('JOB_NOTE_CREATED')).toMatchObject({
    entity: { __typename: 'Note' },
    parentEntity: { __typename: 'Job' },
  });
  expect(about('FIELD_NOTE_COMMENT_CREATED').parentEntity.field.name).toBe('Jordbærbakken');

  const mark =
    'mutation ($farm: ID!, $ids: [ID!]!) { markNotificationsAsSeen(locationId: $farm, notificationIds: $ids) }';
  const ids = notifications.map(({ id }: { id: string }) => id);
  expect(await ask(mark, { farm, ids })).toEqual({ markNotificationsAsSeen: true });
  expect(await ask(mark, { farm, ids })).toEqual({ markNotificationsAsSeen: true });
  expect(await ask(UNSEEN)).toEqual({ getUnseenNotifications: [] });
  expect((await openBackend('manager', store).ask(UNSEEN)).getUnseenNotifications).toHaveLength(1);
});

test('pages follow one another in the order asked for, without the notifications whose record is gone', async () => {
  const { ask, store } = openBackend();
  const farm = store.find(FARMS)[0].id;
  const first = (await ask(PAGE, { farm, offset: 0 })).getNotifications;
  const second = (await ask(PAGE, { farm, offset: 10 })).getNotifications;
  const all = [...first.content, ...second.content];
  expect(first).toMatchObject({ totalElements: all.length, totalPages: 2 });
  const moments = all.map(({ createdAt }) => createdAt);
  expect(moments).toEqual([...new Set(moments)].sort().reverse());

  store.remove(HARVESTS, store.find(HARVESTS).at(-1)!.id);
  expect((await ask(PAGE, { farm, offset: 0 })).getNotifications.totalElements).toBe(all.length - 1);
});

test('whoever left a farm hears no more of it, and all the same of the others', async () => {
  const { ask, store, context } = openBackend('advisor');
  const [valley, vineyard] = store.find(FARMS);
  const { callerId: accountId } = context;
  store.add(MEMBERS, { farmId: vineyard.id, accountId, role: 'MANAGER' });
  const note = store.add(FIELD_NOTES, {
    farmId: vineyard.id,
    fieldId: store.first(FIELDS, { farmId: vineyard.id })!.id,
    authorId: store.first(ACCOUNTS, { email: 'farmer@tillora.example' })!.id,
  });
  const event = { farmId: vineyard.id, type: 'FIELD_NOTE_CREATED', entityId: note.id } as const;
  notify(store, [accountId], { ...event, createdById: note.authorId });
  const getFarmIds = async () =>
    (await ask(UNSEEN)).getUnseenNotifications.map(({ locationId }: { locationId: string }) => locationId);
  expect(await getFarmIds()).toEqual([valley.id, vineyard.id]);
  store.remove(MEMBERS, store.first(MEMBERS, { farmId: valley.id, accountId })!.id);
  expect(await getFarmIds()).toEqual([vineyard.id]);
  // As an advisor for other crops he may not read the note any more.
  store.change(MEMBERS, store.first(MEMBERS, { accountId, farmId: vineyard.id })!.id, {
    role: 'ADVISOR',
    categoryIds: [],
  });
  expect(await getFarmIds()).toEqual([]);
});

test.each([
  ['MANAGER', true],
  ['ADVISOR', false],
] as const)('who is %s by now reads of hours, harvests and invitations: %s', async (role, isTold) => {
  const { ask, store, context } = openBackend('manager');
  const { callerId: accountId } = context;
  const farmId = store.find(FARMS)[0].id;
  const types = ['COMPANY_LOCATION_INVITE', 'HARVEST_CREATED', 'TIMESHEET_CLOCKED_OUT'] as const;
  for (const { id } of store.find(NOTIFICATIONS, { accountId })) store.remove(NOTIFICATIONS, id);
  const access = store.add(COMPANY_ACCESSES, { farmId, companyId: '1', status: 'PENDING', categoryIds: [] });
  const subjects = {
    COMPANY_LOCATION_INVITE: access,
    HARVEST_CREATED: store.first(HARVESTS, { farmId })!,
    TIMESHEET_CLOCKED_OUT: store.first(TIMESHEETS, { farmId })!,
  };
  for (const type of types) notify(store, [accountId], { farmId, type, entityId: subjects[type].id, createdById: '1' });
  store.change(MEMBERS, store.first(MEMBERS, { farmId, accountId })!.id, { role, categoryIds: [] });
  const [news] = (await ask(UNSEEN)).getUnseenNotifications;
  expect(news?.notifications.map(({ type }: { type: string }) => type) ?? []).toEqual(isTold ? types : []);
});

test('lists are sorted by known names only', async () => {
  const { ask, store } = openBackend();
  const query = `query ($farm: ID!) {
    getNotifications(locationId: $farm, pageInput: { sortBy: [{ field: "seen" }] }) { totalElements }
  }`;
  await expect(ask(query, { farm: store.find(FARMS)[0].id })).rejects.toThrow(`Can't sort by "seen"`);
});
