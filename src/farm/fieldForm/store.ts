import { create } from 'zustand';
import { atSignOut } from '@/core/auth/atSignOut';
import { FieldTypeEnum } from '@/core/schema/enums';
import type { VarietyCategory } from '../fields/types';
import type { FormVariety } from '../fields/editing/varieties';
import { addVariety, changeVariety, chooseCategories, removeVariety, type Crops } from './shares';

type FieldMetaState = Crops & {
  fieldName: string;
  /** Of the drawing that the form belongs to */
  recordKey?: string;
};
type FieldMetaActions = {
  setFieldName: (fieldName: string) => void;
  setFieldType: (fieldType: FieldTypeEnum) => void;
  setCategories: (categories: readonly VarietyCategory[]) => void;
  addVariety: (category: VarietyCategory) => void;
  /** The index is the variety's place within its category. */
  onVarietyChange: (index: number, category: VarietyCategory, change: Partial<FormVariety>) => void;
  onVarietyRemove: (index: number, category: VarietyCategory) => void;
  resetFieldMetaStore: () => void;
  /** Begins with the name of a drawn field. Whoever has gone back to its outline finds the form as he left it. */
  nameDrawnField: (recordKey?: string) => void;
};

const initialState: FieldMetaState = {
  fieldName: '',
  fieldType: FieldTypeEnum.Rows,
  categories: [],
  varieties: {},
  recordKey: undefined,
};

/** Name, type and crops of the one field that is being created. Whoever opens a form starts it anew. */
export const useFieldMetaStore = create<FieldMetaState & FieldMetaActions>()((set) => ({
  ...initialState,
  setFieldName: (fieldName) => set({ fieldName }),
  setFieldType: (fieldType) => set({ fieldType }),
  setCategories: (categories) => set((crops) => chooseCategories(crops, categories)),
  addVariety: (category) => set((crops) => ({ varieties: addVariety(crops, category) })),
  onVarietyChange: (...what) => set((crops) => ({ varieties: changeVariety(crops, ...what) })),
  onVarietyRemove: (...what) => set((crops) => removeVariety(crops, ...what)),
  resetFieldMetaStore: () => set(initialState),
  nameDrawnField: (recordKey) =>
    set((form) => (recordKey && recordKey === form.recordKey ? form : { ...initialState, recordKey })),
}));
atSignOut(useFieldMetaStore.getState().resetFieldMetaStore);

export const isFieldEntered = ({ fieldName, categories }: FieldMetaState): boolean =>
  fieldName !== '' || categories.length > 0;
