import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { ALL_DIGITS, inputToNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { LightButton } from '@/ui/controls/buttons';
import { Divider } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_WHITE } from '@/ui/theme';
import { getPrintAmount } from '../../jobs/amounts';
import type { Treatments } from '../ProductsSummary';
import type { SeedsPlantsRow } from './useSowPlantSeedsPlants';

export type Consumption = Api.JobFragment['jobConsumption'];
type Row = { key: string; name: ReactNode; amount: ReactNode; unit: string };

type ApplicationRatesTableProps = {
  seedsPlants: readonly SeedsPlantsRow[];
  treatments: Treatments;
  jobConsumption?: Consumption;
  isImperialUnitSystem?: boolean;
  onShowTankMix?: () => void;
  testID?: string;
};

/** What a field is sown or planted with, and what else goes onto it */
export function ApplicationRatesTable({
  seedsPlants,
  treatments,
  jobConsumption,
  isImperialUnitSystem = false,
  onShowTankMix,
  testID,
}: ApplicationRatesTableProps) {
  const { t, toNumber } = useIntl();
  const products = jobConsumption?.useFixedUnits?.products ?? [];
  const seeds = seedsPlants.map(({ name, eppoCode, varietyName, amount, unit }): Row => ({
    key: name,
    name: (
      <>
        {name}
        {eppoCode && <AppText style={styles.code}> {eppoCode}</AppText>}
        {varietyName && ` • ${varietyName}`}
      </>
    ),
    amount,
    unit,
  }));
  const used = products.map(({ product, amount, unit }): Row => {
    if (!unit) return { key: product.id, name: product.name, amount: t('labels.notApplicable'), unit: '' };
    const { value, precision, unit: printUnit } = getPrintAmount(amount ?? 0, unit, isImperialUnitSystem);
    return {
      key: product.id,
      name: product.name,
      amount: toNumber(value, { precision }),
      unit: t(`units.${printUnit}`, { defaultValue: printUnit }),
    };
  });
  const planned = treatments.map(({ id, name, amount, unit, originalTreatment }): Row => ({
    key: id,
    name: `${name} / ${originalTreatment.varietyCategory?.localizedName ?? ''}`,
    amount: toNumber(inputToNumber(amount), ALL_DIGITS),
    unit: unit ? t(`apiConstants.productUnits.${unit}`) : '',
  }));
  const extras = used.length > 0 ? used : planned;
  return (
    <View testID={testID} style={styles.card}>
      <Section title={t('jobs.sowPlant.applicationRates.seedsPlants')} rows={seeds} />
      {extras.length > 0 && (
        <>
          <Divider style={styles.darkLine} />
          <Section title={t('jobs.sowPlant.applicationRates.additionalTreatments')} rows={extras} />
        </>
      )}
      {onShowTankMix && (
        <LightButton testID={testID && `${testID}-tankMixButton`} onPress={onShowTankMix}>
          {t('jobs.sowPlant.applicationRates.showTankMixDetails')}
        </LightButton>
      )}
    </View>
  );
}

function Section({ title, rows }: { title: string; rows: readonly Row[] }) {
  const { t } = useIntl();
  return (
    <>
      <View style={styles.row}>
        <AppText weight="bold" style={[styles.text, styles.name]}>
          {title}
        </AppText>
        <AppText weight="bold" style={[styles.text, styles.figure]}>
          {t('jobs.sowPlant.applicationRates.amount')}
        </AppText>
        <AppText weight="bold" style={[styles.text, styles.figure]}>
          {t('jobs.sowPlant.applicationRates.unit')}
        </AppText>
      </View>
      {rows.map(({ key, name, amount, unit }) => (
        <View key={key}>
          <Divider />
          <View style={styles.row}>
            <AppText style={[styles.text, styles.name]}>{name}</AppText>
            <AppText style={[styles.text, styles.figure]}>{amount}</AppText>
            <AppText style={[styles.text, styles.figure]}>{unit}</AppText>
          </View>
        </View>
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginVertical: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  row: { flexDirection: 'row', paddingVertical: 10 },
  text: { fontSize: 14, lineHeight: 20 },
  code: { fontSize: 12 },
  name: { flex: 1 },
  figure: { minWidth: 70, maxWidth: 96, paddingLeft: 8, textAlign: 'right' },
  darkLine: { backgroundColor: COLOR_BLACK_38 },
});
