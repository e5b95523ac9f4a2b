import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_SECONDARY_70, COLOR_SECONDARY_95 } from '@/ui/theme';
import { useConsumptionValueFormatter } from '../jobs/consumption';
import { countTanks, type JobConsumption, sumUp } from './sums';

type Row = { name: string; tank: string; total: string; lastTank: string };

type JobConsumptionTableProps = {
  /** Missing until it has been computed */
  jobConsumption: JobConsumption | undefined;
  hideTank?: boolean;
  hideLastTank?: boolean;
  hideTotalRow?: boolean;
  /** A line under every row */
  withSeparators?: boolean;
  /** A card of its own: what goes into the tank is read from it while mixing. */
  isCard?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** How much water and how much of each product a job takes: in one tank, in all, and in the last tank */
export function JobConsumptionTable({
  jobConsumption,
  hideTotalRow = false,
  withSeparators = false,
  isCard = false,
  style,
  ...columns
}: JobConsumptionTableProps) {
  const { header, body, footer } = useRows(jobConsumption);
  const frame = withSeparators && styles.separated;
  const look = { ...columns, isBold: isCard, style: [frame, isCard && styles.cardRow] };
  return (
    <View style={[isCard && styles.card, style]}>
      <ConsumptionRow {...header} {...columns} isBold isNameBold style={[frame, isCard && styles.cardHeader]} />
      {body.map(({ id, ...row }) => (
        <ConsumptionRow key={id} {...row} {...look} />
      ))}
      {!hideTotalRow && <ConsumptionRow {...footer} {...look} isNameBold={!isCard} />}
    </View>
  );
}

function useRows(jobConsumption: JobConsumption | undefined) {
  const { t } = useIntl();
  const { formatConsumption } = useConsumptionValueFormatter();
  const { water, products = [] } = jobConsumption?.useFixedUnits ?? {};
  const sums = sumUp(jobConsumption);
  const tanks = countTanks(sums);
  const tank = t('jobs.jobSummary.sprayCalculator.tank');
  const total = t('jobs.jobSummary.sprayCalculator.total');
  return {
    header: {
      name: t('jobs.jobSummary.sprayCalculator.product'),
      tank: tanks ? `${tank} (${tanks})` : tank,
      total,
      lastTank: t('jobs.jobSummary.sprayCalculator.lastTank'),
    },
    body: [
      ...(water
        ? [{ id: 'water', name: t('jobs.jobSummary.sprayCalculator.water'), ...formatConsumption(water, 0) }]
        : []),
      ...products.map(({ product, ...entry }, index) => ({
        id: `${index} ${product.id}`, // a product can be in the job twice, for two crops
        name: product.name ?? '',
        ...formatConsumption(entry),
      })),
    ],
    footer: { name: total, ...formatConsumption(sums, 0) },
  };
}

type ConsumptionRowProps = Row & {
  hideTank?: boolean;
  hideLastTank?: boolean;
  isBold?: boolean;
  isNameBold?: boolean;
  style?: StyleProp<ViewStyle>;
};

function ConsumptionRow({
  name,
  tank,
  total,
  lastTank,
  isBold = false,
  isNameBold = false,
  ...rest
}: ConsumptionRowProps) {
  const { hideTank = false, hideLastTank = false, style } = rest;
  const amounts = [!hideTank && tank, total, !hideLastTank && lastTank].filter((amount) => amount !== false);
  return (
    <View style={[styles.row, style]}>
      <AppText weight={isNameBold ? 'bold' : 'regular'} style={styles.name}>
        {name}
      </AppText>
      {amounts.map((amount, index) => (
        <AppText key={index} weight={isBold ? 'bold' : 'regular'} style={styles.amount}>
          {amount}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  separated: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  card: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: COLOR_SECONDARY_95 },
  cardHeader: { paddingVertical: 10 },
  cardRow: { paddingVertical: 10, borderTopWidth: 1, borderTopColor: COLOR_SECONDARY_70 },
  name: { flex: 5, minWidth: 0, fontSize: 14 },
  amount: { flex: 3, fontSize: 14, textAlign: 'right' },
});
