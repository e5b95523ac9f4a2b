import { expect, test } from 'vitest';
import { dateToApiFormat } from '@/lib/dates';
import { checkSowPlantEditability, DEFAULT_SOW_PLANT_EDITABILITY, getMinDateForSowPlant } from './sowPlantDates';

const done = (id: string, day: number, hour = 12) =>
  ({ id, jobStatus: 'COMPLETED', completedDate: dateToApiFormat(new Date(2026, 4, day, hour, 30)) }) as const;
const sowing = done('sowing', 10, 19);

test.each([
  ['alone on its field', [sowing], { canEdit: true, canDelete: true, minDate: undefined }],
  ['after other work', [sowing, done('tilling', 7)], { canEdit: true, canDelete: true, minDate: '2026-05-08' }],
  ['before other work', [done('spraying', 11, 0), sowing], DEFAULT_SOW_PLANT_EDITABILITY],
  // By the clock of the device, wherever that is: in UTC one of these may lie on another day.
  ['last thing on the day of other work', [done('spraying', 10, 23), sowing], { canEdit: true, canDelete: true }],
  ['before work that is only planned', [{ id: 'x', jobStatus: 'NOT_STARTED', dueDate: '2026-05-11' }, sowing], null],
  ['beside work without a day', [{ id: 'x', jobStatus: 'NOT_STARTED' }, sowing], { canEdit: true, canDelete: true }],
] as const)('a sowing %s', (_, jobs, editability) => {
  expect(checkSowPlantEditability(sowing.completedDate, jobs, 'sowing')).toEqual(
    editability ?? DEFAULT_SOW_PLANT_EDITABILITY,
  );
});

test('a new sowing comes the day after the last work', () => {
  expect(getMinDateForSowPlant([{ id: 'x', jobStatus: 'DRAFT' }, done('tilling', 7, 23)])).toBe('2026-05-08');
  expect(getMinDateForSowPlant([])).toBeUndefined();
});
