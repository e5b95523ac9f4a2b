import { format } from 'date-fns/format';
import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import type { HarvestBatch } from '@/farm/storage/data';
import { getBatchAvailablePieces, getBatchAvailableVolume } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { AppText } from '@/ui/AppText';
import { Checkbox } from '@/ui/controls/selection';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type HarvestBatchListItemProps = {
  harvestBatch: HarvestBatch;
  selected: boolean;
  /** Why it can't be ticked */
  greyBecause?: string;
  onToggle: (batch: HarvestBatch) => void;
};

/** A batch that can be ticked, with what it still holds */
export function HarvestBatchListItem({ harvestBatch, selected, greyBecause, onToggle }: HarvestBatchListItemProps) {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { date, variety, totalVolume, totalPieces, field } = harvestBatch;
  const amounts = [
    totalPieces > 0 && t('countables.pieces', { count: getBatchAvailablePieces(harvestBatch) }),
    (totalVolume > 0 || !totalPieces) && formatWeight(getBatchAvailableVolume(harvestBatch)),
  ];
  const day = format(dayFromApiFormat(date), getDayFormat(DISPLAY_DATE_FORMAT));
  return (
    <Touchable
      accessibilityRole="checkbox"
      aria-checked={selected}
      greyBecause={greyBecause}
      onPress={() => onToggle(harvestBatch)}
      style={[styles.row, greyBecause && styles.disabled]}
    >
      <Checkbox checked={selected} disabled={!!greyBecause} />
      <View style={styles.texts}>
        <AppText weight="bold" style={styles.title}>
          {[day, variety, amounts.filter(Boolean).join(' / ')].join(' · ')}
        </AppText>
        <AppText style={styles.field}>{field?.name}</AppText>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 60,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  disabled: { opacity: 0.4 },
  texts: { flex: 1 },
  title: { fontSize: 16, lineHeight: 22 },
  field: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
