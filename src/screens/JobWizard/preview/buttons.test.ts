import { expect, test } from 'vitest';
import { getButtons } from './buttons';
import { getPreviewFacts } from './facts';

const [yesterday, today, tomorrow] = ['2026-05-11', '2026-05-12', '2026-05-13'];
const farmer = { today, userId: 'me', isAdvisor: false };
const advisor = { ...farmer, isAdvisor: true };

test.each([
  ['SPRAYING', today, 'me', farmer, ['completeJob', 'planJob', 'startNow']],
  ['SPRAYING', today, 'crew', farmer, ['completeJob', 'delegateJob']],
  ['SPRAYING', tomorrow, 'me', farmer, ['planJob']],
  ['SPRAYING', tomorrow, 'crew', farmer, ['delegateJob']],
  ['SPRAYING', yesterday, 'crew', farmer, ['registerCompleted']],
  ['FERTIGATE', tomorrow, 'me', farmer, ['saveJob']],
  ['SPRAYING', tomorrow, undefined, advisor, ['sendToFarmer']],
  ['CUSTOM', tomorrow, 'me', advisor, ['planJob']], // advisors plan the farm's own kinds of work for themselves
] as const)('%s on %s, given to %s', (jobType, dueDate, assignedAccountId, viewer, buttons) => {
  const assignedAccount = assignedAccountId ? { id: 'assignment', assignedAccountId } : undefined;
  expect(getButtons(jobType, getPreviewFacts({ jobType, dueDate, assignedAccount }, viewer))).toEqual(buttons);
});
