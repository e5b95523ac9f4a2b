import { expect, test, vi } from 'vitest';
import type { ClockIn } from '@/farm/timesheets/clockIns';
import { makeLunchRule } from '@/lib/lunch';
import { makeClosings, makeTimesheetInputs, type WorkDraft } from './inputs';

vi.stubEnv('TZ', 'Europe/Oslo');

const at = (time: string) => new Date(`2025-05-${time.replace(' ', 'T')}`).toISOString();
const withoutLunch = makeLunchRule({
  subtractLunchTime: true,
  minDurationForSubtractingLunch: 360,
  lunchTimeDuration: 45,
});
const divide = (duration: number) => [{ workType: 'Other', duration, jobId: null }];
const draft = (start: string, end?: string, comment = ''): WorkDraft => ({
  startTime: at(start),
  endTime: end && at(end),
  comment,
  fieldIds: ['field'],
});
const clockIn = (id: string, start: string, comment = ''): ClockIn => ({
  id,
  startTime: at(start),
  endTime: null,
  comment,
  team: { id: 'team', name: 'Pickers' },
  teamLead: { id: 'lead', email: null, firstName: 'Ida', lastName: null, profileImage: null },
  teamMember: { id: `member ${id}`, customId: null, fullName: `Member ${id}` },
});
const crew = [clockIn('1', '02 07:00', 'Gate is broken'), clockIn('2', '02 10:00'), clockIn('3', '03 06:00')];
const first = { startTime: at('02 07:00'), comment: 'Gate is broken' };

test.each([
  ['nothing', draft('02 07:00', undefined, 'Gate is broken'), ['02 07:00', '02 10:00', '03 06:00'], 'Gate is broken,,'],
  [
    'the start',
    draft('02 07:30', undefined, 'Gate is broken'),
    ['02 07:30', '02 07:30', '03 06:00'],
    'Gate is broken,,',
  ],
  ['the comment', draft('02 07:00', undefined, 'Rain'), ['02 07:00', '02 10:00', '03 06:00'], 'Rain,Rain,Rain'],
])('each keeps what he clocked in with, but for what the form changes: %s', (_, changed, starts, comments) => {
  const closings = makeClosings(crew, changed, first);
  expect(closings.map(({ startTime }) => startTime)).toEqual(starts.map(at));
  expect(closings.map(({ comment }) => comment).join()).toBe(comments);
});

test('the work of each person is divided within his own time after lunch, and over his own days', () => {
  const entered = draft('02 17:00', '03 06:30');
  const late = clockIn('2', '02 23:00');
  const closings = makeClosings([clockIn('1', '02 17:00'), late], entered, { startTime: at('02 17:00'), comment: '' });
  const inputs = makeTimesheetInputs(closings, entered, divide, withoutLunch)!;
  expect(inputs.map(({ id, workLogs }) => [id, workLogs![0]!.duration])).toEqual([
    ['1', 375],
    [undefined, 345],
    ['2', 60],
    [undefined, 345],
  ]);
});

test.each([
  ['an end', draft('02 07:00')],
  ['an end after the start of everybody', draft('02 07:00', '02 09:30')],
  ['fields', { ...draft('02 07:00', '02 16:00'), fieldIds: [] }],
])('nothing can be sent without %s', (_, entered) => {
  const closings = makeClosings(crew.slice(0, 2), entered, { ...first, comment: '' });
  expect(makeTimesheetInputs(closings, entered, divide, withoutLunch)).toBeNull();
});

test('nothing can be sent without people or work', () => {
  const entered = draft('02 07:00', '02 16:00');
  expect(makeTimesheetInputs([], entered, divide, withoutLunch)).toBeNull();
  expect(makeTimesheetInputs([{ teamLeadId: '1' }], entered, () => [], withoutLunch)).toBeNull();
});
