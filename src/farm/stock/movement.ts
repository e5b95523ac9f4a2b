import { create } from 'zustand';
import { atSignOut } from '@/core/auth/atSignOut';
import type * as Api from '@/core/graphql/api';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { InventoryMovementTypeEnum, type StockUnit } from '@/core/schema/enums';
import { productUnitToStockUnitOnlyBaseUnits } from '@/core/units/stockUnits';
import { getNow } from '@/lib/farmCalendar';
import { inputToNumber } from '@/lib/numbers';
import type { Product } from '../products/data';

type MovedProduct = Api.ProductLiteFragment & {
  /** In which its first use is counted */
  recommendedUnit: StockUnit | undefined;
};

/** What somebody enters of a purchase, a recount or a disposal: numbers as they are typed */
export type EnteredMovement = {
  movementType?: InventoryMovementTypeEnum;
  product?: MovedProduct;
  /** When it was, as the server is told */
  date: string;
  packageSize?: string;
  packagesNumber?: string;
  packagePrice?: string;
  /** Of a package, or of `amount` */
  packageUnit?: StockUnit;
  currency?: string;
  /** What was counted, or thrown away */
  amount?: string;
};

type MovementStore = EnteredMovement & {
  /** Stays while somebody goes back and forward: after a lost answer the next try is the same movement of that product. */
  recordKey: RecordKey;
  resetStore: () => void;
  chooseType: (movementType: InventoryMovementTypeEnum) => void;
  /** Nothing of another product is left; what was typed of this one stays. */
  chooseProduct: (movementType: InventoryMovementTypeEnum, product: Product) => void;
};

const getEmpty = () => ({ date: getNow().toISOString(), recordKey: newRecordKey() });

/** The movement on its way through the screens that ask for it. Whoever opens the first of them empties it. */
export const useInventoryMovementStore = create<MovementStore>()((set, getState, { getInitialState }) => {
  const begin = (movement: Partial<MovementStore>) => set({ ...getInitialState(), ...getEmpty(), ...movement }, true);
  const isChosen = (movementType: InventoryMovementTypeEnum) => getState().movementType === movementType;
  return {
    ...getEmpty(),
    resetStore: () => begin({}),
    chooseType: (movementType) => {
      if (!isChosen(movementType)) begin({ recordKey: getState().recordKey, movementType });
    },
    chooseProduct: (movementType, { id, name, createdAt, discriminator, treatments }) => {
      const { recordKey, product } = getState();
      if (isChosen(movementType) && product?.id === id) return;
      const recommendedUnit = productUnitToStockUnitOnlyBaseUnits(treatments?.[0]?.unit);
      begin({ recordKey, movementType, product: { id, name, createdAt, discriminator, recommendedUnit } });
    },
  };
});
atSignOut(useInventoryMovementStore.getState().resetStore);

/** Whether more than the product is there: that is chosen again in a moment. */
export const isEntered = ({ packageSize, packagesNumber, packagePrice, amount }: EnteredMovement): boolean =>
  Boolean(packageSize || packagesNumber || packagePrice || amount);

// ---------------------------------------------------------------- what is sent, or null while something is missing

export function createPurchaseInput(entered: EnteredMovement): Api.ProductInventoryPurchaseInput | null {
  const { date, packageUnit, currency } = entered;
  const packageSize = inputToNumber(entered.packageSize);
  const packagePrice = inputToNumber(entered.packagePrice); // what was given away costs nothing
  const packagesNumber = inputToNumber(entered.packagesNumber);
  if (!packageUnit || !currency || !(packageSize > 0 && packagePrice >= 0 && packagesNumber > 0)) return null;
  return {
    date,
    packageSize,
    packagePrice,
    packageUnit,
    packagesNumber,
    currency,
    comment: null,
  };
}

export function createDisposeInput({
  date,
  amount,
  packageUnit,
}: EnteredMovement): Api.ProductInventoryDisposeInput | null {
  const productWeight = inputToNumber(amount);
  if (!packageUnit || !(productWeight > 0)) return null;
  return { date, productWeight, productUnit: packageUnit, comment: null };
}

export function createRecountInput({
  date,
  amount,
  packageUnit,
}: EnteredMovement): Api.ProductInventoryRecountInput | null {
  const storeProductWeight = inputToNumber(amount);
  if (!packageUnit || !amount || !(storeProductWeight >= 0)) return null;
  return { date, storeProductWeight, productUnit: packageUnit, comment: null };
}
