import { create } from 'zustand';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { ProductTypeEnum } from '@/core/schema/enums';
import type { IngredientValues, ProductFormValues } from '@/farm/products/form/productValues';

export const EMPTY_PRODUCT: ProductFormValues = { name: '', type: ProductTypeEnum.Adjuvant, ingredients: [] };

type ProductStore = {
  /** The product on its way from the first screen of its form to the last, or to the editor of its ingredients */
  product: ProductFormValues;
  /** Sent with the new product, however often its treatment is filled in */
  recordKey: RecordKey;
  setNewProduct: (product: ProductFormValues) => void;
  setIngredients: (ingredients: IngredientValues[]) => void;
  resetProductStore: () => void;
};

const getEmptyDraft = () => ({ product: EMPTY_PRODUCT, recordKey: newRecordKey() });

export const useProductStore = create<ProductStore>()((set) => ({
  ...getEmptyDraft(),
  setNewProduct: (product) => set({ product }),
  setIngredients: (ingredients) => set(({ product }) => ({ product: { ...product, ingredients } })),
  resetProductStore: () => set(getEmptyDraft()),
}));
