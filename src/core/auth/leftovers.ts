import { switchToDeviceLocale } from '@/i18n/store';
import { noop, wait } from '@/lib/values';
import { analytics } from '@/platform/analytics';
import { marketing } from '@/platform/marketing';
import { secureStorage } from '@/platform/secureStorage';
import { forgetWindows, isInstalledAnew, storage } from '@/platform/storage';
import { supportChat } from '@/platform/supportChat';
import { isConfirmed } from '@/ui/askToConfirm';
import { forgetUnsentPhotos, hasUnsentPhotos } from '@/ui/photos/photoList';
import { CURRENT_LOCATION_STORAGE_KEY } from '../currentFarm/storageKey';
import { atSignOut, beforeSignOut, getCleanUps } from './atSignOut';
import { getSubject } from './idToken';
import { getIdTokenFromStorage, removeStoredTokens } from './tokenStorage';

/** Preferences of the user on this device: the farm, and the answers to permission prompts. */
const USER_KEYS = [CURRENT_LOCATION_STORAGE_KEY, '@prePrompt/statuses_v2'];
/** Where the token of a regional registry lies: it goes also when nothing of this run has read it. */
export const REGIONAL_LOGIN_KEY = 'auth-castilla-leon';
/** A service that doesn't answer must not keep the next user out. */
const LONGEST_WAIT_MS = 10_000;

let forgetting: Promise<unknown> = Promise.resolve();

beforeSignOut(async () => !(await hasUnsentPhotos()) || isConfirmed('unsentPhotos'));
atSignOut(forgetWindows);

export async function forgetPreferences(): Promise<void> {
  await Promise.allSettled([storage.remove(...USER_KEYS), secureStorage.remove(REGIONAL_LOGIN_KEY)]);
}

/** To be called first: an iPhone keeps the tokens of an app that is removed, and somebody else may install it again. */
export async function forgetRemovedApp(): Promise<void> {
  if (await isInstalledAnew().catch(() => false)) await Promise.all([removeStoredTokens(), forgetPreferences()]);
}

/** Leaves nothing of the user on the device. Every step is tried; afterwards it fails with the first failure. */
export async function forgetUser(): Promise<void> {
  const services = [supportChat.logOut, marketing.clearIdentity, analytics.reset];
  const steps = [forgetPreferences, switchToDeviceLocale, forgetUnsentPhotos, ...services, ...getCleanUps()];
  const results = Promise.allSettled(steps.map(async (step) => step()));
  forgetting = results;
  const failure = (await results).find((result) => result.status === 'rejected');
  if (failure) throw failure.reason;
}

/**
 * Comes before a new session, so that nothing done for the last user reaches into it. One whom the provider signed out
 * has left everything in its place, for the case that he comes back.
 */
export async function makeRoomFor(idToken: string | undefined): Promise<void> {
  const last = await getIdTokenFromStorage();
  if (last && getSubject(last) !== getSubject(idToken)) forgetUser().catch(noop);
  await Promise.race([forgetting, wait(LONGEST_WAIT_MS)]);
}
