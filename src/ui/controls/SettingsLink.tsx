import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { CenterView } from '../layout';
import { COLOR_BLACK_60 } from '../theme';
import { Touchable, type TouchableProps } from '../touch/Touchable';

type SettingsLinkProps = Omit<TouchableProps, 'children' | 'style'> & {
  icon: ReactNode;
  text: string;
  description?: string;
};

/** A line of a settings list: the whole of it can be pressed. */
export const SettingsLink = ({ icon, text, description, ...rest }: SettingsLinkProps) => (
  <Touchable {...rest} style={[styles.row, rest.disabled && styles.disabled]}>
    <CenterView style={styles.icon}>{icon}</CenterView>
    <View style={styles.texts}>
      <AppText style={styles.text}>{text}</AppText>
      {description && <AppText style={styles.description}>{description}</AppText>}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 8, paddingHorizontal: 24 },
  disabled: { opacity: 0.4 },
  icon: { width: 24, height: 24, marginRight: 16 },
  texts: { flex: 1 },
  text: { fontSize: 16 },
  description: { marginTop: 2, fontSize: 12, color: COLOR_BLACK_60 },
});
