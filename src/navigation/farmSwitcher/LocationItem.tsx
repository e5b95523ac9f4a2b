import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useUnseenItems } from '@/notifications';
import { AppText } from '@/ui/AppText';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_ORANGE_12 } from '@/ui/theme';

const LOCATION_ITEM_HEIGHT = 56;
const LOCATION_ITEM_BIG_HEIGHT = 73;

type LocationItemProps = Omit<ComponentProps<typeof Pressable>, 'children' | 'style'> & {
  data: { id: string; name: string };
  /** The owner, when that is somebody else */
  subtitle?: string;
  isActive: boolean;
};

export function LocationItem({ data, subtitle, isActive, ...rest }: LocationItemProps) {
  const hasNews = useUnseenItems(data.id)?.hasUpdates;
  return (
    <Pressable
      accessibilityRole="button"
      aria-current={isActive}
      {...rest}
      style={({ pressed }) => [styles.row, !!subtitle && styles.bigRow, pressed && styles.pressed]}
    >
      <View style={[styles.bar, isActive && styles.activeBar]} />
      <View style={styles.texts}>
        <View style={styles.nameRow}>
          <AppText numberOfLines={1} style={styles.name}>
            {data.name}
          </AppText>
          {hasNews && <NotificationBadge style={styles.dot} />}
        </View>
        {!!subtitle && (
          <AppText numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </AppText>
        )}
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: LOCATION_ITEM_HEIGHT },
  bigRow: { height: LOCATION_ITEM_BIG_HEIGHT },
  pressed: { backgroundColor: COLOR_ORANGE_12 },
  bar: { alignSelf: 'stretch', width: 4, marginRight: 20 },
  activeBar: { backgroundColor: COLOR_MAIN },
  texts: { flex: 1, marginRight: 24 },
  nameRow: { flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1, fontSize: 16 },
  dot: { marginLeft: 6 },
  subtitle: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
});
