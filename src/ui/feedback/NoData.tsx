import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { COLOR_BLACK_60 } from '../theme';
import { OpacityPressable } from '../touch/OpacityPressable';

type NoDataProps = ComponentProps<typeof View> & { title?: string };

/** What a list says when it holds nothing. */
export const NoData = ({ title, children, style, ...rest }: NoDataProps) => (
  <View {...rest} style={[styles.inset, style]}>
    {!!title && (
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
    )}
    <AppText style={styles.message}>{children}</AppText>
  </View>
);

/** The same, with a message that leads somewhere. */
export const NoDataPressable = ({
  title,
  children,
  onPress,
  style,
  ...rest
}: NoDataProps & { onPress: () => void }) => (
  <View {...rest} style={[styles.inset, styles.pressableBlock, style]}>
    {!!title && (
      <AppText weight="bold" style={[styles.title, styles.lowTitle]}>
        {title}
      </AppText>
    )}
    <OpacityPressable onPress={onPress} style={styles.pressable}>
      <AppText style={styles.pressableMessage}>{children}</AppText>
    </OpacityPressable>
  </View>
);

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  title: { fontSize: 20, textAlign: 'center' },
  lowTitle: { lineHeight: 20 },
  message: { marginTop: 8, fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLOR_BLACK_60 },
  pressableBlock: { marginTop: 16, alignSelf: 'center', gap: 16 },
  pressable: { padding: 16 },
  pressableMessage: { fontSize: 16, lineHeight: 16, textAlign: 'center', color: COLOR_BLACK_60 },
});
