import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import type { TextKey } from '@/i18n';

/** Deletes a row. It counts as being removed until it has left the list, which takes longer than the server's answer. */
export function useRemoval(steps: () => Promise<unknown>, messageKey: TextKey) {
  const { save, saving } = useSave();
  const [isGone, setGone] = useState(false);
  return {
    isRemoving: saving || isGone,
    remove: () => void save(steps, messageKey, () => setGone(true)),
  };
}
