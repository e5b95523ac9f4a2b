import { create } from 'zustand';
import { atSignOut } from '@/core/auth/atSignOut';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { ProductTypeEnum } from '@/core/schema/enums';
import type { ProductFormValues } from '@/farm/products/form/productValues';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';
import { isFilled } from '@/ui/forms/record/form';

export const EMPTY_PRODUCT: ProductFormValues = { name: '', type: ProductTypeEnum.Adjuvant, ingredients: [] };

/** What is entered of a new product, or of the ingredients of a stored one */
type ProductDraft = {
  product: ProductFormValues;
  /** What was entered of its first treatment */
  treatment: Partial<TreatmentFormValues>;
  /** Sent with the new product, however often one goes back and forward between its steps */
  recordKey: RecordKey;
};

const getEmptyDraft = (): ProductDraft => ({ product: EMPTY_PRODUCT, treatment: {}, recordKey: newRecordKey() });

export const useProductStore = create(getEmptyDraft);

const { setState } = useProductStore;
export const beginProduct = (product: Partial<ProductFormValues> = {}): void =>
  setState({ ...getEmptyDraft(), product: { ...EMPTY_PRODUCT, ...product } });
export const changeProduct = (changes: Partial<ProductFormValues>): void =>
  setState(({ product }) => ({ product: { ...product, ...changes } }));
export const changeTreatment = (changes: Partial<TreatmentFormValues>): void =>
  setState(({ treatment }) => ({ treatment: { ...treatment, ...changes } }));
atSignOut(() => beginProduct());

/** Whether more than its type is there: that is chosen again in a moment. */
export const isProductEntered = ({ product }: ProductDraft): boolean =>
  Object.entries(product).some(([name, value]) => name !== 'type' && isFilled(value) && value.length !== 0);
