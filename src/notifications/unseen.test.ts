import { expect, test } from 'vitest';
import { findNotificationIds, getLocationNotifications, prepareUnseenItems, type UnseenNotification } from './unseen';

type About = Pick<UnseenNotification, 'entity'> & Partial<UnseenNotification>;

let lastId = 0;
const notification = (about: About): UnseenNotification => ({
  id: `n${++lastId}`,
  type: 'JOB_ASSIGNED',
  seen: false,
  parentEntity: null,
  ...about,
});
const fieldNote = (id: string, fieldId?: string) =>
  ({ __typename: 'FieldNote', id, field: fieldId ? { id: fieldId } : null }) as const;
const job = (id: string) => ({ __typename: 'Job', id }) as const;
const comment = (id: string) => ({ __typename: 'FieldNoteComment', id }) as const;
const invitation = {
  __typename: 'CompanyLocationInviteNotification',
  companyId: '7',
  companyName: 'Fruit & Co',
  locationId: '1',
  status: 'PENDING',
} as const;

test.each<[string, About[], Partial<ReturnType<typeof prepareUnseenItems>>]>([
  ['nothing new', [], { hasUpdates: false, totalCount: 0 }],
  ['an invitation counts, and stands in no list', [{ entity: invitation }], { hasUpdates: true, totalCount: 1 }],
  ['a harvest', [{ entity: { __typename: 'Harvest', id: 'h1' } }], { harvestIds: ['h1'] }],
  ['a timesheet', [{ entity: { __typename: 'Timesheet', id: 't1' } }], { timesheetIds: ['t1'] }],
  [
    'a comment marks its job, once',
    [{ entity: job('j1') }, { entity: { __typename: 'Note', id: 'c1' }, parentEntity: job('j1') }],
    { jobIds: ['j1'], jobNoteIds: ['c1'] },
  ],
  [
    'notes and comments mark their field, once',
    [{ entity: fieldNote('f1', 'north') }, { entity: comment('c1'), parentEntity: fieldNote('f2', 'north') }],
    { fieldIds: ['north'], fieldNoteIds: ['f1'], fieldNoteCommentIds: ['c1'] },
  ],
  [
    'without what it belongs to, a comment is still new',
    [{ entity: { __typename: 'Note', id: 'c1' } }, { entity: comment('c2') }, { entity: fieldNote('f1') }],
    { totalCount: 3, jobNoteIds: ['c1'], fieldNoteCommentIds: ['c2'], fieldNoteIds: ['f1'] },
  ],
])('%s', (_, about, expected) => {
  expect(prepareUnseenItems(about.map(notification))).toEqual({
    ...prepareUnseenItems([]),
    hasUpdates: about.length > 0,
    totalCount: about.length,
    ...expected,
  });
});

test('finds what to mark by record, among what is not marked yet', () => {
  const seen = notification({ entity: job('1'), seen: true });
  const unseen = [job('1'), job('2'), { __typename: 'Note', id: '1' } as const, invitation].map((entity) =>
    notification({ entity }),
  );
  const groups = [{ locationId: 'a', notifications: [seen, ...unseen] }];
  expect(getLocationNotifications(groups, 'a')).toEqual(unseen);
  expect(getLocationNotifications(groups, 'b')).toEqual([]);
  expect(findNotificationIds(unseen, 'Job', ['1'])).toEqual([unseen[0]!.id]);
  expect(findNotificationIds(unseen, 'Job', [])).toEqual([]);
});
