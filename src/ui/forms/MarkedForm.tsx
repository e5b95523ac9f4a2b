import type { ReactNode } from 'react';
import { MarkedInputsContext, useMarkedInputs } from './inputs/markedInputs';

type MarkedFormProps = {
  /** Is given what the inputs mark as missing, in a sentence: the reason for the button to be grey. */
  children: (missing: string | undefined) => ReactNode;
};

/** A form in a row of a list or in a dialog. Screens have `FormScreen`. */
export function MarkedForm({ children }: MarkedFormProps) {
  const { mark, reason } = useMarkedInputs();
  return <MarkedInputsContext value={mark}>{children(reason)}</MarkedInputsContext>;
}
