import { createContext, type ReactNode, type Ref } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { Spacer } from '../../layout';

type FieldWrapperProps = ViewProps & {
  ref?: Ref<View>;
  label?: string;
  labelIcon?: ReactNode;
  /** In brackets after the label, in place of the mark of an optional field. */
  helperText?: string;
  optional?: boolean;
  /** Pushes the extra content of the header line to its end. */
  spacer?: boolean;
  appendToHeader?: () => ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  labelTextStyle?: StyleProp<TextStyle>;
  helperTextStyle?: StyleProp<TextStyle>;
};

/** What the text box in a row asks for: screen readers say it. */
export const FieldLabelContext = createContext<string | undefined>(undefined);

/** One row of a form: what it asks for, and the control under it. */
export function FieldWrapper({
  label,
  labelIcon,
  helperText = '',
  optional = false,
  spacer = true,
  appendToHeader,
  children,
  style,
  headerStyle,
  labelStyle,
  labelTextStyle,
  helperTextStyle,
  ...rest
}: FieldWrapperProps) {
  const { t } = useIntl();
  const note = helperText || (optional ? t('labels.optional') : '');
  return (
    <View {...rest} style={[styles.box, style]}>
      <View style={[styles.header, headerStyle]}>
        <AppText style={[styles.text, labelStyle]}>
          <AppText weight="bold" style={labelTextStyle}>
            {label}{' '}
          </AppText>
          {labelIcon}
          {note !== '' && <AppText style={[styles.note, helperTextStyle]}>({note})</AppText>}
        </AppText>
        {spacer && <Spacer />}
        {appendToHeader?.()}
      </View>
      <FieldLabelContext value={label}>{children}</FieldLabelContext>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginVertical: 12, paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 8 },
  text: { flexShrink: 1, minWidth: 0, fontSize: 14, lineHeight: 24, letterSpacing: 0.4 },
  note: { textTransform: 'lowercase' },
});
