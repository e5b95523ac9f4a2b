import { useJobStore } from '@/farm/jobDraft/store';
import { adjustTreatment } from '@/farm/jobDraft/treatments';
import type { JobDraft } from '@/farm/jobDraft/types';
import { useDraftCopy } from '../useDraftCopy';

/**
 * The products with their rates as they were typed. Who comes back from the tank mix, where he has fitted them to his
 * trees, finds those again: adjusted ones would be adjusted twice. The preview shows what is used, and so does its editor.
 */
export function useTypedTreatments(isEditing: boolean) {
  const percentage = useJobStore((draft) => draft.adjustedProductsPercentage);
  const isAdjusted = !isEditing && percentage !== 100;
  const read = (held: JobDraft['treatments']) =>
    isAdjusted ? held.map((treatment) => adjustTreatment(treatment, 100, percentage)) : held;
  const [treatments, setTreatments] = useDraftCopy((draft) => draft.treatments, read);

  const keepTreatments = () => {
    const draft = useJobStore.getState();
    if (!isAdjusted) return draft.setTreatments(treatments);
    if (JSON.stringify(treatments) === JSON.stringify(read(draft.treatments))) return;
    draft.setAdjustedProductsPercentage(100);
    draft.setTreatments(treatments);
    draft.setAdjustedProductsPercentage(percentage);
  };
  return { treatments, setTreatments, keepTreatments };
}
