import { useLayoutEffect } from 'react';
import { type EnteredMovement, isEntered, useInventoryMovementStore } from '@/farm/stock/movement';
import { useFound, useKept } from '@/ui/forms/keptForms';
import { useTouchedGuard } from '@/ui/useLeaveGuard';

/** As JSON brings it back */
type KeptMovement = Omit<EnteredMovement, 'date'> & { date: string };

/** The movement that is being entered, also when the app was closed meanwhile */
export function useMovement() {
  const movement = useInventoryMovementStore();
  const found = useFound<KeptMovement>('movement');
  useLayoutEffect(() => {
    if (found) useInventoryMovementStore.setState({ ...found.value, date: new Date(found.value.date) });
  }, [found]);
  useKept('movement', movement, isEntered(movement));
  useTouchedGuard(!!found && isEntered(movement)); // else the steps before this one hold it, and ask
  return movement;
}
