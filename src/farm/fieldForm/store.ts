import { create } from 'zustand';
import { FieldTypeEnum } from '@/core/schema/enums';
import type { VarietyCategory } from '../fields/types';
import { isVarietiesBalanced, type FormVariety, type VarietiesByCategory } from '../fields/varieties';
import { addVariety, changeVariety, chooseCategories, removeVariety, type Crops } from './shares';

type FieldMetaState = Crops & {
  /** Of a new field */
  fieldName: string;
  /** The shares add up to the whole field. */
  isVarietiesBalanced: boolean;
};
type FieldMetaActions = {
  setFieldName: (fieldName: string) => void;
  setFieldType: (fieldType: FieldTypeEnum) => void;
  setCategories: (categories: readonly (VarietyCategory | undefined)[]) => void;
  setVarieties: (varieties: VarietiesByCategory) => void;
  addVariety: (category: VarietyCategory) => void;
  /** The index is the variety's place within its category. */
  onVarietyChange: (index: number, category: VarietyCategory, change: Partial<FormVariety>) => void;
  onVarietyRemove: (index: number, category: VarietyCategory) => void;
  resetFieldMetaStore: () => void;
};

const initialState: FieldMetaState = {
  fieldName: '',
  fieldType: FieldTypeEnum.Rows,
  isVarietiesBalanced: false,
  categories: [],
  varieties: {},
};

/** Name, type and crops of the one field that is being created or edited. Whoever opens a form starts it anew. */
export const useFieldMetaStore = create<FieldMetaState & FieldMetaActions>()((set) => {
  const change = (getChange: (state: FieldMetaState) => Partial<FieldMetaState> & Pick<Crops, 'varieties'>) =>
    set((state) => {
      const changed = getChange(state);
      const { fieldType, varieties } = { ...state, ...changed };
      return { ...changed, isVarietiesBalanced: isVarietiesBalanced(varieties, fieldType) };
    });
  return {
    ...initialState,
    setFieldName: (fieldName) => set({ fieldName }),
    setFieldType: (fieldType) => set({ fieldType }),
    setCategories: (categories) => change((state) => chooseCategories(state, categories)),
    setVarieties: (varieties) => change(() => ({ varieties })),
    addVariety: (category) => change((state) => ({ varieties: addVariety(state, category) })),
    onVarietyChange: (...what) => change((state) => ({ varieties: changeVariety(state, ...what) })),
    onVarietyRemove: (...what) => change((state) => removeVariety(state, ...what)),
    resetFieldMetaStore: () => change(() => initialState),
  };
});
