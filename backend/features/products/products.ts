import { matchesQuery } from '../../../src/lib/matchesQuery';
import type { Context } from '../../context';
import { badInput, notFound } from '../../errors';
import { checkAmount, TEN_YEARS } from '../../limits';
import type {
  LocationProductFilterInput,
  PageInput,
  ProductIngredientInput,
  ProductInput,
  ProductTreatmentInput,
  Resolvers,
  UpdateProductInput,
} from '../../schema/types';
import { page } from '../../store/page';
import { many, one } from '../../store/references';
import type { Store, Stored } from '../../store/store';
import { causesOf, checkCauses } from '../causes';
import { categoryOf } from '../fields/categories';
import { FILES } from '../files';
import { followLabel } from '../jobs/closing';
import { callerOf } from '../people/accounts';
import { hasStock } from '../stock/records';
import { FERTILIZER_MATERIALS } from './fertilizerMaterials';
import { COMPANIES, LIBRARIES } from './libraries';
import {
  DELETED_PRODUCTS,
  DELETED_TREATMENTS,
  PRODUCTS,
  TREATMENTS,
  type IngredientRecord,
  type ProductOwner,
  type ProductRecord,
  type TreatmentRecord,
} from './records';

type Product = Stored<ProductRecord>;

const isOwn = ({ governmentProductSpec, libraryId }: ProductRecord) => !governmentProductSpec && !libraryId;

/** What the filter leaves out does not count. */
function isMeantBy(store: Store, filter: LocationProductFilterInput): (product: Product) => boolean {
  const fits = <Value>(wanted: Value | null | undefined, getValue: () => Value | null | undefined) =>
    wanted == null || wanted === getValue();
  return (product) =>
    matchesQuery(product.name, filter.searchValue ?? '') &&
    fits(filter.productType, () => product.type) &&
    fits(filter.isOwn, () => isOwn(product)) &&
    fits(filter.fromGovernment, () => Boolean(product.governmentProductSpec)) &&
    fits(filter.libraryId, () => product.libraryId) &&
    fits(filter.companyId, () => store.get(LIBRARIES, product.libraryId)?.companyId) &&
    fits(filter.hasInventory, () => hasStock(store, product.id));
}

const listProducts = (
  context: Context,
  owner: ProductOwner,
  filter: LocationProductFilterInput,
  pageInput?: PageInput | null,
) =>
  page(
    context.store.find(PRODUCTS, owner).filter(isMeantBy(context.store, filter)),
    pageInput,
    ['name', 'createdAt'],
    callerOf(context).locale,
  );

/** Each number stands on a tab of the library, and must be that of the tab's list. */
function countProducts({ store }: Context, owner: ProductOwner) {
  const products = store.find(PRODUCTS, owner);
  const count = (filter: LocationProductFilterInput) => products.filter(isMeantBy(store, filter)).length;
  const libraries = store.find(LIBRARIES).map((library) => ({
    library,
    productsCount: count({ libraryId: library.id }),
  }));
  return {
    totalProducts: count({}),
    governmentProducts: count({ fromGovernment: true }),
    ownProducts: count({ isOwn: true }),
    partnersProductsStats: store.find(COMPANIES).flatMap((company) => {
      const librariesStats = libraries.filter(
        ({ library, productsCount }) => productsCount && library.companyId === company.id,
      );
      return librariesStats.length
        ? { company, librariesStats, libraryProducts: count({ companyId: company.id }) }
        : [];
    }),
  };
}

function findProduct({ store }: Context, owner: ProductOwner, id: string, among = PRODUCTS): Product | null {
  const product = store.get(among, id);
  return product && product.farmId === owner.farmId && product.accountId === owner.accountId ? product : null;
}

function productOf(context: Context, owner: ProductOwner, id: string): Product {
  const product = findProduct(context, owner, id);
  if (!product) throw notFound(PRODUCTS.name);
  return product;
}

function treatmentOf(context: Context, owner: ProductOwner, productId: string, id: string): Stored<TreatmentRecord> {
  const treatment = context.store.get(TREATMENTS, id);
  if (treatment?.productId !== productOf(context, owner, productId).id) throw notFound(TREATMENTS.name);
  return treatment;
}

