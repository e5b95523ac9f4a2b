import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { TrashIcon } from '../icons';
import { COLOR_BLACK_40, COLOR_WHITE } from '../theme';
import { hitSlop } from '../touch/hitSlop';
import { Touchable, type TouchableProps } from '../touch/Touchable';

export type AttachmentContainerProps = {
  children?: ReactNode;
  removable?: boolean;
  /** Disables the remove button. */
  processing?: boolean;
  onRemove?: () => void;
  onImagePress?: () => void;
  /** Names what a press on the frame shows. */
  accessibilityLabel?: string;
  /** For a card that joins the frame below. */
  onlyTopBorderRadius?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The square frame of something attached: a photo, a place on the map. */
export const AttachmentContainer = ({
  children,
  removable = false,
  processing = false,
  onRemove,
  onImagePress,
  accessibilityLabel,
  onlyTopBorderRadius = false,
  style,
}: AttachmentContainerProps) => (
  <View style={[styles.frame, onlyTopBorderRadius && styles.onlyTopRound, style]}>
    <Pressable
      accessibilityRole={onImagePress && 'button'}
      accessibilityLabel={accessibilityLabel}
      disabled={!onImagePress}
      onPress={onImagePress}
      style={styles.content}
    >
      {children}
    </Pressable>
    {removable && <RemoveButton disabled={processing} onPress={onRemove} hitSlop={hitSlop(8)} style={styles.remove} />}
  </View>
);

function RemoveButton({ style, ...rest }: Omit<TouchableProps, 'children'>) {
  const { t } = useIntl();
  return (
    <Touchable
      accessibilityLabel={t('labels.delete')}
      activeOpacity={0.4}
      {...rest}
      style={[styles.removeButton, rest.disabled && styles.disabled, style]}
    >
      <TrashIcon color={COLOR_WHITE} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1, marginVertical: 8, borderRadius: 4, overflow: 'hidden' },
  onlyTopRound: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  content: { flex: 1 },
  remove: { position: 'absolute', top: 8, right: 8 },
  removeButton: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: COLOR_BLACK_40,
  },
  disabled: { opacity: 0.4 },
});
