import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import type { HarvestBatch } from '@/farm/storage/data';
import { getPercentageInStorage, isCounted } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_WHITE } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';
import { CircularProgress } from './CircularProgress';

type InventoryItemProps = TouchableComponentProps & { batch: HarvestBatch };

/** What one harvest brought from one field, and how much of it is still there */
export function InventoryItem({ batch, style, ...rest }: InventoryItemProps) {
  const { t, format } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { totalVolume, totalPieces, variety, field } = batch;
  const day = dayFromApiFormat(batch.date);
  const pattern = day.getFullYear() === useCurrentDate().getFullYear() ? 'LLL d' : 'LLL d, yyyy';
  return (
    <TouchableComponent testID="inventoryItem" {...rest} style={[styles.row, style]}>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.title}>
          {`${format(day, pattern)} · ${field?.name ?? ''}`}
        </AppText>
        <AppText style={styles.detail}>
          {`${isCounted(batch) ? `${totalPieces} ${t('units.pieces')}` : formatWeight(totalVolume)} ${variety}`}
        </AppText>
      </View>
      <CircularProgress value={getPercentageInStorage(batch)} />
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, lineHeight: 22 },
  detail: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
