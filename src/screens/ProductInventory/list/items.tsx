'use no memo'; // amounts have the decimal mark of the language: the compiler would keep that of the former one

import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { StockMovement, StockRecord } from '@/farm/stock/data';
import { formatMovementDate, toEnteredText, toRoundedText } from '@/farm/stock/movementTexts';
import { stockUnitShortTranslates } from '@/farm/stock/units';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { writeMoney } from '@/lib/numbers';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardLine, CardTitle, ListCard } from '@/ui/controls/ListCard';

type ItemProps<Item> = { item: Item; onPress: () => void };

/** What was bought, and what it cost */
export function PurchasedItem({ item, onPress }: ItemProps<StockMovement>) {
  const { productWeightChange, productCostChange, currency } = item;
  const unit = useUnitText(item);
  return (
    <Row title={useMovementTitle(item)} onPress={onPress}>
      <CardLine>
        {`${toEnteredText(productWeightChange)} ${unit} · ${writeMoney(productCostChange ?? 0)} ${currency}`}
      </CardLine>
    </Row>
  );
}

/** What jobs have used, and how a count or waste has changed the stock */
export function UsedItem({ item, onPress }: ItemProps<StockMovement>) {
  const { t } = useIntl();
  const unit = useUnitText(item);
  return (
    <Row title={useMovementTitle(item)} onPress={onPress}>
      <CardLine weight="bold">
        {`${t(`productInventory.renderMovementType.${item.type}`)}: ${toRoundedText(item.productWeightChange)} ${unit}`}
      </CardLine>
    </Row>
  );
}

/** What there is of a product, and what that is worth */
export function InStockItem({ item, onPress }: ItemProps<StockRecord>) {
  const { t } = useIntl();
  const { product, productWeight, productCost, currency } = item;
  return (
    <Row title={product.name ?? ''} onPress={onPress}>
      <CardLine>{`${t('productInventory.stock')}: ${toRoundedText(productWeight)} ${useUnitText(item)}`}</CardLine>
      <CardLine>{`${t('productInventory.totalValue')}: ${writeMoney(productCost ?? 0)} ${currency}`}</CardLine>
    </Row>
  );
}

function useUnitText({ productUnit }: Pick<StockMovement, 'productUnit'>): string {
  const { t } = useIntl();
  return productUnit ? t(stockUnitShortTranslates[productUnit]) : '';
}

function useMovementTitle({ date, productName }: StockMovement): string {
  return `${formatMovementDate(date, useDayPattern(dateFromApiFormat(date)))} · ${productName}`;
}

const Row = ({ title, onPress, children }: { title: string; onPress: () => void; children: ReactNode }) => (
  <ListCard testID="stockItem" onPress={onPress} style={styles.card}>
    <CardTitle>{title}</CardTitle>
    {children}
  </ListCard>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'column', justifyContent: 'center', gap: 2 },
});