/** What an input says about the product itself. Whatever it leaves out is unknown from now on. */
function readDetails({ store }: Context, { name, type, productSpec, ingredients }: UpdateProductInput, held?: Product) {
  if (!name.trim()) throw badInput('A product needs a name');
  checkAmount(productSpec?.reEntryInterval, TEN_YEARS);
  return {
    name: name.trim(),
    type,
    productSpec: { ...productSpec, governmentRemarks: held?.productSpec?.governmentRemarks },
    ingredients: (ingredients ?? []).map((one) => readIngredient(store, one, held?.ingredients)),
  };
}

function readIngredient(store: Store, input: ProductIngredientInput, held: IngredientRecord[] = []): IngredientRecord {
  const same = held.find(({ name }) => name && name === input.name);
  return {
    ...input,
    id: same?.id ?? store.newId(),
    organicAmount: same?.organicAmount,
    organicUnit: same?.organicUnit,
  };
}

function readTreatment(context: Context, owner: ProductOwner, input: ProductTreatmentInput, held?: TreatmentRecord) {
  for (const value of Object.values(input)) if (typeof value === 'number') checkAmount(value);
  for (const days of [input.withholdingPeriod, input.applicationInterval]) checkAmount(days, TEN_YEARS);
  if (input.categoryId) categoryOf(input.categoryId);
  checkCauses(context, owner.farmId, input.causeIds, held?.causeIds);
  return input;
}

function createProduct(context: Context, owner: ProductOwner, input: ProductInput): Product {
  if (!input.treatments.length) throw badInput('A product needs a treatment');
  const product = context.store.add(PRODUCTS, { ...owner, ...readDetails(context, input) });
  for (const treatment of input.treatments) createTreatment(context, owner, product.id, treatment);
  return product;
}

function updateProduct(context: Context, owner: ProductOwner, id: string, input: UpdateProductInput): Product {
  const { store } = context;
  const held = productOf(context, owner, id);
  const product = store.change(PRODUCTS, id, readDetails(context, input, held));
  if (product.productSpec?.reEntryInterval !== held.productSpec?.reEntryInterval) followLabel(store, id);
  return product;
}

function deleteProduct(context: Context, owner: ProductOwner, id: string): Product {
  const { store } = context;
  const deleted = findProduct(context, owner, id, DELETED_PRODUCTS); // by somebody else, or the answer was lost
  if (deleted) return deleted;
  const product = productOf(context, owner, id);
  if (hasStock(store, id)) throw badInput('There is a stock of this product');
  for (const treatment of store.find(TREATMENTS, { productId: id })) putAside(store, treatment);
  store.remove(PRODUCTS, id);
  store.add(DELETED_PRODUCTS, product, id);
  return product;
}

function putAside(store: Store, treatment: Stored<TreatmentRecord>): void {
  store.remove(TREATMENTS, treatment.id);
  store.add(DELETED_TREATMENTS, treatment, treatment.id);
}

function createTreatment(context: Context, owner: ProductOwner, productId: string, input: ProductTreatmentInput) {
  const { id } = productOf(context, owner, productId);
  return context.store.add(TREATMENTS, { ...readTreatment(context, owner, input), ...owner, productId: id });
}

function updateTreatment(
  context: Context,
  owner: ProductOwner,
  productId: string,
  treatmentId: string,
  input: ProductTreatmentInput,
) {
  const held = treatmentOf(context, owner, productId, treatmentId);
  const { takenFromId, createdAt } = held;
  const treatment = readTreatment(context, owner, input, held);
  const changed = { ...treatment, ...owner, productId, takenFromId, createdAt };
  const updated = context.store.replace(TREATMENTS, held.id, changed);
  if (updated.withholdingPeriod !== held.withholdingPeriod) followLabel(context.store, productId);
  return updated;
}

