import { create } from 'zustand';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { ProductTypeEnum } from '@/core/schema/enums';
import type { IngredientValues, ProductFormValues } from '@/farm/products/form/productValues';
import type { TreatmentFormValues } from '@/farm/products/form/treatmentValues';

export const EMPTY_PRODUCT: ProductFormValues = { name: '', type: ProductTypeEnum.Adjuvant, ingredients: [] };

type ProductStore = {
  /** The product on its way from the first screen of its form to the last, or to the editor of its ingredients */
  product: ProductFormValues;
  /** Its first treatment, as far as it was filled in before a step back */
  treatment: TreatmentFormValues | undefined;
  /** Sent with the new product, however often its treatment is filled in */
  recordKey: RecordKey;
  setNewProduct: (product: ProductFormValues) => void;
  setIngredients: (ingredients: IngredientValues[]) => void;
  setTreatment: (treatment: TreatmentFormValues) => void;
  resetProductStore: () => void;
};

const getEmptyDraft = () => ({ product: EMPTY_PRODUCT, treatment: undefined, recordKey: newRecordKey() });

export const useProductStore = create<ProductStore>()((set) => ({
  ...getEmptyDraft(),
  setNewProduct: (product) => set({ product }),
  setIngredients: (ingredients) => set(({ product }) => ({ product: { ...product, ingredients } })),
  setTreatment: (treatment) => set({ treatment }),
  resetProductStore: () => set(getEmptyDraft()),
}));
