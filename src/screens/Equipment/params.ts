import type { EquipmentTypeEnum } from '@/core/schema/enums';
import type { Equipment } from '@/farm/equipment/logic';

/** The screen does not close itself: whoever opened it is told, and decides what comes next. */
export type CreateEquipmentParams = {
  /** A sprayer when absent */
  equipmentType?: EquipmentTypeEnum;
  onCreated?: (machine: Equipment) => void;
  /** Of a machine that is taken over from the Spanish register */
  registrationNumber?: string;
  onSiexCreated?: () => void;
  /** Asks only for what a job needs to know. */
  isLiteEquipment?: boolean;
  title?: string;
  description?: string;
};

export type SelectEquipmentTypeParams = {
  /** A machine of the Spanish register that is to be taken over */
  reaEquipment?: { registrationNumber: string };
  description?: string;
  createEquipmentTitle?: string;
  createEquipmentDescription?: string;
  onDone?: () => void;
};
