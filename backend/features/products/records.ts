import type {
  CountryCode,
  ProductIngredientInput,
  ProductSpecInput,
  ProductTreatmentInput,
  ProductTypeEnum,
} from '../../schema/types';
import { kind, type Store } from '../../store/store';

/** Whose products: those of a farm, or an advisor's own, which are the same on every farm. */
export type ProductOwner = { farmId: string; accountId?: undefined } | { accountId: string; farmId?: undefined };

export interface IngredientRecord extends ProductIngredientInput {
  id: string;
  organicAmount?: number | null;
  organicUnit?: string | null;
}

export type ProductSpecRecord = ProductSpecInput & { governmentRemarks?: string | null };

/** What a product is, whoever has it. */
export interface ProductDetails {
  name: string;
  type: ProductTypeEnum;
  productSpec?: ProductSpecRecord;
  /** Where it stands in an official catalogue. */
  governmentProductSpec?: { governmentProductId: string; country: CountryCode; governmentReleaseDate: string };
  /** The partner's library that it comes from. */
  libraryId?: string;
}

export type ProductRecord = ProductOwner &
  ProductDetails & {
    ingredients: IngredientRecord[];
    imageIds?: string[];
    /** The product on offer that this is a copy of. */
    takenFromId?: string;
  };

/** One registered use of a product. */
export type TreatmentRecord = ProductOwner &
  ProductTreatmentInput & {
    productId: string;
    /** The treatment on offer that this is a copy of, whatever was changed since. */
    takenFromId?: string;
  };

export const PRODUCTS = kind<ProductRecord>('product');
export const TREATMENTS = kind<TreatmentRecord>('productTreatment');

/** What was deleted, under the ids that it had. Only a job asks for it: somebody was planning with the product. */
export const DELETED_PRODUCTS = kind<ProductRecord>('deletedProduct');
export const DELETED_TREATMENTS = kind<TreatmentRecord>('deletedProductTreatment');

/** What a job names: as it is now, or as it was at last */
export const findAnyProduct = (store: Store, id: string | undefined) =>
  store.get(PRODUCTS, id) ?? store.get(DELETED_PRODUCTS, id);
export const findAnyTreatment = (store: Store, id: string) =>
  store.get(TREATMENTS, id) ?? store.get(DELETED_TREATMENTS, id);
