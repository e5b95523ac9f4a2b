import { matchesQuery } from '../../../src/lib/matchesQuery';
import type { Context } from '../../context';
import { notFound } from '../../errors';
import type { PageInput, ProductTreatmentInput, TreatmentFilterInput } from '../../schema/types';
import { page } from '../../store/page';
import type { Store, Stored } from '../../store/store';
import { causesOf } from '../causes';
import { categoryOf } from '../fields/categories';
import { callerOf } from '../people/accounts';
import {
  PRODUCTS,
  TREATMENTS,
  type IngredientRecord,
  type ProductDetails,
  type ProductOwner,
  type TreatmentRecord,
} from './records';

/** A product of an official catalogue or of a partner's library, with its registered uses. */
export interface OfferedProduct extends ProductDetails {
  id: string;
  ingredients: Omit<IngredientRecord, 'id'>[];
  treatments: AnyTreatment[];
}

/** A treatment, be it on offer or the owner's. */
export type AnyTreatment = ProductTreatmentInput & { id: string };

export type CatalogueTreatment = AnyTreatment & { productId: string; productName: string };

/** What the owner has not taken yet. */
export function pageOfOffers(
  context: Context,
  owner: ProductOwner,
  products: OfferedProduct[],
  filterBy: TreatmentFilterInput | null | undefined,
  pageInput: PageInput | null | undefined,
) {
  const { store } = context;
  const taken = new Set(store.find(TREATMENTS, owner).map(({ takenFromId }) => takenFromId));
  const words = (filterBy?.searchValue ?? '').split(/\s+/).filter(Boolean);
  const isFound = (row: CatalogueTreatment) => words.every((word) => matchesQuery(describe(store, row), word));
  const rows = products
    .filter(({ id }) => !filterBy?.productId || id === filterBy.productId)
    .flatMap(({ id, name, treatments }) => treatments.map((one) => ({ ...one, productId: id, productName: name })))
    .filter((row) => !taken.has(row.id) && isFound(row));
  return page(rows, pageInput, ['productName'], callerOf(context).locale);
}

/** What a row can be found by: its product, the crop in any language, and what it is used against there */
function describe(store: Store, { productName, categoryId, causeIds }: CatalogueTreatment): string {
  const crop = categoryId ? categoryOf(categoryId).names : [];
  const causes = causesOf(store, causeIds).map(({ name }) => name);
  return [productName, ...crop, ...causes].join(' ');
}

/**
 * Copies treatments that are on offer, each into the owner's copy of its product. What he has stays as it is, also when
 * the same request comes again.
 */
export function takeOver(
  { store }: Pick<Context, 'store'>,
  owner: ProductOwner,
  products: OfferedProduct[],
  treatmentIds?: string[],
): Stored<TreatmentRecord>[] {
  const offers = products.flatMap(({ treatments, ...product }) => treatments.map((one) => ({ product, ...one })));
  const wanted = treatmentIds ? treatmentIds.map((id) => offers.find((offer) => offer.id === id)) : offers;
  return wanted.map((offer) => {
    if (!offer) throw notFound('treatment on offer');
    const { id: takenFromId, product, ...treatment } = offer;
    const productId = copyOf(store, owner, product).id;
    return (
      store.first(TREATMENTS, { productId, takenFromId }) ??
      store.add(TREATMENTS, { ...treatment, ...owner, productId, takenFromId })
    );
  });
}

function copyOf(store: Store, owner: ProductOwner, { id, ...product }: Omit<OfferedProduct, 'treatments'>) {
  const held = store.first(PRODUCTS, { ...owner, takenFromId: id });
  if (held) return held;
  const ingredients = product.ingredients.map((one) => ({ ...one, id: store.newId() }));
  return store.add(PRODUCTS, { ...product, ...owner, ingredients, takenFromId: id });
}
