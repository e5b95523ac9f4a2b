import type { Field } from '@/farm/fields';

/** The picker never closes itself: the submit action decides where to go. */
export type SelectFieldParams = {
  title?: string;
  subtitle?: string;
  actionButton: {
    /** "Next" when absent */
    title?: string;
    onPress: (fields: Field[]) => void;
  };
  fieldsPreselected?: readonly Field[];
  modal?: boolean;
  /** Several fields, unless it says no. A single one is submitted as soon as it is pressed. */
  multiple?: boolean;
  /** Only fields that grow the same go together. */
  commonCategoryAndVarietiesOnly?: boolean;
  allowEmptySubmit?: boolean;
};
