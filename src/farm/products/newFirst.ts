import type { Product } from './data';

/** Whoever has just made a product finds it on top, wherever its name would stand. */
export const withNewFirst = (products: readonly Product[], made: Product | undefined): readonly Product[] =>
  made ? [products.find(({ id }) => id === made.id) ?? made, ...products.filter(({ id }) => id !== made.id)] : products;
