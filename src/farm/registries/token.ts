import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { atSignOut, REGIONAL_LOGIN_KEY } from '@/core/auth';
import { getNow } from '@/lib/farmCalendar';
import { secureStorage } from '@/platform/secureStorage';
import { plainRecord } from '@/platform/storage';

/** As the register spells it: only the farms of this region want a login of their own. */
export const CASTILLA_Y_LEON = 'Castilla y León';

type RegionalLogin = {
  /** Opens the region's farms. It is sent to the backend with questions about them, and shown nowhere. */
  authCastillaLeonToken?: string;
  /** Seconds since 1970 */
  authCastillaLeonExpired: number;
};

const NO_LOGIN: RegionalLogin = { authCastillaLeonToken: undefined, authCastillaLeonExpired: 0 };

/** Belongs to the user and to the farm that is current when he signs in there. */
export const authCastillaLeonStore = create<RegionalLogin & { resetStore: () => void }>()(
  persist((set) => ({ ...NO_LOGIN, resetStore: () => set(NO_LOGIN) }), {
    name: REGIONAL_LOGIN_KEY,
    storage: plainRecord<RegionalLogin>(secureStorage),
    partialize: ({ authCastillaLeonToken, authCastillaLeonExpired }) => ({
      authCastillaLeonToken,
      authCastillaLeonExpired,
    }),
  }),
);

atSignOut(() => {
  authCastillaLeonStore.getState().resetStore();
  return authCastillaLeonStore.persist.clearStorage();
});

/** By the true time: on a phone whose clock is an hour ahead, each login would be over as it begins. */
export const checkIsCastillaLeonTokenExpired = (expiresAt: number): boolean =>
  expiresAt < Math.floor(getNow().getTime() / 1000);
