import { expect, test } from 'vitest';
import { dayAt, mondayOf, seasonOf, startOfDay } from './days';

test.each([
  ['Europe/Oslo', '2026-03-29', '2026-03-28T23:00:00'], // the clocks go forward that night
  ['Europe/Oslo', '2026-03-30', '2026-03-29T22:00:00'],
  ['Europe/Oslo', '2026-10-26', '2026-10-25T23:00:00'],
  ['America/Los_Angeles', '2026-07-01', '2026-07-01T07:00:00'],
  ['Pacific/Auckland', '2026-01-01', '2025-12-31T11:00:00'],
  ['America/Santiago', '2026-09-06', '2026-09-06T04:00:00'], // after 23:59 comes 01:00
  ['America/Santiago', '2026-04-05', '2026-04-05T04:00:00'], // after 23:59 comes 23:00
])('in %s the %s begins at %s UTC', (timeZone, day, moment) => {
  expect(startOfDay(timeZone, day)).toBe(moment);
  expect(dayAt(timeZone, moment)).toBe(day);
  expect(dayAt(timeZone, Date.parse(`${moment}Z`) - 1)).not.toBe(day);
});

test.each([
  ['2026-12-23', undefined, '2026-12-21', '2026-01-01', '2027-01-01'],
  ['2026-06-28', '07-01', '2026-06-22', '2025-07-01', '2026-07-01'],
  ['2026-07-01', '07-01', '2026-06-29', '2026-07-01', '2027-07-01'],
  ['2027-02-28', '02-29', '2027-02-22', '2027-02-28', '2028-02-29'],
])('%s with seasons from %s: week from %s, season from %s until %s', (day, cutOff, monday, first, next) => {
  expect(mondayOf(day)).toBe(monday);
  expect(seasonOf(day, cutOff)).toEqual([first, next]);
});
