import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { useInventoryMovementStore } from '@/farm/stock/movement';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { INVENTORY_MOVEMENT_CREATION_LIST } from './movementTypes';
import { ProductsList } from './ProductsList';

/** Anything can be bought; only what is in stock can be counted or thrown away. */
export function SelectProductForInventoryScreen({ navigation }: ScreenProps<'SelectProductForInventory'>) {
  const { t } = useIntl();
  const movementType = useInventoryMovementStore((movement) => movement.movementType);
  const chooseProduct = useInventoryMovementStore((movement) => movement.chooseProduct);
  const movement = INVENTORY_MOVEMENT_CREATION_LIST.find(({ type }) => type === movementType);
  const isPurchase = movementType === InventoryMovementTypeEnum.Purchase;
  return (
    movement && (
      <ProductsList
        header={t(movement.name)}
        hasInventory={isPurchase ? undefined : true}
        comeBack={isPurchase ? () => navigation.popTo('SelectProductForInventory') : undefined}
        onItemPress={(product) => {
          chooseProduct(movement.type, product);
          navigation.navigate(movement.route);
        }}
      />
    )
  );
}
