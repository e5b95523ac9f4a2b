/** The three figures above the inventory. Each shows the list that it counts. */
export const ProductInventoryStatsCardsEnum = {
  Purchased: 'PURCHASED',
  InStock: 'IN_STOCK',
  Used: 'USED',
} as const;
export type ProductInventoryStatsCardsEnum =
  (typeof ProductInventoryStatsCardsEnum)[keyof typeof ProductInventoryStatsCardsEnum];

export type ProductInventoryParams = { defaultTab?: ProductInventoryStatsCardsEnum };
