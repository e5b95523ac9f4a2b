import { StyleSheet, View } from 'react-native';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import type { Customer } from '@/farm/customers/data';
import { writePlace } from '@/farm/customers/logic';
import { writeCustomerName } from '@/farm/customers/writeCustomerName';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { useIsCramped } from '@/ui/windowSize';
import { CustomerMenu } from './CustomerMenu';

export function CustomerListItem({ customer }: { customer: Customer }) {
  const { t } = useIntl();
  const place = writePlace(customer, t);
  return (
    <View style={styles.row}>
      {!useIsCramped() && <CustomerPic customer={customer} size={40} />}
      <View style={styles.texts}>
        <AppText weight="bold" adjustsFontSizeToFit style={styles.name}>
          {writeCustomerName(customer)}
        </AppText>
        {!!place && (
          <AppText adjustsFontSizeToFit style={styles.place}>
            {place}
          </AppText>
        )}
      </View>
      <CustomerMenu customer={customer} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 64,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 24 },
  place: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
