import { expect, test, vi } from 'vitest';
import {
  correctStart,
  endAfterStart,
  findOpeningOption,
  getSpanDays,
  makeTimeOptions,
  moveTimes,
  proposeEnd,
  transferTime,
} from './times';

vi.stubEnv('TZ', 'Europe/Oslo');

const at = (time: string) => new Date(time.replace(' ', 'T')).toISOString();
const NOW = new Date('2025-05-07T10:20:30+02:00');

test('a start is within its day, and an end may be the midnight that closes the last one', () => {
  for (const [day, midnight] of [
    ['2025-05-02', '2025-05-04 00:00'],
    ['2025-03-30', '2025-04-01 00:00'], // the clocks go forward
    ['2025-10-26', '2025-10-28 00:00'], // and back
  ]) {
    expect(makeTimeOptions(day).at(-1)!.toISOString()).toBe(at(`${day} 23:45`));
    expect(makeTimeOptions(day, { spanDays: 2, isEnd: true }).at(-1)!.toISOString()).toBe(at(midnight));
  }
  expect([getSpanDays('2025-05-06', NOW, true), getSpanDays('2025-05-07', NOW, true)]).toEqual([2, 1]);
});

test.each([
  ['2025-05-02 02:00', '2025-05-02 18:00', 2, '2025-05-03 02:00'],
  ['2025-05-02 18:00', '2025-05-02 18:00', 2, '2025-05-03 18:00'],
  ['2025-05-02 19:00', '2025-05-02 18:00', 2, '2025-05-02 19:00'],
  ['2025-05-02 02:00', '2025-05-02 18:00', 1, '2025-05-02 02:00'],
])('the end %s, picked after the start %s in a list of %i day(s), is %s', (picked, start, spanDays, end) => {
  expect(endAfterStart(at(picked), at(start), spanDays)).toBe(at(end));
});

test.each([
  ['2025-05-02 08:00', '2025-05-03 17:00', '2025-05-02 17:00'],
  ['2025-05-02 19:00', '2025-05-03 02:00', undefined],
  ['2025-05-02 08:00', '2025-05-03 08:00', undefined],
])('once the start is corrected to %s, the end %s becomes %s', (start, held, end) => {
  expect(correctStart(at(start), at(held))).toEqual({ startTime: at(start), ...(end && { endTime: at(end) }) });
});

test.each([
  ['16:00', undefined, '15:45'],
  ['16:07', undefined, '15:45'],
  [undefined, '08:07', '08:00'],
  [undefined, '08:08', '08:15'],
  [undefined, undefined, undefined],
])('the list for %s after a start at %s opens at %s', (value, start, opening) => {
  const options = makeTimeOptions('2025-05-02');
  const index = findOpeningOption(options, value && at(`2025-05-02 ${value}`), start && at(`2025-05-02 ${start}`));
  expect(index === undefined ? undefined : options[index]!.toISOString()).toBe(opening && at(`2025-05-02 ${opening}`));
});

test.each([
  ['to yesterday', '2025-05-06', '2025-05-06 22:00', '2025-05-07 02:00'],
  ['to today, where nobody has worked until tomorrow', '2025-05-07', '2025-05-07 22:00', undefined],
  ['over the day on which the clocks changed', '2025-03-29', '2025-03-29 22:00', '2025-03-30 02:00'],
])('times move with their day: %s', (_, day, start, end) => {
  const times = { startTime: at('2025-05-04 22:00'), endTime: at('2025-05-05 02:00') };
  expect(moveTimes(times, day, NOW)).toEqual({ startTime: at(start), endTime: end && at(end) });
  expect(transferTime(times.startTime, new Date(`${day}T12:00`))).toBe(at(start));
});

test.each([
  ['2025-05-07 08:14', '2025-05-07 10:20'],
  ['2025-05-06 20:00', '2025-05-07 10:20'],
  ['2025-05-05 20:00', undefined],
  ['2025-05-07 10:20', undefined],
])('whoever has clocked in at %s clocks out at %s', (start, end) => {
  expect(proposeEnd(at(start), NOW)).toBe(end && at(end));
});
