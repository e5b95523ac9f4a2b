import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import type { HarvestBatch } from '@/farm/storage/data';
import { getPercentageInStorage, isCounted } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { AppText } from '@/ui/AppText';
import { ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { CircularProgress } from './CircularProgress';

type InventoryItemProps = ListCardProps & { batch: HarvestBatch };

/** What one harvest brought from one field, and how much of it is still there */
export function InventoryItem({ batch, style, ...rest }: InventoryItemProps) {
  const { t, format } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { totalVolume, totalPieces, variety, field } = batch;
  const day = dayFromApiFormat(batch.date);
  const pattern = useDayPattern(day, 'LLL d', 'LLL d, yyyy');
  return (
    <ListCard testID="inventoryItem" {...rest} style={[styles.card, style]}>
      <View style={styles.texts}>
        <AppText numberOfLines={1} style={styles.title}>
          {`${format(day, pattern)} · ${field?.name ?? ''}`}
        </AppText>
        <AppText style={styles.detail}>
          {`${isCounted(batch) ? `${totalPieces} ${t('units.pieces')}` : formatWeight(totalVolume)} ${variety}`}
        </AppText>
      </View>
      <CircularProgress value={getPercentageInStorage(batch)} />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 16, lineHeight: 22 },
  detail: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
