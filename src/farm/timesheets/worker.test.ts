import { expect, test } from 'vitest';
import { TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { isClockedIn } from './worker';

const at = (time: string) => new Date(`2025-05-${time.replace(' ', 'T')}`);

test.each([
  ['this morning', '03 07:00', '03', '03 16:00', true],
  ['last evening, and still at work', '02 20:00', '03', '03 06:00', true],
  ['yesterday morning, and forgotten since', '02 07:00', '03', '03 07:00', false],
  ['yesterday morning, where hours of that day are entered', '02 07:00', '02', '03 07:00', true],
])('whether somebody is clocked in who began %s', (_, start, day, now, isIn) => {
  const teamMember = { id: '1', customId: null, fullName: 'Marta' };
  const open = { startTime: at(start).toISOString(), endTime: null, comment: null };
  const clockIns = [{ ...open, id: '2', team: null, teamLead: null, teamMember }];
  const marta = { __typename: TYPENAME_TEAM_MEMBER, id: '1' } as const;
  expect(isClockedIn(clockIns, marta, at(`${day} 12:00`), at(now))).toBe(isIn);
});
