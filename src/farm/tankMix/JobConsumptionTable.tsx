import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { isTruthy } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_DANGER, COLOR_SECONDARY_70, COLOR_SECONDARY_95 } from '@/ui/theme';
import { useIsTablet } from '@/ui/useDeviceWidth';
import { useIsCramped } from '@/ui/windowSize';
import { useConsumptionValueFormatter } from '../jobs/consumption';
import { countTanks, type JobConsumption, sumUp } from './sums';

type Row = { name: string; tank: string; total: string; lastTank: string };

type JobConsumptionTableProps = {
  /** Missing until it has been computed */
  jobConsumption: JobConsumption | undefined;
  hideTank?: boolean;
  hideLastTank?: boolean;
  hideTotalRow?: boolean;
  /** A page of its own for whoever fills the tank: a line under every row, and on a tablet large figures */
  withSeparators?: boolean;
  /** A card of its own: what goes into the tank is read from it while mixing. */
  isCard?: boolean;
  /** What somebody has read here already. Where an amount is another one by now, the old one stands crossed out below. */
  readBefore?: JobConsumption;
  /** How the mix was fitted to the trees and to the way of driving, in per cent */
  adjusted?: { adjustedProductsPercentage?: number | null; adjustedWaterPercentage?: number | null } | null;
  style?: StyleProp<ViewStyle>;
};

/** How much water and how much of each product a job takes: in one tank, in all, and in the last tank */
export function JobConsumptionTable({
  jobConsumption,
  hideTotalRow = false,
  withSeparators = false,
  isCard = false,
  readBefore,
  adjusted,
  style,
  ...columns
}: JobConsumptionTableProps) {
  const { header, body, footer } = useRows(jobConsumption);
  const before = useRows(readBefore);
  const findBefore = (id: string) => (readBefore ? (before.body.find((row) => row.id === id) ?? NO_ROW) : undefined);
  const gone = readBefore && jobConsumption ? before.body.filter(({ id }) => !body.some((row) => row.id === id)) : [];
  const frame = withSeparators && styles.separated;
  const isLarge = useIsTablet() && withSeparators;
  const look = { ...columns, isLarge, isBold: isCard, style: [frame, isCard && styles.cardRow] };
  return (
    <View style={[isCard && styles.card, style]}>
      <ConsumptionRow
        {...header}
        {...columns}
        isLarge={isLarge}
        isBold
        isNameBold
        style={[frame, isCard && styles.cardHeader]}
      />
      {body.map(({ id, ...row }) => (
        <ConsumptionRow key={id} {...row} before={findBefore(id)} {...look} />
      ))}
      {gone.map(({ id, ...row }) => (
        <ConsumptionRow key={id} {...NO_ROW} name={row.name} before={row} {...look} />
      ))}
      {!hideTotalRow && (
        <ConsumptionRow {...footer} before={readBefore ? before.footer : undefined} {...look} isNameBold={!isCard} />
      )}
      <Adjustment {...adjusted} />
    </View>
  );
}

const NO_ROW: Row = { name: '', tank: '', total: '', lastTank: '' };

/** Nothing for a mix that was not fitted */
function Adjustment({
  adjustedProductsPercentage,
  adjustedWaterPercentage,
}: JobConsumptionTableProps['adjusted'] & {}) {
  const { t } = useIntl();
  const products = adjustedProductsPercentage ?? 100;
  const parts = [
    (adjustedWaterPercentage ?? 100) < 100 && t('jobs.configureEquipment.adjustTankMix.driverPlans.2ndRow'),
    products !== 100 && t('jobs.tankMix.treeVolume', { percentage: products }),
  ].filter(isTruthy);
  return parts.length > 0 && <AppText style={styles.adjustment}>{parts.join(' · ')}</AppText>;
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
      ...products.map(({ product, varietyCategory, ...entry }, index) => ({
        // A product can be in the job twice, for two crops. Its place changes when another one goes.
        id: `${product.id} ${products.slice(0, index).filter((one) => one.product.id === product.id).length}`,
        name: [product.name, varietyCategory?.localizedName].filter(Boolean).join(' / '),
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
  isLarge?: boolean;
  before?: Row;
  style?: StyleProp<ViewStyle>;
};

function ConsumptionRow({
  name,
  tank,
  total,
  lastTank,
  isBold = false,
  isNameBold = false,
  isLarge = false,
  before,
  ...rest
}: ConsumptionRowProps) {
  const { hideTank = false, hideLastTank = false, style } = rest;
  const amounts = [
    !hideTank && ([tank, before?.tank] as const),
    [total, before?.total] as const,
    !hideLastTank && ([lastTank, before?.lastTank] as const),
  ].filter(isTruthy);
  const isCramped = useIsCramped();
  return (
    <View style={[styles.row, isCramped && styles.wrapping, style]}>
      <AppText
        weight={isNameBold ? 'bold' : 'regular'}
        style={[styles.name, isCramped && styles.wholeLine, isLarge && styles.large]}
      >
        {name}
      </AppText>
      {amounts.map(([amount, old = amount], index) => (
        <AppText
          key={index}
          weight={isBold || old !== amount ? 'bold' : 'regular'}
          {...(isCramped && { adjustsFontSizeToFit: true, numberOfLines: old === amount ? 1 : 2 })}
          style={[
            styles.amount,
            isCramped && styles.inItsColumn,
            isLarge && styles.large,
            old !== amount && styles.changed,
          ]}
        >
          {amount}
          {old !== amount && <AppText style={styles.old}>{`${amount && '\n'}${old}`}</AppText>}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 6 },
  wrapping: { flexWrap: 'wrap' },
  wholeLine: { flex: 0, flexBasis: '100%' },
  separated: { paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  card: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: COLOR_SECONDARY_95 },
  cardHeader: { paddingVertical: 10 },
  cardRow: { paddingVertical: 10, borderTopWidth: 1, borderTopColor: COLOR_SECONDARY_70 },
  name: { flex: 5, minWidth: 0, fontSize: 14 },
  amount: { flex: 3, fontSize: 14, textAlign: 'right' },
  inItsColumn: { minWidth: 0 }, // on a line of its own what goes into the last tank would stand under the total
  large: { fontSize: 20, lineHeight: 28 },
  changed: { color: COLOR_DANGER },
  old: { color: COLOR_BLACK_60, textDecorationLine: 'line-through' },
  adjustment: { paddingVertical: 8, fontSize: 12, color: COLOR_BLACK_60 },
});
