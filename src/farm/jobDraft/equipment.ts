import type * as Api from '@/core/graphql/api';
import { inputToNumber } from '@/lib/numbers';

type Measure<Unit> = { value?: string | null; unit?: Unit | null };

/** A machine of the farm, or the copy that a saved job keeps of one: then `equipmentId` is the farm's. */
export type JobEquipment = {
  id: string;
  equipmentId?: string | null;
  name?: string | null;
  equipmentType?: Api.EquipmentTypeEnum | null;
  rate?: Measure<Api.EquipmentRateUnitEnum> | null;
  tankSize?: Measure<Api.EquipmentTankSizeUnitEnum> | null;
};

/** What was typed goes to the server as a decimal number with a point. */
const makeMeasureInput = <Unit>({ value, unit }: Measure<Unit>) => ({ value: String(inputToNumber(value)), unit });

export function makeEquipmentInput(equipment: JobEquipment | null | undefined): Api.JobEquipmentInput | undefined {
  if (!equipment) return undefined;
  const { id, equipmentId, rate, tankSize } = equipment;
  return {
    equipmentId: equipmentId || id,
    ...(rate && { rate: makeMeasureInput(rate) }),
    ...(tankSize && { tankSize: makeMeasureInput(tankSize) }),
  };
}
