import { isRecord, isSameMachine } from '@/farm/jobDraft/adjustment';
import type { JobEquipment } from '@/farm/jobDraft/equipment';
import { useJobStore } from '@/farm/jobDraft/store';
import { adjustTreatment } from '@/farm/jobDraft/treatments';
import { useDraftCopy } from '../useDraftCopy';
import { isEquipmentReady } from './logic';

/**
 * The machine of the job and what is mixed for it, until the step is confirmed. The products are always those that go
 * with the percentage: what the tank mix shows is what will be stored.
 */
export function useEquipmentChoice() {
  const jobType = useJobStore((draft) => draft.jobType);
  const isDone = useJobStore(isRecord);
  const held = useJobStore((draft) => draft.treatments);
  const heldPercentage = useJobStore((draft) => draft.adjustedProductsPercentage);
  const [equipment, changeEquipment] = useDraftCopy<JobEquipment | null | undefined>((draft) => draft.equipment);
  const [productsPercentage, setProductsPercentage] = useDraftCopy((draft) => draft.adjustedProductsPercentage);
  const [waterPercentage, setWaterPercentage] = useDraftCopy((draft) => draft.adjustedWaterPercentage);

  /** Rates that were typed hold as long as nobody adjusts them. */
  const getTreatments = (percentage: number) =>
    percentage === heldPercentage
      ? held
      : held.map((treatment) => adjustTreatment(treatment, percentage, heldPercentage));
  const adjust = (products: number, water: number) => {
    setProductsPercentage(products);
    setWaterPercentage(water);
  };
  return {
    equipment,
    /** Another machine is driven in another way, as long as the job is not done. */
    setEquipment(chosen: JobEquipment | null | undefined) {
      if (!isDone && equipment && !isSameMachine(chosen, equipment)) adjust(100, 100);
      changeEquipment(chosen);
    },
    productsPercentage,
    waterPercentage,
    getTreatments,
    adjust,
    isReady: isEquipmentReady(jobType, equipment),
    /** Writes it into the draft. */
    keep() {
      const draft = useJobStore.getState();
      draft.setEquipment(equipment);
      if (productsPercentage !== heldPercentage) draft.setAdjustedProductsPercentage(productsPercentage);
      draft.setAdjustedWaterPercentage(waterPercentage);
    },
  };
}

export type EquipmentChoice = ReturnType<typeof useEquipmentChoice>;
