import { create } from 'zustand';
import { atSignOut } from '@/core/auth/atSignOut';

/** The harvest that was saved last on this phone, since the app was started: the next one is mostly like it. */
export type LastHarvest = { fieldIds: readonly string[]; variety?: string; boxId?: string };

const NONE: LastHarvest = { fieldIds: [], variety: undefined, boxId: undefined };

export const useLastHarvest = create<LastHarvest>(() => NONE);

atSignOut(() => useLastHarvest.setState(NONE));
