import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAreaFormatter } from '@/core/currentFarm';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { formatShortFlowRate } from '@/farm/irrigation/flowRate';
import { IRRIGATION_SYSTEMS, writeSystem } from '@/farm/irrigation/systems';
import { useIntl } from '@/i18n';
import { groupDigits } from '@/lib/numbers';
import { AppText } from '@/ui/AppText';
import { BoundariesIcon, ValveSmallIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_4, COLOR_BLACK_60 } from '@/ui/theme';

/** Square metres of each field that a zone waters */
const getCoveredAreas = ({ fieldCoverage }: Pick<IrrigationZone, 'fieldCoverage'>) =>
  (fieldCoverage ?? []).map(({ field, coverage }) => ({
    id: field.id,
    name: field.name,
    percentage: groupDigits((coverage * 100).toFixed(2)),
    area: field.areaSize * coverage,
  }));

/** What a zone waters, how much runs there, and by which system */
export function IrrigationSummaryInfo({ zone }: { zone: IrrigationZone }) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const areas = getCoveredAreas(zone);
  const total = areas.reduce((sum, { area }) => sum + area, 0);
  const { Icon } = IRRIGATION_SYSTEMS[zone.type];
  return (
    <>
      <Card
        icon={<BoundariesIcon width={16} height={16} />}
        title={`${t('irrigation.irrigationArea')} - ${formatArea(total)}`}
      >
        {areas.map(({ id, name, percentage, area }, index) => (
          <View key={id} style={[styles.field, index < areas.length - 1 && styles.divided]}>
            <AppText style={styles.name}>{name}</AppText>
            <AppText>{`${percentage}% (${formatArea(area)})`}</AppText>
          </View>
        ))}
      </Card>
      <View style={styles.pair}>
        <Card icon={<ValveSmallIcon />} title={t('valve.flowRate')} style={styles.half}>
          <AppText style={styles.value}>{formatShortFlowRate(zone.valve, t)}</AppText>
        </Card>
        <Card
          icon={<Icon width={18} height={18} color={COLOR_BLACK_60} />}
          title={t('irrigation.systemType')}
          style={styles.half}
        >
          <AppText style={styles.value}>{writeSystem(zone.type, t)}</AppText>
        </Card>
      </View>
    </>
  );
}

type CardProps = { icon: ReactNode; title: string; style?: object; children: ReactNode };

const Card = ({ icon, title, style, children }: CardProps) => (
  <View style={[styles.card, style]}>
    <View style={styles.header}>
      <CenterView style={styles.icon}>{icon}</CenterView>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { marginBottom: 8, padding: 12, borderRadius: 12, backgroundColor: COLOR_BLACK_4 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  icon: { width: 20, marginRight: 8 },
  title: { flex: 1, fontSize: 12, lineHeight: 16, textTransform: 'uppercase' },
  field: { flexDirection: 'row', columnGap: 12, paddingVertical: 8 },
  divided: { borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  name: { flex: 1 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  half: { flexGrow: 1, flexBasis: 130 },
  value: { marginTop: 8, fontSize: 24, lineHeight: 32, textTransform: 'uppercase' },
});
