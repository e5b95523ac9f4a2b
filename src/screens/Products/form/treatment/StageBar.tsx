import { StyleSheet, View } from 'react-native';
import type { PlantMilestoneTypeEnum } from '@/core/schema/enums';
import { getPlantMilestones, RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS as STAGES } from '@/farm/products/developmentStages';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_38, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';

type StageBarProps = { from?: PlantMilestoneTypeEnum; to?: PlantMilestoneTypeEnum };

/** The season as a line of dots, those of the range filled: its first stage named above, its last below */
export function StageBar({ from, to }: StageBarProps) {
  const range = getPlantMilestones(from, to);
  return (
    <View style={styles.bar}>
      <StageName stage={from} />
      <View style={styles.dots}>
        <View style={styles.line} />
        {STAGES.map((stage) => (
          <View key={stage} style={[styles.dot, range.includes(stage) && styles.filled]} />
        ))}
      </View>
      <StageName stage={to} />
    </View>
  );
}

/** Above or below its dot; at the ends of the bar it stays inside. */
function StageName({ stage }: { stage: PlantMilestoneTypeEnum | undefined }) {
  const { t } = useIntl();
  if (!stage) return <AppText style={styles.name}> </AppText>;
  const place = (100 * STAGES.indexOf(stage)) / (STAGES.length - 1);
  return (
    <AppText style={[styles.name, { left: `${place}%`, transform: [{ translateX: `${-place}%` }] }]}>
      {t(`fields.milestone.${stage}`)}
    </AppText>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 4, marginBottom: 16 },
  dots: { flexDirection: 'row', justifyContent: 'space-between' },
  line: { position: 'absolute', top: 7, right: 0, left: 0, height: 1, backgroundColor: COLOR_BLACK_38 },
  dot: {
    width: 15,
    height: 15,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_38,
    backgroundColor: COLOR_WHITE,
  },
  filled: { borderColor: COLOR_MAIN, backgroundColor: COLOR_MAIN },
  name: { alignSelf: 'flex-start', fontSize: 12 },
});
