import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationCurrency } from '@/core/currentFarm';
import { type FieldCost, getFieldCost } from '@/farm/fieldEconomics/cost';
import { useFieldCost } from '@/farm/fieldEconomics/data';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { GroupedBarChart } from '@/ui/charts/groupedBars/GroupedBarChart';
import { OutlinedPrimaryButton } from '@/ui/controls/buttons';
import { FilterPicker } from '@/ui/forms/pickers/FilterPicker';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { Divider } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { MoneyNotices } from '../sheet/MoneyNotices';
import { TabPage, WaitingPage } from '../sheet/TabPage';

/** What the field has cost in this season, beside the one before */
export function CostTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const currency = useLocationCurrency();
  const { data, error, refetch } = useFieldCost(field.id);
  const [isPerArea, setPerArea] = useState(false);
  if (!data) return <WaitingPage title={t('fields.timeline.cost.loadingText')} error={error} onRetry={refetch} />;

  const cost = getFieldCost(data, { isImperialUnitSystem, currency });
  const perArea = t(isImperialUnitSystem ? 'fields.cost.perAcre' : 'fields.cost.perHectare');
  const write = (amount: number) => `${separateNumber(amount)} ${cost.currency ?? ''}`.trim();
  return (
    <TabPage>
      <View style={styles.figures}>
        <Figure amount={write(cost.total)} label={t('fields.cost.totalCost')} />
        <View style={styles.line} />
        <Figure amount={write(cost.totalPerArea)} label={perArea} />
        {cost.hasData && (
          <FilterPicker
            title={t('fields.cost.options')}
            placeholder={t('fields.cost.perField')}
            data={[
              { id: '', value: t('fields.cost.perField') },
              { id: 'perArea', value: perArea },
            ]}
            value={isPerArea ? 'perArea' : undefined}
            onChange={(id) => setPerArea(id !== undefined)}
            style={styles.options}
          />
        )}
      </View>
      <Divider />
      <View style={!cost.hasData && styles.dimmed}>
        <SectionTitle title="fields.cost.alert.totalCost.title" style={styles.title} />
        <CostChart cost={cost} isPerArea={isPerArea} />
      </View>
      <MoneyNotices {...cost} />
      {!cost.hasData && <NoCost />}
    </TabPage>
  );
}

const Figure = ({ amount, label }: { amount: string; label: string }) => (
  <View>
    <AppText weight="bold" style={styles.amount}>
      {amount}
    </AppText>
    <AppText style={styles.label}>{label}</AppText>
  </View>
);

const TICKS = { fontSize: 12, color: COLOR_BLACK_60 };
const BARS = { width: 8, padding: 2, rx: 4, colors: [COLOR_MAIN, '#f0b6a6'] };
const MARGIN = { top: 24, right: 48, bottom: 24, left: 0 };

function CostChart({ cost, isPerArea }: { cost: FieldCost; isPerArea: boolean }) {
  const { t } = useIntl();
  const [width, setWidth] = useState(0);
  const legends = [t('fields.cost.legends.thisSeason'), t('fields.cost.legends.lastSeason')];
  const groups = [
    { x: t('fields.cost.hours'), seasons: isPerArea ? cost.hoursPerArea : cost.hours },
    { x: t('fields.cost.products'), seasons: isPerArea ? cost.productsPerArea : cost.products },
  ];
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.chart}>
      {width > 0 && (
        <GroupedBarChart
          data={groups.flatMap(({ x, seasons }) => seasons.map((y, index) => ({ x, z: legends[index], y })))}
          chartConfig={{ width, height: 170, margin: MARGIN }}
          barConfig={BARS}
          legends={legends}
          xAxis={{ ticks: { ...TICKS, dy: 16 } }}
          yAxis={{ ticks: { ...TICKS, dx: 8, dy: 4, tickAlign: 'start' }, gridLine: {} }}
        />
      )}
    </View>
  );
}

/** Where costs come from, and what may be missing for them */
function NoCost() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <View style={styles.none}>
      <SectionTitle title="fields.cost.alert.totalCost.title" style={styles.title} />
      <AppText style={styles.message}>{t('fields.cost.alert.totalCost.message')}</AppText>
      <OutlinedPrimaryButton onPress={() => navigation.navigate('SelectInventoryMovementType')} style={styles.button}>
        {t('fields.cost.alert.btnProduct')}
      </OutlinedPrimaryButton>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, paddingVertical: 12 },
  line: { width: 1, height: 32, backgroundColor: COLOR_BLACK_12 },
  amount: { fontSize: 16 },
  label: { fontSize: 12, color: COLOR_BLACK_60 },
  options: { marginLeft: 'auto' },
  title: { marginVertical: 12 },
  dimmed: { opacity: 0.6 },
  chart: { height: 170 },
  none: { paddingBottom: 16 },
  message: { fontSize: 14, lineHeight: 20 },
  button: { alignSelf: 'flex-start', marginTop: 12 },
});
