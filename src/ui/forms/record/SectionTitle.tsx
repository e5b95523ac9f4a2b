import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl, type TextKey } from '@/i18n';
import { AppText } from '../../AppText';
import { Divider } from '../../layout';
import { COLOR_BLACK_60, COLOR_BLACK_87 } from '../../theme';

type SectionTitleProps = {
  title: TextKey;
  /** What the section is for, in small print under its title */
  note?: TextKey;
  /** At the end of the line, such as the button that adds to the section */
  action?: ReactNode;
  /** Parts it from the section before with a line */
  line?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The title of a section, in every form */
export function SectionTitle({ title, note, action, line = false, style }: SectionTitleProps) {
  const { t } = useIntl();
  return (
    <>
      {line && <Divider style={styles.divider} />}
      <View style={[styles.row, !!action && !note && styles.high, style]}>
        <View style={styles.texts}>
          <AppText weight="bold" accessibilityRole="header" style={styles.title}>
            {t(title)}
          </AppText>
          {note && <AppText style={styles.note}>{t(note)}</AppText>}
        </View>
        {action}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  divider: { marginBottom: 24 }, // as much as every input has below it
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, marginBottom: 16 },
  high: { minHeight: 56, marginBottom: 0 }, // nothing may follow yet: the button adds it
  texts: { flex: 1, minWidth: 96 }, // beside a wide button that leaves less, the title has its own line
  title: { fontSize: 16, lineHeight: 20, color: COLOR_BLACK_87 },
  note: { marginTop: 4, fontSize: 14, color: COLOR_BLACK_60 },
});
