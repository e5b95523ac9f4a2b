import { act } from '@testing-library/react';
import { expect, test } from 'vitest';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { openHook } from '../testing/openFarm';
import { useNoteEntered, useShownDay } from './enteredDays';

test("a list follows to the day of what was just entered, and other lists don't", async () => {
  const { result } = await openHook(() => ({
    note: useNoteEntered('Harvest'),
    days: [useShownDay('Harvest'), useShownDay('Sales')],
  }));
  const today = dayToApiFormat(getNow());
  expect(result.current.days).toEqual([today, today]);
  act(() => result.current.note('2021-09-28'));
  expect(result.current.days).toEqual(['2021-09-28', today]);
  act(() => result.current.note(getNow()));
  expect(result.current.days).toEqual([today, today]);
});