function deleteTreatment(context: Context, owner: ProductOwner, productId: string, treatmentId: string) {
  const { store } = context;
  const deleted = store.get(DELETED_TREATMENTS, treatmentId);
  if (deleted?.productId === productOf(context, owner, productId).id) return deleted;
  const treatment = treatmentOf(context, owner, productId, treatmentId);
  if (store.find(TREATMENTS, { productId }).length === 1) throw badInput('A product keeps its last treatment');
  putAside(store, treatment);
  return treatment;
}

/** Every operation exists for a farm's products and for an advisor's own ones. */
export const products: Resolvers = {
  Query: {
    locationProducts: (_, { locationId, filterBy, pageInput }, context) =>
      listProducts(context, { farmId: locationId }, filterBy, pageInput),
    accountProducts: (_, { accountId, filterBy, pageInput }, context) =>
      listProducts(context, { accountId }, filterBy, pageInput),
    locationProduct: (_, { locationId, productId }, context) => findProduct(context, { farmId: locationId }, productId),
    accountProduct: (_, { accountId, productId }, context) => findProduct(context, { accountId }, productId),
    getLocationProductStats: (_, { locationId }, context) => countProducts(context, { farmId: locationId }),
    getAccountProductStats: (_, { accountId }, context) => countProducts(context, { accountId }),
    getFertilizerMaterials: () => FERTILIZER_MATERIALS,
  },
  Mutation: {
    createLocationProduct: (_, { locationId, input }, context) => createProduct(context, { farmId: locationId }, input),
    createAccountProduct: (_, { accountId, input }, context) => createProduct(context, { accountId }, input),
    updateLocationProduct: (_, { locationId, productId, input }, context) =>
      updateProduct(context, { farmId: locationId }, productId, input),
    updateAccountProduct: (_, { accountId, productId, input }, context) =>
      updateProduct(context, { accountId }, productId, input),
    deleteLocationProduct: (_, { locationId, productId }, context) =>
      deleteProduct(context, { farmId: locationId }, productId),
    deleteAccountProduct: (_, { accountId, productId }, context) => deleteProduct(context, { accountId }, productId),

    createLocationProductTreatment: (_, { locationId, productId, input }, context) =>
      createTreatment(context, { farmId: locationId }, productId, input),
    createAccountProductTreatment: (_, { accountId, productId, input }, context) =>
      createTreatment(context, { accountId }, productId, input),
    updateLocationProductTreatment: (_, { locationId, productId, treatmentId, input }, context) =>
      updateTreatment(context, { farmId: locationId }, productId, treatmentId, input),
    updateAccountProductTreatment: (_, { accountId, productId, treatmentId, input }, context) =>
      updateTreatment(context, { accountId }, productId, treatmentId, input),
    deleteLocationProductTreatment: (_, { locationId, productId, treatmentId }, context) =>
      deleteTreatment(context, { farmId: locationId }, productId, treatmentId),
    deleteAccountProductTreatment: (_, { accountId, productId, treatmentId }, context) =>
      deleteTreatment(context, { accountId }, productId, treatmentId),
  },
  Product: {
    hasInventory: ({ id }, _, { store }) => hasStock(store, id),
    treatments: ({ id }, _, { store }) => store.find(TREATMENTS, { productId: id }),
    discriminator: ({ accountId }) => (accountId ? 'ACCOUNT' : 'LOCATION'),
    images: many(FILES, 'imageIds'),
    library: one(LIBRARIES, 'libraryId'),
  },
  ProductSpec: {
    fertilizerMaterial: ({ fertilizerMaterialId }) =>
      FERTILIZER_MATERIALS.find(({ id }) => id === fertilizerMaterialId) ?? null,
  },
  ProductTreatment: {
    varietyCategory: ({ categoryId }) => (categoryId ? categoryOf(categoryId) : null),
    treatmentCauses: ({ causeIds }, _, { store }) => causesOf(store, causeIds),
  },
  CatalogueTreatment: {
    varietyCategory: ({ categoryId }) => (categoryId ? categoryOf(categoryId) : null),
    treatmentCauses: ({ causeIds }, _, { store }) => causesOf(store, causeIds),
  },
};
