import { ScrollView, StyleSheet, View } from 'react-native';
import { type StockRecord, useStockProductInventoryByProductId } from '@/farm/stock/data';
import { toRoundedText } from '@/farm/stock/movementTexts';
import { SHORT_TRANSLATES } from '@/farm/stock/units';
import { useIntl } from '@/i18n';
import { writeMoney } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { CoinsIcon, type Icon, ListWithDotsIcon } from '@/ui/icons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';

/** What there is of one product */
export function ProductInventoryInStockScreen({ route }: ScreenProps<'ProductInventoryInStock'>) {
  const { t } = useIntl();
  const { stock, error, refetch } = useStockProductInventoryByProductId(route.params.movementId);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={stock?.product.name ?? ''} />
      {stock === undefined ? (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      ) : stock === null ? (
        <NoData style={styles.gone}>{t('inventoryMovement.notPurchasedProduct')}</NoData>
      ) : (
        <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
          <SummaryOverview {...stock} />
        </ScrollView>
      )}
    </SafeScreenContainer>
  );
}

type SummaryOverviewProps = Pick<StockRecord, 'productWeight' | 'productCost' | 'productUnit' | 'currency'>;

function SummaryOverview({ productWeight, productCost, productUnit, currency }: SummaryOverviewProps) {
  const { t } = useIntl();
  const unit = t(productUnit ? SHORT_TRANSLATES[productUnit] : 'labels.notApplicable');
  return (
    <>
      <Card Icon={CoinsIcon} name={t('productInventory.stock')} figure={`${toRoundedText(productWeight)} ${unit}`} />
      <Card
        Icon={ListWithDotsIcon}
        name={t('productInventory.value')}
        figure={`${writeMoney(productCost ?? 0)} ${currency ?? t('labels.notApplicable')}`}
      />
    </>
  );
}

const Card = ({ Icon, name, figure }: { Icon: Icon; name: string; figure: string }) => (
  <View style={styles.card}>
    <View style={styles.head}>
      <Icon width={16} height={16} />
      <AppText style={styles.name}>{name.toLocaleUpperCase()}</AppText>
    </View>
    <AppText style={styles.figure}>{figure}</AppText>
  </View>
);

const styles = StyleSheet.create({
  gone: { marginTop: 24 },
  content: { gap: 12, padding: 16 },
  card: { gap: 8, padding: 16, borderWidth: 1, borderRadius: 8, borderColor: COLOR_BLACK_12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { fontSize: 12, color: COLOR_BLACK_60 },
  figure: { fontSize: 24, lineHeight: 32 },
});
