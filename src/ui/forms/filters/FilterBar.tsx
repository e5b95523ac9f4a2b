import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '../../layout';

type FilterBarProps = {
  /** To bring a field into view that has opened at its end */
  ref?: Ref<ScrollView>;
  /** Of a column's width, which the chips fill: what stands below stays where it is when the last of them come. */
  rows?: number;
  children: ReactNode;
};

/** The chips that narrow down a list. Only phones have them in one row: a mouse can't pull it. */
export function FilterBar({ ref, rows = 1, children }: FilterBarProps) {
  const { width } = useWindowDimensions();
  const isPhone = width < COLUMN_WIDTH;
  const minHeight = 10 + Math.ceil((rows * COLUMN_WIDTH) / width) * ROW_HEIGHT;
  return (
    <ScrollView
      ref={ref}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.bar, !isPhone && [styles.wide, { minHeight }]]}
    >
      {children}
    </ScrollView>
  );
}

/** Of a chip, and the gap to the next row */
const ROW_HEIGHT = 40;

const styles = StyleSheet.create({
  bar: { gap: 6, paddingHorizontal: 16, paddingVertical: 8 },
  wide: { flexWrap: 'wrap', width: '100%' },
});
