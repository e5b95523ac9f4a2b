import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { CloseIcon, EditIcon } from '../../icons';
import { Divider } from '../../layout';
import { COLOR_BLACK_60, COLOR_BLACK_87 } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable } from '../../touch/Touchable';

type SettingsItemProps = ComponentProps<typeof View> & {
  label: string;
  /** The row is one record of a list: its name stands out, and what the body says of it follows. Else the body is a value. */
  isRecord?: boolean;
  /** The row is open: its owner shows a form as the body. */
  editing?: boolean;
  toggleEditing: () => void;
  disabled?: boolean;
  hideIcon?: boolean;
  prepend?: ReactNode;
  /** Follows the label. */
  labelIcon?: ReactNode;
};

/** A record in a settings list that opens in place for editing. */
export function SettingsItem({
  label,
  isRecord = false,
  editing = false,
  toggleEditing,
  disabled = false,
  hideIcon = false,
  prepend,
  labelIcon,
  children,
  style,
  ...rest
}: SettingsItemProps) {
  const { t } = useIntl();
  const hasDetails = isRecord && !editing && !!children;
  return (
    <View {...rest} style={[styles.item, style]}>
      <View style={[styles.header, isRecord && styles.nameLine, hasDetails && styles.aboveDetails]}>
        {prepend}
        <View style={styles.title}>
          <AppText weight="bold" style={[styles.label, isRecord && styles.name]}>
            {label}
          </AppText>
          {labelIcon}
        </View>
        {!hideIcon && (
          <Touchable
            testID="editButton"
            accessibilityLabel={`${t(editing ? 'labels.close' : 'labels.edit')} ${label}`}
            activeOpacity={0.4}
            hitSlop={hitSlop(12, 16)}
            disabled={disabled}
            onPress={toggleEditing}
            style={disabled && styles.disabled}
          >
            {editing ? <CloseIcon color={COLOR_BLACK_87} /> : <EditIcon color={COLOR_BLACK_60} />}
          </Touchable>
        )}
      </View>
      {!!children && <View style={[styles.body, hasDetails && styles.details]}>{children}</View>}
      <Divider />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  nameLine: { alignItems: 'flex-start', paddingVertical: 12 },
  aboveDetails: { minHeight: 0, paddingBottom: 0 },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, minWidth: 0 },
  label: { flexShrink: 1, minWidth: 0, fontSize: 14 },
  name: { fontSize: 16, lineHeight: 24 },
  disabled: { opacity: 0.4 },
  body: { marginBottom: 16 },
  details: { marginBottom: 12 },
});
