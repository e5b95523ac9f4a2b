import * as StoreReview from 'expo-store-review';

export const storeReview = {
  /** Whether the store's own dialog can be shown here */
  canAsk: async (): Promise<boolean> => Boolean(StoreReview.storeUrl()) && (await StoreReview.isAvailableAsync()),
  ask: (): Promise<void> => StoreReview.requestReview(),
};
