import type { ComponentProps, ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CenterView } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_24, COLOR_MAIN, COLOR_WHITE } from '@/ui/theme';
import { useIsCramped } from '@/ui/windowSize';

type ListItemProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & { title: string; icon: ReactNode };

export function ListItem({ title, icon, ...rest }: ListItemProps) {
  const isCramped = useIsCramped();
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={({ pressed }) => [styles.item, isCramped && styles.crampedItem, pressed && styles.pressed]}
    >
      <CenterView style={styles.icon}>{icon}</CenterView>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
    </Pressable>
  );
}

/** A section's title, set into a line across the menu. */
export const ListLabel = ({ label, style, ...rest }: ComponentProps<typeof View> & { label: string }) => (
  <View {...rest} style={[styles.label, style]}>
    <View style={styles.line} />
    <AppText weight="bold" accessibilityRole="header" style={styles.labelText}>
      {label}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    minHeight: 44,
    marginVertical: 8,
    paddingHorizontal: 56, // the icon's room, on both sides so that the title stays in the middle
    paddingVertical: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_24,
    backgroundColor: COLOR_BLACK_12,
  },
  crampedItem: { paddingRight: 8 },
  pressed: { opacity: 0.5 },
  icon: { position: 'absolute', left: 16, top: 4, bottom: 4, width: 32 },
  title: { fontSize: 16, textAlign: 'center', color: COLOR_WHITE },
  label: {
    alignSelf: 'stretch',
    alignItems: 'center',
    minHeight: 20,
    marginTop: 8,
    marginBottom: 4,
  },
  line: { position: 'absolute', top: 10, left: 0, right: 0, height: 1, backgroundColor: COLOR_BLACK_12 },
  labelText: { paddingHorizontal: 8, fontSize: 14, color: COLOR_WHITE, backgroundColor: COLOR_MAIN },
});
