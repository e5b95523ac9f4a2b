import { expect, test } from 'vitest';
import { DEFAULT_SOW_PLANT_EDITABILITY as FIXED } from '../../jobs/sowPlantDates';
import { getCalendarLimits } from './calendarLimits';

const today = '2026-05-12';
const movable = { canEdit: true, canDelete: true, minDate: '2026-05-08' };

test.each([
  ['SPRAYING', undefined, false, FIXED, { displayMonthsBefore: 24 }],
  ['SPRAYING', undefined, true, FIXED, { disabledTo: today }],
  ['CUSTOM', undefined, true, FIXED, { displayMonthsBefore: 24 }],
  ['MULTI_LOCATION', undefined, false, FIXED, { disabledTo: today }],
  ['SPRAYING', 'NOT_STARTED', false, FIXED, { disabledTo: today }],
  ['SPRAYING', 'COMPLETED', false, FIXED, { disabledFrom: today, inverted: true }],
  ['SOW_PLANT', undefined, false, FIXED, { disabledTo: today }],
  ['SOW_PLANT', 'COMPLETED', false, FIXED, { disabledTo: today, disabledFrom: today }],
  [
    ...(['SOW_PLANT', 'COMPLETED', false, movable] as const),
    { disabledTo: '2026-05-08', disabledFrom: today, displayMonthsBefore: 24 },
  ],
] as const)('%s, %s, by an advisor: %s', (jobType, jobStatus, isAdvisor, editability, limits) => {
  expect(getCalendarLimits({ jobType, jobStatus, isAdvisor, today, editability })).toEqual(limits);
});
