import { useApolloClient, useQuery } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import type { RecordKey } from '@/core/graphql/recordKeys';
import { AS_IT_IS_NOW } from '@/core/graphql/useEditedRecord';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { usePagedList } from '@/core/graphql/usePagedList';
import { forOwner, ownerVariables, useOwner } from '@/core/owner';
import { SortDirectionEnum } from '@/core/schema/enums';
import { withoutEmpty } from '@/lib/records';
import {
  ACCOUNT_PRODUCT,
  ACCOUNT_PRODUCTS,
  CREATE_ACCOUNT_PRODUCT,
  CREATE_ACCOUNT_PRODUCT_TREATMENT,
  CREATE_LOCATION_PRODUCT,
  CREATE_LOCATION_PRODUCT_TREATMENT,
  DELETE_ACCOUNT_PRODUCT,
  DELETE_ACCOUNT_PRODUCT_TREATMENT,
  DELETE_LOCATION_PRODUCT,
  DELETE_LOCATION_PRODUCT_TREATMENT,
  GET_ACCOUNT_PRODUCT_STATS_QUERY,
  GET_FERTILIZER_MATERIALS,
  GET_LOCATION_PRODUCT_STATS_QUERY,
  LOCATION_PRODUCT,
  LOCATION_PRODUCTS,
  UPDATE_ACCOUNT_PRODUCT,
  UPDATE_ACCOUNT_PRODUCT_TREATMENT,
  UPDATE_LOCATION_PRODUCT,
  UPDATE_LOCATION_PRODUCT_TREATMENT,
} from './documents';
import { useProductChange } from './useProductChange';

export type Product = Api.ProductFragment;
export type Treatment = Api.TreatmentProductFragment;

// Everywhere below, an advisor's products are those of his own account.

// ---------------------------------------------------------------- reading

const DEFAULT_PRODUCT_LIMIT = 20;
export const PRODUCT_SORT_BY_NAME = [{ field: 'name', direction: SortDirectionEnum.Asc }];

type ProductListOptions = {
  filterBy?: Api.LocationProductFilterInput;
  /** How many make a page */
  limit?: number;
  skip?: boolean;
};

const getProducts = forOwner(LOCATION_PRODUCTS, ACCOUNT_PRODUCTS);
const getProduct = forOwner(LOCATION_PRODUCT, ACCOUNT_PRODUCT);
const getStats = forOwner(GET_LOCATION_PRODUCT_STATS_QUERY, GET_ACCOUNT_PRODUCT_STATS_QUERY);

function useProductQuery({ filterBy = {}, limit = DEFAULT_PRODUCT_LIMIT, skip }: ProductListOptions) {
  const owner = useOwner();
  return useQuery(getProducts(owner), {
    variables: {
      ...ownerVariables(owner),
      filterBy: withoutEmpty(filterBy),
      pageInput: { limit, offset: 0, sortBy: PRODUCT_SORT_BY_NAME },
    },
    fetchPolicy: 'cache-and-network',
    skip,
  });
}

/** The products by name, page by page */
export const useProducts = (options: ProductListOptions = {}) =>
  usePagedList(
    useProductQuery(options),
    (data) => data.products,
    'errors.getProducts.message',
    'errors.getProductsMore.message',
  );

/** Offered to look up what a label says: every treatment by its id. Empty until the products are there. */
export function useTreatmentMap(): ReadonlyMap<string, Treatment> {
  const { data } = useProductQuery({ limit: 0 });
  const treatments = data?.products.content.flatMap((product) => product.treatments ?? []) ?? [];
  return new Map(treatments.map((treatment) => [treatment.id, treatment]));
}

/** Asks the server for a product as it is now. Gives null when it is gone. */
export function useReadProduct() {
  const owner = useOwner();
  const client = useApolloClient();
  return async (productId: string): Promise<Product | null> => {
    const variables = { ...ownerVariables(owner), productId };
    const { data } = await client.query({ query: getProduct(owner), variables, ...AS_IT_IS_NOW });
    return data?.product ?? null;
  };
}

/** A product that was just made, as it is by now. Nothing once it is gone. */
export function useMadeProduct(made: Product | undefined): Product | undefined {
  const owner = useOwner();
  const variables = { ...ownerVariables(owner), productId: made?.id ?? '' };
  const { data } = useQuery(getProduct(owner), { variables, skip: !made });
  return made && data ? (data.product ?? undefined) : made;
}

/** How many products there are, by where they come from */
export function useGetProductsStats(): Api.ProductStatsFragment | undefined {
  const owner = useOwner();
  const { data, refetch } = useQuery(getStats(owner), { variables: ownerVariables(owner) });
  useKeepFresh(refetch);
  return data?.stats;
}

/** What a fertilizer can consist of */
export const useGetFertilizerMaterials = (skip = false) => useQuery(GET_FERTILIZER_MATERIALS, { skip });

// ---------------------------------------------------------------- changing

const getCreate = forOwner(CREATE_LOCATION_PRODUCT, CREATE_ACCOUNT_PRODUCT);
const getUpdate = forOwner(UPDATE_LOCATION_PRODUCT, UPDATE_ACCOUNT_PRODUCT);
const getDelete = forOwner(DELETE_LOCATION_PRODUCT, DELETE_ACCOUNT_PRODUCT);
const getCreateTreatment = forOwner(CREATE_LOCATION_PRODUCT_TREATMENT, CREATE_ACCOUNT_PRODUCT_TREATMENT);
const getUpdateTreatment = forOwner(UPDATE_LOCATION_PRODUCT_TREATMENT, UPDATE_ACCOUNT_PRODUCT_TREATMENT);
const getDeleteTreatment = forOwner(DELETE_LOCATION_PRODUCT_TREATMENT, DELETE_ACCOUNT_PRODUCT_TREATMENT);

export function useCreateProductHandler() {
  const create = useProductChange(getCreate);
  return async (input: Api.ProductInput, key: RecordKey): Promise<Product> => (await create({ input }, key)).product;
}

export function useUpdateProduct() {
  const update = useProductChange(getUpdate);
  return async (productId: string, input: Api.UpdateProductInput): Promise<Product> =>
    (await update({ productId, input })).product;
}

/** Settles once the product is about to leave the lists. */
export function useDeleteProduct() {
  const remove = useProductChange(getDelete, 1000);
  return async (productId: string): Promise<void> => void (await remove({ productId }));
}

export function useCreateProductTreatment() {
  const create = useProductChange(getCreateTreatment);
  return async (productId: string, input: Api.ProductTreatmentInput, key: RecordKey): Promise<Treatment> =>
    (await create({ productId, input }, key)).treatment;
}

export function useUpdateProductTreatment() {
  const update = useProductChange(getUpdateTreatment);
  return async (productId: string, treatmentId: string, input: Api.ProductTreatmentInput): Promise<Treatment> =>
    (await update({ productId, treatmentId, input })).treatment;
}

export function useDeleteTreatmentMutation() {
  const remove = useProductChange(getDeleteTreatment);
  return async (productId: string, treatmentId: string): Promise<void> =>
    void (await remove({ productId, treatmentId }));
}
