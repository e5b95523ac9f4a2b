import { StyleSheet, View } from 'react-native';
import { CustomerName } from '@/farm/customers/CustomerName';
import { CustomerPic } from '@/farm/customers/CustomerPic';
import type { Customer } from '@/farm/customers/data';
import { writePlace } from '@/farm/customers/logic';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { CustomerMenu } from './CustomerMenu';

export function CustomerListItem({ customer }: { customer: Customer }) {
  const { t } = useIntl();
  const place = writePlace(customer, t);
  return (
    <View style={styles.row}>
      <CustomerPic customer={customer} size={40} />
      <View style={styles.content}>
        <View style={styles.texts}>
          <AppText weight="bold" adjustsFontSizeToFit style={styles.name}>
            <CustomerName customer={customer} />
          </AppText>
          {!!place && (
            <AppText adjustsFontSizeToFit style={styles.place}>
              {place}
            </AppText>
          )}
        </View>
        <CustomerMenu customer={customer} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 72, paddingLeft: 16 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 8,
    paddingVertical: 8,
    paddingRight: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: COLOR_BLACK_12,
  },
  texts: { flex: 1 },
  name: { fontSize: 16, lineHeight: 22 },
  place: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
