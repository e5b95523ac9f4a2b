import { expect, onTestFinished, test } from 'vitest';
import { dateFromApiFormat, dateToApiFormat } from '@/lib/dates';
import { setFarmCalendar } from '@/lib/farmCalendar';
import {
  getWheelOrder,
  getWheelValues,
  has12HourClock,
  toWheelDate,
  toWheelPositions,
  type WheelPositions,
} from './wheel';

const start = new Date(2024, 0, 31, 14, 30);

test.each<[string, Partial<WheelPositions>, Date]>([
  ['the last day of a shorter month', { month: 1 }, new Date(2024, 1, 29, 14, 30)],
  ['the 31st again, once the wheel has passed February', { month: 2 }, new Date(2024, 2, 31, 14, 30)],
  ['no day after the latest one', { month: 5 }, new Date(2024, 4, 3)],
  ['another time of the day', { hour: 7, minute: 5 }, new Date(2024, 0, 31, 7, 5)],
  ['no day before the earliest one', { year: 2019 }, new Date(2020, 0, 1)],
])('the wheels stand for %s', (_, turned, date) => {
  const limits = { minimumDate: new Date(2020, 0, 1), maximumDate: new Date(2024, 4, 3) };
  expect(toWheelDate({ ...toWheelPositions(start), ...turned }, start, limits)).toEqual(date);
});

test('the year wheel holds the start date, also outside the limits', () => {
  const { year } = getWheelValues(new Date(2019, 0, 1), { minimumDate: start, maximumDate: new Date(2025, 0, 1) });
  expect(year).toEqual([2019, 2020, 2021, 2022, 2023, 2024, 2025]);
});

test('the wheels stand in the order of the language', () => {
  expect(getWheelOrder('en')).toEqual(['month', 'day', 'year']);
  expect(getWheelOrder('de')).toEqual(['day', 'month', 'year']);
  expect(getWheelOrder('de', 'datetime')).toEqual(['day', 'month', 'year', 'hour', 'minute']);
  expect(['en-US', 'en-GB', 'de'].map(has12HourClock)).toEqual([true, false, false]);
});

test('turned past today, the clock keeps its time', () => {
  const turned = { ...toWheelPositions(start), day: 5, month: 1 };
  const endOfToday = new Date(2024, 1, 3, 23, 59, 59);
  expect(toWheelDate(turned, start, { maximumDate: endOfToday })).toEqual(new Date(2024, 1, 3, 14, 30));
});

test('a time that is picked is one of the farm', () => {
  setFarmCalendar({ timeZone: 'Pacific/Auckland', isImperial: false });
  onTestFinished(() => setFarmCalendar(undefined));
  const start = dateFromApiFormat('2026-12-22T23:15:00');
  const positions = toWheelPositions(start);
  expect(positions).toMatchObject({ day: 23, hour: 12, minute: 15 });
  expect(dateToApiFormat(toWheelDate({ ...positions, hour: 7 }, start, {}))).toBe('2026-12-22T18:15:00');
});
