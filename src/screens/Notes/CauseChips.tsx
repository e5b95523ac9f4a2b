import { StyleSheet, View } from 'react-native';
import type { Cause } from '@/farm/causes/data';
import { CloseableChip } from '@/ui/controls/chips';

type CauseChipsProps = {
  causes: readonly Cause[];
  /** Without it they stay as they are. */
  onChange?: (causes: Cause[]) => void;
};

export const CauseChips = ({ causes, onChange }: CauseChipsProps) => (
  <View style={styles.row}>
    {causes.map(({ id, name }) => (
      <CloseableChip
        key={id}
        active={!onChange}
        peachCheap={!!onChange}
        hideCloseButton={!onChange}
        onClose={() => onChange?.(causes.filter((cause) => cause.id !== id))}
      >
        {name}
      </CloseableChip>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
