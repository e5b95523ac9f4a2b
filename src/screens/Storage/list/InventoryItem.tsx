import { StyleSheet, View } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import type { HarvestBatch } from '@/farm/storage/data';
import { getPercentageInStorage, isCounted } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardLine, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { CircularProgress } from './CircularProgress';

type InventoryItemProps = ListCardProps & { batch: HarvestBatch };

/** What one harvest brought from one field, and how much of it is still there */
export function InventoryItem({ batch, style, ...rest }: InventoryItemProps) {
  const { t, format } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { totalVolume, totalPieces, variety, field } = batch;
  const day = dayFromApiFormat(batch.date);
  return (
    <ListCard testID="inventoryItem" {...rest} style={[styles.card, style]}>
      <View style={styles.texts}>
        <CardTitle>
          {[format(day, useDayPattern(day, 'LLL d', 'LLL d, yyyy')), field?.name].filter(Boolean).join(' · ')}
        </CardTitle>
        <CardLine>
          {`${isCounted(batch) ? `${totalPieces} ${t('units.pieces')}` : formatWeight(totalVolume)} ${variety}`}
        </CardLine>
      </View>
      <CircularProgress value={getPercentageInStorage(batch)} />
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  texts: { flex: 1, gap: 2 },
});
