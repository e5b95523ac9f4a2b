import * as StoreReview from 'expo-store-review';

export const storeReview = {
  /** Whether the store's own dialog can be shown here */
  canAsk: (): Promise<boolean> => StoreReview.isAvailableAsync(),
  ask: (): Promise<void> => StoreReview.requestReview(),
};
