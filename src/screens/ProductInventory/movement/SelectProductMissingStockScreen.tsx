import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import { isEntered, useInventoryMovementStore } from '@/farm/stock/movement';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { ProductsList } from './ProductsList';

/** The shortest way to the first purchase of a product */
export function SelectProductMissingStockScreen({ navigation }: ScreenProps<'SelectProductMissingStock'>) {
  const { t } = useIntl();
  const chooseProduct = useInventoryMovementStore((movement) => movement.chooseProduct);
  useTouchedGuard(useInventoryMovementStore(isEntered));
  return (
    <ProductsList
      header={t('inventoryMovement.firstPurchaseTitle')}
      title={t('products.productMissingStock.title')}
      hasInventory={false}
      comeBack={() => navigation.popTo('SelectProductMissingStock')}
      onItemPress={(product) => {
        chooseProduct(InventoryMovementTypeEnum.Purchase, product);
        navigation.navigate('ConfigurePurchaseDetails');
      }}
    />
  );
}
