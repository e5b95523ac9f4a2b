import type { FieldPickerParams } from '@/farm/fieldPicker';
import type { DraftField } from '@/farm/jobDraft/types';

export type SelectJobTypeParams = { fieldsPreselected?: readonly DraftField[] } | undefined;

export type SelectJobFieldParams = FieldPickerParams & {
  actionButton?: {
    /** "Next" when absent */
    title?: string;
    /** Takes the place of the wizard's next step. The picker waits for its promise, and tells when it fails. */
    onPress?: (fields: DraftField[]) => unknown;
  };
};
