import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { Radio } from '@/ui/controls/selection';
import { DrivingPlan2ndRowIcon, DrivingPlanAllRowsIcon } from '@/ui/icons/irrigation';
import { COLOR_NEUTRAL_80, COLOR_PRIMARY_50, COLOR_PRIMARY_98 } from '@/ui/theme';
import { OpacityPressable } from '@/ui/touch/OpacityPressable';

/** Between which rows the sprayer drives, and how much water that takes, in per cent */
const DRIVING_PLANS = [
  { plan: 'AllRows', water: 100, Drawing: DrivingPlanAllRowsIcon },
  { plan: '2ndRow', water: 50, Drawing: DrivingPlan2ndRowIcon },
] as const;

type AdjustWaterProps = { waterAdjustment: number; setWaterAdjustment: (percentage: number) => void };

export function AdjustWaterComponent({ waterAdjustment, setWaterAdjustment }: AdjustWaterProps) {
  const { t } = useIntl();
  return (
    <View style={styles.block}>
      <AppText weight="bold" style={styles.title}>
        {t('jobs.configureEquipment.adjustTankMix.waterTitle')}
      </AppText>
      <View accessibilityRole="radiogroup" style={styles.plans}>
        {DRIVING_PLANS.map(({ plan, water, Drawing }) => {
          const isSelected = water === waterAdjustment;
          return (
            <OpacityPressable
              key={plan}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => setWaterAdjustment(water)}
              style={[styles.plan, isSelected && styles.selected]}
            >
              <Drawing width="100%" height={97} />
              <View style={styles.name}>
                <Radio checked={isSelected} />
                <AppText style={styles.nameText}>
                  {t(`jobs.configureEquipment.adjustTankMix.driverPlans.${plan}`)}
                </AppText>
              </View>
            </OpacityPressable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  title: { fontSize: 16 },
  plans: { flexDirection: 'row', gap: 16 },
  plan: { flex: 1, gap: 12, padding: 12, borderWidth: 1, borderColor: COLOR_NEUTRAL_80, borderRadius: 8 },
  selected: { borderColor: COLOR_PRIMARY_50, backgroundColor: COLOR_PRIMARY_98 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  nameText: { flexShrink: 1 },
});
