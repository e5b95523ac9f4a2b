import { expect, test, vi } from 'vitest';
import { setFarmCalendar } from '@/lib/farmCalendar';
import { makeLunchRule } from '@/lib/lunch';
import { getWorkedMinutes, splitAtMidnight, splitTimesheetsByDays } from './days';

vi.stubEnv('TZ', 'Europe/Oslo');

const at = (time: string) => new Date(time.replace(' ', 'T')).toISOString();
const span = (start: string, end: string) => ({ startTime: at(start), endTime: at(end) });
const lunchFrom = (minDurationForSubtractingLunch: number, lunchTimeDuration: number) =>
  makeLunchRule({ subtractLunchTime: true, minDurationForSubtractingLunch, lunchTimeDuration });
const all = makeLunchRule(null);

test.each([
  [lunchFrom(360, 30), 359, 359],
  [lunchFrom(360, 30), 360, 330],
  [lunchFrom(360, 30), 480, 450],
  [lunchFrom(0, 30), 480, 480],
  [lunchFrom(360, 0), 480, 480],
  [makeLunchRule({ subtractLunchTime: false, minDurationForSubtractingLunch: 360, lunchTimeDuration: 30 }), 480, 480],
  [all, 480, 480],
])('lunch, case %#', (withoutLunch, minutes, worked) => {
  expect(withoutLunch(minutes)).toBe(worked);
});

test.each([
  ['one day', '2025-05-02 07:00', '2025-05-02 16:30', [570], 525],
  ['until midnight', '2025-05-02 22:00', '2025-05-03 00:00', [120], 120],
  ['over midnight', '2025-05-02 23:10', '2025-05-03 00:50', [50, 50], 100],
  ['each day without its own lunch', '2025-05-02 17:00', '2025-05-03 06:30', [420, 390], 720],
  ['lunch on the longer day alone', '2025-05-02 20:00', '2025-05-03 07:00', [240, 420], 615],
  ['the clocks go back', '2025-10-25 22:00', '2025-10-26 06:00', [120, 420], 495],
  ['the clocks go forward', '2025-03-29 22:00', '2025-03-30 06:00', [120, 300], 420],
  ['a whole day more', '2025-05-02 08:00', '2025-05-04 00:00', [960, 1440], 2310],
  ['days between are not lost', '2025-05-02 23:00', '2025-05-04 01:00', [60, 1440, 60], 1515],
])('%s', (_, start, end, days, worked) => {
  const parts = splitAtMidnight(span(start, end));
  expect(parts.map((part) => (Date.parse(part.endTime) - Date.parse(part.startTime)) / 60_000)).toEqual(days);
  expect(getWorkedMinutes(span(start, end), lunchFrom(360, 45))).toBe(worked);
});

const log = (workType: string, duration: number) => ({ workType, duration });

test.each([
  ['22:00', '02:00', all, [log('A', 150), log('B', 90)], [[log('A', 120)], [log('A', 30), log('B', 90)]]],
  ['17:00', '06:30', lunchFrom(360, 45), [log('A', 720)], [[log('A', 375)], [log('A', 345)]]],
  ['22:00', '02:00', all, [log('A', 120), log('B', 120)], [[log('A', 120)], [log('B', 120)]]],
  // Shares that miss the total by a minute, and work without minutes of its own
  [
    '22:00',
    '00:05',
    all,
    [log('A', 63), log('B', 0), log('C', 63)],
    [[log('A', 63), log('B', 0), log('C', 57)], [log('C', 6)]],
  ],
])('work logs from %s to %s go with their minutes', (start, end, withoutLunch, workLogs, parts) => {
  const whole = { id: '7', teamLeadId: '1', ...span(`2025-05-02 ${start}`, `2025-05-03 ${end}`), workLogs };
  const days = splitTimesheetsByDays([whole], withoutLunch);
  expect(days.map((day) => day.workLogs)).toEqual(parts);
  expect(days).toMatchObject([
    { id: '7', teamLeadId: '1', startTime: whole.startTime, endTime: at('2025-05-03 00:00') },
    { id: undefined, teamLeadId: '1', startTime: at('2025-05-03 00:00'), endTime: whole.endTime },
  ]);
});

test('work that ends on its day is sent as it is', () => {
  const day = { id: '7', teamLeadId: '1', ...span('2025-05-02 08:00', '2025-05-02 17:00'), workLogs: [log('A', 540)] };
  expect(splitTimesheetsByDays([day], lunchFrom(360, 45))).toEqual([day]);
});

test('midnight is that of the farm, wherever somebody enters its hours', () => {
  setFarmCalendar({ timeZone: 'America/New_York', isImperial: true });
  const days = splitAtMidnight({ startTime: '2025-05-02T22:00:00Z', endTime: '2025-05-03T05:30:00Z' });
  setFarmCalendar(undefined);
  expect(days.map(({ startTime }) => startTime)).toEqual(['2025-05-02T22:00:00Z', '2025-05-03T04:00:00.000Z']);
});
