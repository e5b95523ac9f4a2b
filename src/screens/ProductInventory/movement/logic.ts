import type { StockUnit } from '@/core/schema/enums';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import type { StockRecord } from '@/farm/stock/data';
import type { EnteredMovement } from '@/farm/stock/movement';
import type { TextKey } from '@/i18n';
import { inputToNumber, inputToNumberWithPrecisionTwo as read } from '@/lib/numbers';

type Surroundings = {
  /** Null for a product that was never purchased */
  stock: StockRecord | null;
  units: readonly string[];
  farmCurrency: string | null | undefined;
  countryCurrency: string | null;
};

/**
 * What was entered, with the unit and the currency that the form shows: those of the stock, which nobody can change, else
 * those that were picked, else the likeliest ones.
 */
export function completeMovement(
  entered: EnteredMovement,
  { stock, units, farmCurrency, countryCurrency }: Surroundings,
): EnteredMovement {
  const { product, packageUnit, currency } = entered;
  const recommended = product?.recommendedUnit;
  const likeliest = (recommended && units.includes(recommended) ? recommended : units[0]) as StockUnit;
  return {
    ...entered,
    packageUnit: stock?.productUnit ?? packageUnit ?? likeliest,
    currency: (!farmCurrency && currency) || stock?.currency || farmCurrency || countryCurrency || 'EUR',
  };
}

type ForecastRow = { id: string; title: TextKey; amount: number; isWarning: boolean };

const TEXTS = 'inventoryMovement.productInventoryForecast';

/** What there is of the product, what the movement makes of it, and what is left once the planned jobs are done */
export function getForecast(entered: EnteredMovement, stock: StockRecord | null): ForecastRow[] {
  const before = read(stock?.productWeight);
  const planned = read(stock?.plannedJobsProductWeight);
  const bought = read(inputToNumber(entered.packageSize) * inputToNumber(entered.packagesNumber));
  const disposed = Math.max(0, read(entered.amount));
  const counted = entered.amount && read(entered.amount) >= 0 ? read(entered.amount) : before;

  const row = (id: string, title: TextKey, amount: number, isWarning = false) => ({ id, title, amount, isWarning });
  const endWith = (after: number) => [
    row('plannedUsage', `${TEXTS}.plannedUsage`, planned),
    row('totalStockAfterPlannedUsage', `${TEXTS}.totalStockAfter`, read(after - planned), read(after - planned) < 0),
  ];
  switch (entered.movementType) {
    case InventoryMovementTypeEnum.Purchase:
      return [
        row('stockBeforePurchase', `${TEXTS}.purchase.stockBefore`, before, before < 0),
        row('currentPurchase', `${TEXTS}.purchase.currentPurchase`, bought),
        ...endWith(before + bought),
      ];
    case InventoryMovementTypeEnum.Dispose:
      return [
        row('stockBeforeDispose', `${TEXTS}.dispose.stockBefore`, before, before < 0),
        row('currentDispose', `${TEXTS}.dispose.currentDispose`, disposed, disposed > before),
        ...endWith(before - disposed),
      ];
    case InventoryMovementTypeEnum.Recount:
      return [row('currentRecount', `${TEXTS}.recount.currentStock`, counted), ...endWith(counted)];
    default:
      return [];
  }
}
