import { isEntered, useInventoryMovementStore } from '@/farm/stock/movement';
import { useFound, useKeptSteps } from '@/ui/forms/keptForms';
import { useTouchedGuard } from '@/ui/useLeaveGuard';

/** The movement that is being entered, also when the app was closed meanwhile */
export function useMovement() {
  const wasClosed = useFound('steps') !== undefined;
  const movement = useKeptSteps(useInventoryMovementStore, isEntered);
  useTouchedGuard(wasClosed && isEntered(movement)); // else the steps before this one hold it, and ask
  return movement;
}
