import type { Field } from '../fields/types';
import type { Outline } from './outline';

/** The steps that create a field hand this on from the first to the last. */
export type CreateFieldStepParams = {
  /** Gets the new field and decides where to go. Without it, the app goes back to its tabs. */
  onDone?: (field: Field) => void;
};

/** What the drawing screen knows of a new field */
export type NewFieldParams = Outline & CreateFieldStepParams;
