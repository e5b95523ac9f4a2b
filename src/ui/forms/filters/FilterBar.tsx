import type { ReactNode, Ref } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { COLUMN_WIDTH } from '../../layout';

type FilterBarProps = {
  /** To bring a field into view that has opened at its end */
  ref?: Ref<ScrollView>;
  children: ReactNode;
};

/** The chips that narrow down a list. Only phones have them in one row: a mouse can't pull it. */
export function FilterBar({ ref, children }: FilterBarProps) {
  const isPhone = useWindowDimensions().width < COLUMN_WIDTH;
  return (
    <ScrollView
      ref={ref}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.bar, !isPhone && styles.wide]}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 6, paddingHorizontal: 16, paddingVertical: 8 },
  wide: { flexWrap: 'wrap', width: '100%' },
});
