import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { ArrowRight } from '@/ui/icons';
import type { Icon } from '@/ui/icons/icon';
import { COLOR_BLACK_4, COLOR_BLACK_60 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

type DashboardItemProps = {
  title: string;
  Icon: Icon;
  value: string | number;
  onPress: () => void;
  fullWidth?: boolean;
};

/** A figure that leads to what it counts */
export const DashboardItem = ({ title, Icon, value, onPress, fullWidth }: DashboardItemProps) => (
  <Touchable onPress={onPress} style={[styles.tile, fullWidth && styles.fullWidth]}>
    <View style={styles.head}>
      <Icon />
      <AppText weight="bold" numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
        {title}
      </AppText>
      <ArrowRight color={COLOR_BLACK_60} />
    </View>
    <AppText numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
      {value}
    </AppText>
  </Touchable>
);

const styles = StyleSheet.create({
  // On a narrow phone each has a row of its own: its title would be cut.
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    minWidth: 164,
    gap: 8,
    padding: 12,
    borderRadius: 12,
    backgroundColor: COLOR_BLACK_4,
  },
  fullWidth: { flexBasis: '100%' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, fontSize: 12, lineHeight: 16, textTransform: 'uppercase' },
  value: { fontSize: 34, lineHeight: 42 },
});
