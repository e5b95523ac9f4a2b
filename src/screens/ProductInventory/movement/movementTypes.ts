import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';
import { DisposeIcon, PurchaseIcon, RecountIcon } from '@/ui/icons';

/** What people enter. The use by jobs is booked by itself. */
export const INVENTORY_MOVEMENT_CREATION_LIST = [
  {
    type: InventoryMovementTypeEnum.Purchase,
    name: 'inventoryMovement.purchase',
    Icon: PurchaseIcon,
    route: 'ConfigurePurchaseDetails',
  },
  {
    type: InventoryMovementTypeEnum.Dispose,
    name: 'inventoryMovement.dispose',
    Icon: DisposeIcon,
    route: 'ConfigureDisposeDetails',
  },
  {
    type: InventoryMovementTypeEnum.Recount,
    name: 'inventoryMovement.recount',
    Icon: RecountIcon,
    route: 'ConfigureRecountDetails',
  },
] as const satisfies { type: InventoryMovementTypeEnum; name: TextKey; Icon: unknown; route: string }[];
