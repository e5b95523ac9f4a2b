import { noop } from '@/lib/values';

export const catchWorker = noop;
export const renewWorker = async (): Promise<void> => {};
