import { expect, test, vi } from 'vitest';
import type * as Api from '@/core/graphql/api';
import { clockOut, type ClockOutPlan } from './clockOut';

const hours = (teamMemberId: string, id?: string): Api.TimesheetInput => ({
  id,
  teamLeadId: 'lead',
  teamMemberId,
  startTime: '2025-05-02T18:00:00Z',
});

function openPlan(inputs: Api.TimesheetInput[], sent = { afterMidnight: false }) {
  const submit = vi.fn<ClockOutPlan['submit']>(async () => undefined);
  const close = vi.fn<ClockOutPlan['close']>(async (closings) =>
    closings.map(({ id }) => ({ id: id!, closedById: id === 'taken' ? 'colleague' : 'user' })),
  );
  return { inputs, userId: 'user', sent, submit, close };
}

test('hours after midnight follow those before, but not for whom somebody else has clocked out', async () => {
  const plan = openPlan([hours('a', '1'), hours('a'), hours('b', 'taken'), hours('b')]);
  await clockOut(plan, 'key');
  expect(plan.close).toHaveBeenCalledWith([hours('a', '1'), hours('b', 'taken')], 'key/clockOut');
  expect(plan.submit).toHaveBeenCalledExactlyOnceWith([hours('a')], 'key/afterMidnight');
});

test('hours after midnight that may have arrived are taken back by an empty list', async () => {
  const plan = openPlan([hours('a', '1'), hours('a')]);
  plan.submit.mockRejectedValueOnce(new Error('The answer was lost'));
  await expect(clockOut(plan, 'key')).rejects.toThrow('lost');
  const corrected = openPlan([hours('a', '1')], plan.sent);
  await clockOut(corrected, 'key');
  expect(corrected.submit).toHaveBeenCalledExactlyOnceWith([], 'key/afterMidnight');

  const short = openPlan([hours('a', '1')]);
  await clockOut(short, 'key');
  expect(short.submit).not.toHaveBeenCalled();
});
