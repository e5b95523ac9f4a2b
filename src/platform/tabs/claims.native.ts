import { noop } from '@/lib/values';

export const claim = (_task: string): (() => void) => noop;
export const claimInFront = claim;
export const borrow = async (_thing: string, _longestMs: number, _onWanted: () => void): Promise<() => void> => noop;
export const isClaimed = async (_task: string): Promise<boolean> => false;
export const waitUntilFree = async (_task: string): Promise<void> => {};
export const onWrittenElsewhere = (_prefix: string, _read: (key: string, text: string | null) => void): void => {};
export const tabMemory = {
  get: async (_key: string): Promise<string | null> => null,
  set: async (_key: string, _text: string): Promise<void> => {},
  remove: async (_key: string): Promise<void> => {},
};
export const runAlone = <Result>(_name: string, run: () => Promise<Result>): Promise<Result> => run();
