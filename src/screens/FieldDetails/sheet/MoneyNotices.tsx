import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { WarningTriangleIcon } from '@/ui/icons';

export type LeftOut = { isMissingHourPrice: boolean; isMissingProductPrice: boolean; hasOtherCurrency?: boolean };

/** What the figures of a field leave out, in the order in which it is told */
export const getMoneyNotices = ({ isMissingHourPrice, isMissingProductPrice, hasOtherCurrency }: LeftOut) => [
  ...(isMissingProductPrice ? (['fields.profitability.missingProductCost'] as const) : []),
  ...(isMissingHourPrice ? (['fields.cost.missingHourPrice'] as const) : []),
  ...(hasOtherCurrency ? (['fields.cost.otherCurrency'] as const) : []),
];

/** Says why a field has cost or earned something else than its figures tell. */
export function MoneyNotices(leftOut: LeftOut) {
  const { t } = useIntl();
  return getMoneyNotices(leftOut).map((text) => (
    <View key={text} style={styles.notice}>
      <WarningTriangleIcon width={20} height={20} color="#ba7a00" />
      <AppText style={styles.text}>{t(text)}</AppText>
    </View>
  ));
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    padding: 8,
    borderRadius: 4,
    backgroundColor: '#fff2c9',
  },
  text: { flex: 1, fontSize: 14 },
});
