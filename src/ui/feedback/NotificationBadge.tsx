import type { ComponentProps } from 'react';
import { StyleSheet, type View } from 'react-native';
import { AppText } from '../AppText';
import { CenterView } from '../layout';
import { COLOR_RED, COLOR_WHITE } from '../theme';

type NotificationBadgeProps = ComponentProps<typeof View> & {
  /** At most two characters; without it the badge is a plain dot. */
  number?: string | number;
};

/** Marks something unseen. The caller gives it its place. */
export const NotificationBadge = ({ number, style, ...rest }: NotificationBadgeProps) => (
  <CenterView {...rest} style={[styles.dot, !!number && styles.disc, style]}>
    {!!number && (
      <AppText weight="bold" allowFontScaling={false} style={styles.number}>
        {number}
      </AppText>
    )}
  </CenterView>
);

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: COLOR_RED },
  disc: { width: 14, height: 14, borderRadius: 7 },
  number: { fontSize: 9, color: COLOR_WHITE },
});
