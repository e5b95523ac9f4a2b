import type * as Api from '@/core/graphql/api';
import { JobTypeEnum } from '@/core/schema/enums';
import { formatMovementDate, toEnteredText, toRoundedText } from '@/farm/stock/movementTexts';
import { stockUnitShortTranslates } from '@/farm/stock/units';
import type { TextKey, Translate } from '@/i18n';
import { writeMoney } from '@/lib/numbers';

export type DetailRow = { id: string; title: string; value: string };

const NOTHING = '—';

const makeRow = (t: Translate, id: string, title: TextKey, value: string): DetailRow => ({
  id,
  title: t(title),
  value,
});

export function getPurchaseRows(t: Translate, purchase: Api.ProductInventoryPurchaseFragment): DetailRow[] {
  const { date, productName, packageSize, packageUnit, packagePrice, packagesNumber, currency, comment } = purchase;
  const unit = packageUnit ? t(stockUnitShortTranslates[packageUnit]) : '';
  return [
    makeRow(t, 'date', 'inventoryMovement.inputs.date.label', formatMovementDate(date, 'LLL d, yyyy')),
    makeRow(t, 'name', 'productInventory.details.productName', productName ?? ''),
    makeRow(t, 'packageSize', 'inventoryMovement.inputs.packageSize.label', `${toEnteredText(packageSize)} ${unit}`),
    makeRow(
      t,
      'packagePrice',
      'inventoryMovement.inputs.packagePrice.label',
      `${writeMoney(packagePrice ?? 0, 6)} ${currency}`,
    ),
    makeRow(t, 'numberOfUnits', 'inventoryMovement.inputs.numberOfUnits.label', toEnteredText(packagesNumber)),
    makeRow(t, 'comment', 'labels.comment', comment || NOTHING),
  ];
}

type Change = Api.ProductInventoryDisposeFragment & Partial<Api.ProductInventoryConsumptionFragment>;

/** Of everything else that changes a stock */
export function getChangeRows(t: Translate, change: Change): DetailRow[] {
  const { date, productName, type, productWeightChange, productUnit, productCostChange, currency, comment } = change;
  const { jobType } = change;
  const unit = productUnit ? t(stockUnitShortTranslates[productUnit]) : '';
  const hasJobType = jobType && jobType !== JobTypeEnum.Custom && jobType !== JobTypeEnum.SowPlant;
  return [
    makeRow(t, 'date', 'inventoryMovement.inputs.date.label', formatMovementDate(date, 'LLL d yyyy')),
    makeRow(t, 'name', 'productInventory.details.productName', productName ?? ''),
    makeRow(t, 'movementType', 'labels.type', t(`productInventory.renderMovementType.${type}`)),
    makeRow(
      t,
      'amountChange',
      'productInventory.details.amountChange',
      `${toRoundedText(productWeightChange)} ${unit}`,
    ),
    makeRow(
      t,
      'valueChange',
      'productInventory.details.valueChange',
      `${writeMoney(productCostChange ?? 0)} ${currency ?? ''}`,
    ),
    ...(hasJobType ? [makeRow(t, 'jobType', 'jobs.jobType', t(`productInventory.renderJobType.${jobType}`))] : []),
    makeRow(t, 'comment', 'labels.comment', comment || NOTHING),
  ];
}
