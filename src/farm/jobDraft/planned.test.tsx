import { afterEach, expect, test, vi } from 'vitest';
import { claimPlannedJob, findPlannedJob, forgetPlannedJob, keepPlannedJob } from './planned';
import { resumePlannedJob } from './resume';
import { useJobStore } from './store';

const draft = () => useJobStore.getState();
const me = { userId: 'ingrid', farmId: '1' };
const plan = (dueDate = draft().dueDate, hasChosenStart = false) => {
  draft().resetStore();
  draft().setDueDate(dueDate);
  draft().setStartDate('2026-05-03T18:00:00', hasChosenStart);
  draft().setComment('Mind the wind');
  keepPlannedJob({ ...me, keptAt: Date.now(), steps: [{ name: 'ConfigureMembers' }], draft: draft() });
  return draft().recordKey;
};
const evening = new Date(2026, 4, 3, 21);

afterEach(() => void vi.useRealTimers());

test('a job that was being planned when the app ended goes on as the same record', async () => {
  const recordKey = plan();
  draft().resetStore(); // the app starts anew
  expect(await findPlannedJob({ ...me, farmId: '2' })).toBeUndefined();
  resumePlannedJob((await findPlannedJob(me))!);
  expect(draft()).toMatchObject({ recordKey, comment: 'Mind the wind', fields: [] });
  forgetPlannedJob();
  expect(await findPlannedJob(me)).toBeUndefined();

  plan();
  expect(await findPlannedJob({ ...me, userId: 'jonas' })).toBeUndefined();
  expect(await findPlannedJob(me)).toBeUndefined(); // nothing of hers is left on the device
});

test('a duplicated tab makes a job of its own', async () => {
  const locks = { held: [{ name: '' }] };
  vi.stubGlobal('navigator', {
    locks: { request: async (name: string) => (locks.held = [{ name }]), query: async () => locks },
  });
  const recordKey = plan();
  expect((await findPlannedJob(me))!.draft.recordKey).toBe(recordKey); // only reloaded
  claimPlannedJob(draft());
  const copy = (await findPlannedJob(me))!.draft;
  expect([copy.comment, copy.recordKey === recordKey]).toEqual(['Mind the wind', false]);
  vi.unstubAllGlobals();
});

test.each([
  ["today's work is today's in the morning, too, and has not begun", '2026-05-03', false, '2026-05-04', undefined],
  ['work that is entered later keeps its day', '2026-04-30', false, '2026-04-30', '2026-05-03T18:00:00'],
  ['work that began when somebody says keeps its day', '2026-05-03', true, '2026-05-03', '2026-05-03T18:00:00'],
])('%s', async (_, planned, hasChosenStart, dueDate, startDate) => {
  vi.useFakeTimers({ now: evening, toFake: ['Date'] });
  plan(planned, hasChosenStart);
  vi.setSystemTime(new Date(2026, 4, 4, 7));
  resumePlannedJob((await findPlannedJob(me))!);
  expect(draft()).toMatchObject({ dueDate, startDate, movedFrom: dueDate > planned ? planned : undefined });
  vi.setSystemTime(new Date(2026, 4, 4, 12));
  expect(await findPlannedJob(me)).toBeUndefined();
});
