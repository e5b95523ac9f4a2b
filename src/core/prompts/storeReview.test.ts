import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { RATING_MODAL_STORAGE_KEY, shouldRatingModalShow, showRatingModal } from './storeReview';

const { kept, storeReview, openUrl } = vi.hoisted(() => ({
  kept: new Map<string, string>(),
  storeReview: { canAsk: vi.fn(async () => true), ask: vi.fn(async () => {}) },
  openUrl: vi.fn(async () => {}),
}));
vi.mock('@/platform/device', () => ({ device: { system: 'ios', usesMetricSystem: () => true } }));
vi.mock('@/platform/links', () => ({ openUrl }));
vi.mock('@/platform/storeReview', () => ({ storeReview }));
vi.mock('@/platform/storage', () => ({
  storage: {
    get: async (key: string) => kept.get(key) ?? null,
    set: async (...entry: [string, string]) => kept.set(...entry),
  },
}));

beforeEach(() => {
  kept.clear();
  vi.clearAllMocks();
  vi.useFakeTimers({ now: new Date(2024, 4, 15, 9), toFake: ['Date'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
});

test('asks once, also when a list reports its total twice', async () => {
  await Promise.all([showRatingModal(), showRatingModal()]);
  await showRatingModal();
  expect(storeReview.ask).toHaveBeenCalledOnce();
  expect(JSON.parse(kept.get(RATING_MODAL_STORAGE_KEY)!)).toEqual({
    isAppRated: true,
    lastTimeRateModalShowed: '2024-05-15',
  });
});

test('opens the store where it has no dialog, and asks again after a failure', async () => {
  storeReview.canAsk.mockResolvedValue(false);
  openUrl.mockRejectedValueOnce(new Error('No store here'));
  await expect(showRatingModal()).rejects.toThrow('No store here');
  await showRatingModal();
  expect(openUrl).toHaveBeenCalledTimes(2);
  expect(openUrl).toHaveBeenLastCalledWith(expect.stringMatching(/\?action=write-review$/));
});

test.each([
  ['{"isAppRated":true,"lastTimeRateModalShowed":"2020-01-01"}', false],
  ['{"isAppRated":false,"lastTimeRateModalShowed":"2023-05-16"}', true],
  ['{"isAppRated":false,"lastTimeRateModalShowed":"2023-05-17"}', false],
  ['{"isAppRated":false,"lastTimeRateModalShowed":"some day"}', false],
  ['{"isAppRated":"yes","lastTimeRateModalShowed":"2024-05-14"}', true],
  ['{"isAppRa', true],
])('with %s kept, may it ask: %s', async (record, mayAsk) => {
  kept.set(RATING_MODAL_STORAGE_KEY, record);
  expect(await shouldRatingModalShow()).toBe(mayAsk);
});
