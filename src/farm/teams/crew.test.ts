import { expect, test } from 'vitest';
import { findDuplicateIds, getNextCustomId, getTeamMembersCustomIds, orderMembers } from './crew';
import type { Team, TeamMember } from './people';

const rows = (...ids: (string | null)[]) => ids.map((customId) => ({ customId }));

test.each([
  [[], [], '001'],
  [['007', '12'], [], '013'],
  [['099'], ['A7', '', null], '100'],
  [['001'], ['257', '002'], '258'],
])('after %j and %j comes %s', (used, own, next) => {
  expect(getNextCustomId(used, rows(...own))).toBe(next);
});

test('the numbers of other teams are taken, and so are those of the form itself', () => {
  const teams = [
    { id: '1', teamMembers: rows('001', null) },
    { id: '2', teamMembers: rows('002', '') },
  ] as unknown as Team[];
  expect(getTeamMembersCustomIds(teams)).toEqual(['001', '002']);
  const edited = rows('A7', '002', '1', '12', '5', '12', '5', 'A7', '', '');
  expect(findDuplicateIds(edited, getTeamMembersCustomIds(teams, '1'))).toEqual(['5', '12', 'A7', '002']);
});

test('a dragged crew keeps whom somebody else has added, and loses whom he has taken out', () => {
  const members = ['a', 'new', 'c'].map((id) => ({ id }) as TeamMember);
  expect(orderMembers(members, ['c', 'b', 'a']).map(({ id, position }) => [id, position])).toEqual([
    ['c', 0],
    ['a', 1],
    ['new', 2],
  ]);
});
