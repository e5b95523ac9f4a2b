import type { FieldPickerParams } from '@/farm/fieldPicker';
import type { Field } from '@/farm/fields';

export type SelectFieldParams = FieldPickerParams & {
  actionButton: {
    /** "Next" when absent */
    title?: string;
    onPress: (fields: Field[]) => void;
  };
  fieldsPreselected?: readonly Field[];
};
