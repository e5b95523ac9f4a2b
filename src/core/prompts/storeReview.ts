import { differenceInDays } from 'date-fns/differenceInDays';
import { isValid } from 'date-fns/isValid';
import { dayFromApiFormat, dayToApiFormat, ISO_DATE_FORMAT } from '@/lib/dates';
import { device } from '@/platform/device';
import { openUrl } from '@/platform/links';
import { APP_STORE_ADDRESS, GOOGLE_PLAY_ADDRESS } from '@/platform/settings';
import { storage } from '@/platform/storage';
import { storeReview } from '@/platform/storeReview';

/** A farm with so much history in the app has something to say about it. */
export const JOBS_RESTRICTION_TO_SHOW_RATING_MODAL = 10;
export const HARVEST_RESTRICTION_TO_SHOW_RATING_MODAL = 5;

export const RATING_MODAL_STORAGE_KEY = 'rating_modal_state';
/** Offered to whoever reads what is kept there: its days are written so. */
export const RATING_MODAL_DATE_FORMAT = ISO_DATE_FORMAT;
export const DATE_RANGE_RESTRICTION_IN_DAYS_TO_SHOW_RATING_MODAL = 365;

type RatingRecord = { isAppRated: boolean; lastTimeRateModalShowed: string };

const isRatingRecord = (value: unknown): value is RatingRecord => {
  const record = value as Partial<RatingRecord> | null;
  return typeof record?.isAppRated === 'boolean' && typeof record.lastTimeRateModalShowed === 'string';
};

/** What this device remembers of the last time. What can't be read counts as nothing. */
async function getRatingStorageData(): Promise<RatingRecord | undefined> {
  try {
    const record: unknown = JSON.parse((await storage.get(RATING_MODAL_STORAGE_KEY)) ?? 'null');
    if (isRatingRecord(record)) return record;
    if (record !== null) console.warn('Invalid rating data structure, resetting data');
  } catch (error) {
    console.warn('Error parsing rating data JSON:', error);
  }
  return undefined;
}

async function setRatingStorageData(isAppRated: boolean): Promise<void> {
  const record: RatingRecord = { isAppRated, lastTimeRateModalShowed: dayToApiFormat(new Date()) };
  await storage.set(RATING_MODAL_STORAGE_KEY, JSON.stringify(record)).catch(console.warn);
}

export async function shouldRatingModalShow(): Promise<boolean> {
  const record = await getRatingStorageData();
  if (!record) return true;
  const shownOn = dayFromApiFormat(record.lastTimeRateModalShowed);
  return (
    !record.isAppRated &&
    isValid(shownOn) &&
    differenceInDays(new Date(), shownOn) >= DATE_RANGE_RESTRICTION_IN_DAYS_TO_SHOW_RATING_MODAL
  );
}

let asking: Promise<void> | null = null;

/** Asks the user once to rate the app: in the store's own dialog, or else on the app's page in the store. */
export function showRatingModal(): Promise<void> {
  // A list that loads reports its total more than once.
  asking ??= askForRating().finally(() => (asking = null));
  return asking;
}

async function askForRating() {
  // In the browser there is no app that came from a store.
  if (device.system === 'web' || !(await shouldRatingModalShow())) return;
  if (await storeReview.canAsk()) await storeReview.ask();
  else await openUrl(STORE_REVIEW_ADDRESS);
  await setRatingStorageData(true);
}

const STORE_REVIEW_ADDRESS =
  device.system === 'ios' ? `${APP_STORE_ADDRESS}?action=write-review` : `${GOOGLE_PLAY_ADDRESS}&showAllReviews=true`;
