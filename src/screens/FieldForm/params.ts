import type { Field } from '@/farm/fields';

export type EditFieldParams = {
  field: Field;
  /** Gets the saved field and decides where to go. Without it, the app goes back to its first screen. */
  onDone?: (field: Field) => void;
};
