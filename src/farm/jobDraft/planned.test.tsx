import { expect, test } from 'vitest';
import { countOpening, findPlannedJob, keepPlannedJob, type PlannedJob } from './planned';

test('a planned job whose wizard was closed before it had opened is there at the next start, but not for ever', async () => {
  const owner = { userId: '1', farmId: '2' };
  keepPlannedJob({ ...owner, keptAt: Date.now(), steps: [], draft: { recordKey: 'a' } } as unknown as PlannedJob);
  for (let start = 1; start <= 3; start += 1) {
    const job = await findPlannedJob(owner);
    expect(job?.draft.recordKey).toBe('a');
    countOpening(job!);
  }
  expect(await findPlannedJob(owner)).toBeUndefined();
});
