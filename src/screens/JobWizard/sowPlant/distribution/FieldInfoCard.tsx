import { StyleSheet, View } from 'react-native';
import { useAreaFormatter } from '@/core/currentFarm';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { useCategoriesMapById } from '@/farm/fields/data';
import type { DraftField } from '@/farm/jobDraft/types';
import type { DraftVariety } from '@/farm/jobDraft/varietyShares';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60 } from '@/ui/theme';
import { getShareColor } from './colors';
import { VarietyName } from './VarietyName';

type FieldInfoCardProps = { field: DraftField; newFieldType: FieldTypeEnum; varieties: readonly DraftVariety[] };

/** The field as it will be: a bar of its varieties, and how much land each of them gets */
export function FieldInfoCard({ field, newFieldType, varieties }: FieldInfoCardProps) {
  const { t } = useIntl();
  const formatArea = useAreaFormatter();
  const { categoriesMap } = useCategoriesMapById();
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <AppText weight="bold" style={styles.name}>
          {field.name}
        </AppText>
        <View>
          <AppText style={styles.fact}>
            {t('jobs.sowPlant.fieldDistribution.fieldSizeLabel')} {formatArea(field.areaSize)}
          </AppText>
          <AppText style={styles.fact}>
            {t('jobs.sowPlant.fieldDistribution.fieldTypeLabel')}·{t(`fields.meta.types.${newFieldType}`)}
          </AppText>
        </View>
      </View>
      <View aria-hidden style={styles.bar}>
        {varieties.map(({ percentage }, index) => (
          <View key={index} style={{ flex: percentage || 0, minWidth: 4, backgroundColor: getShareColor(index) }} />
        ))}
      </View>
      {varieties.map(({ categoryId, name, percentage }, index) => (
        <View key={index} style={styles.line}>
          <View style={[styles.dot, { backgroundColor: getShareColor(index) }]} />
          <VarietyName category={categoriesMap[categoryId]} name={name} numberOfLines={2} style={styles.variety} />
          <AppText style={styles.share}>
            {percentage ?? 0}% {formatArea((field.areaSize * (percentage ?? 0)) / 100)}
          </AppText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderWidth: 1, borderColor: COLOR_BLACK_12, borderRadius: 8 },
  header: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  name: { flex: 1, minWidth: 0, fontSize: 16 },
  fact: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: COLOR_BLACK_60 },
  bar: { flexDirection: 'row', height: 12, borderRadius: 6, overflow: 'hidden' },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  variety: { flex: 1, fontSize: 14 },
  share: { fontSize: 14 },
});
