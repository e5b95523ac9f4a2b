import type { FieldDetailsTab } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';

export type FieldDetailsParams = {
  field: Field;
  /** Opened each time that somebody comes here with it; without one the last tab stays. */
  preselectedTab?: FieldDetailsTab;
};
