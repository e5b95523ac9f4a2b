import { EquipmentTypeEnum, type JobTypeEnum } from '@/core/schema/enums';
import type { JobEquipment } from '@/farm/jobDraft/equipment';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { inputToNumber } from '@/lib/numbers';

/** Whether the job can be done with this machine, or without one */
export function isEquipmentReady(jobType: JobTypeEnum, equipment: JobEquipment | null | undefined): boolean {
  const { equipmentType, needsEquipment } = JOB_TYPES[jobType];
  if (!equipment) return !needsEquipment;
  if (equipmentType === EquipmentTypeEnum.Other) return true;
  const isRated = equipmentType !== EquipmentTypeEnum.SprayTank || inputToNumber(equipment.rate?.value) > 0;
  return Boolean(equipment.tankSize?.value) && isRated;
}
