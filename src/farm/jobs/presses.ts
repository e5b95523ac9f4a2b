import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { atSignOut } from '@/core/auth/atSignOut';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { JobRunStatusEnum } from '@/core/schema/enums';
import { wait } from '@/lib/values';
import { plainRecord } from '@/platform/storage';

/** "Start", "Pause" or "Resume". It holds from the press on, and waits here until the server knows of it. */
export type Press = {
  key: RecordKey;
  farmId: string;
  jobId: string;
  status: typeof JobRunStatusEnum.Running | typeof JobRunStatusEnum.Paused;
  /** By the clock of this device */
  at: number;
};

type Presses = {
  /** In their order */
  waiting: readonly Press[];
  /** Of the last start or resumption on this device: what was started elsewhere since is recorded there. */
  startKey: RecordKey | null;
};

const NONE: Presses = { waiting: [], startKey: null };

export const useRunPresses = create<Presses>()(persist(() => NONE, { name: 'runPresses', storage: plainRecord() }));

atSignOut(() => {
  useRunPresses.setState(NONE);
  return useRunPresses.persist.clearStorage();
});

export function press({ farmId, jobId, status }: Pick<Press, 'farmId' | 'jobId' | 'status'>): void {
  const key = newRecordKey();
  useRunPresses.setState(({ waiting, startKey }) => ({
    waiting: [...waiting, { key, farmId, jobId, status, at: Date.now() }],
    startKey: status === JobRunStatusEnum.Running ? key : startKey,
  }));
}

const forget = (isGone: (press: Press) => boolean) =>
  useRunPresses.setState(({ waiting }) => ({ waiting: waiting.filter((one) => !isGone(one)) }));

export const forgetPress = ({ key }: Press) => forget((one) => one.key === key);
/** What follows a press that was refused can't hold either. */
export const forgetPressesOn = (jobId: string) => forget((one) => one.jobId === jobId);

const isWaiting = (jobId: string) => useRunPresses.getState().waiting.some((one) => one.jobId === jobId);

/** Fails when the server can't be reached for as long as anybody waits for an answer. */
export async function waitUntilKnown(jobId: string): Promise<void> {
  for (const end = Date.now() + 30_000; isWaiting(jobId); await wait(100))
    if (Date.now() > end) throw new Error('The server does not know yet how this job goes');
}
