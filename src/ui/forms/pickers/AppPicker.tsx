import { type ComponentProps, type ReactElement, type ReactNode, type Ref, useImperativeHandle } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { OpenModalIcon } from '../../icons';
import { Spinner } from '../../feedback/Spinner';
import { COLOR_BLACK_38, COLOR_BLACK_60, COLOR_BLACK_87, COLOR_MAIN } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import { useModalControls } from '../../overlays/useModalControls';
import { SelectedItem } from '../fields/SelectedItem';
import { InputContainer, type InputContainerProps } from '../inputs/InputContainer';
import { CONTAINER_BORDER_WIDTH } from '../inputs/labelPlacement';
import { getIsValueExist, type OptionEntry, PICKER_HIT_SLOP } from '../options/options';
import { OptionsModal, type OptionsModalProps } from '../options/OptionsModal';

export type PickerHandle = { show: () => void; hide: () => void };

type PassedOn =
  | 'autoScrollToIndex'
  | 'keyboardAware'
  | 'onVisibilityChange'
  | 'emptyText'
  | 'multiple'
  | 'multipleValue'
  | 'onMultipleChange'
  | 'loadMore'
  | 'hasNextPage'
  | 'closeButton'
  | 'customFooter';

export type AppPickerProps = Omit<ComponentProps<typeof Touchable>, 'children' | 'onPress' | 'ref' | 'style'> &
  Pick<OptionsModalProps, PassedOn> &
  Pick<InputContainerProps, 'label' | 'hint' | 'dense' | 'invalid' | 'warning'> & {
    ref?: Ref<PickerHandle>;
    data: readonly OptionEntry[];
    /** The chosen id. With `multiple`, any text while something is chosen: then the label floats. */
    value?: string | null;
    onChange?: (id: string) => void;
    placeholder?: string;
    formatValue?: (value: string) => ReactNode;
    /** For a value that no option has, or none. */
    formatUnknownValue?: (value?: string | null) => ReactNode;
    /** Drawn in place of the chips. */
    formatMultipleValues?: (ids: string[], titles: ReactNode[]) => ReactNode;
    header?: ReactElement | null;
    /** The options open only if it says yes. */
    onPress?: () => unknown;
    modalCheckBoxHandler?: () => void;
    modalCheckBoxValue?: boolean;
    required?: boolean;
    loading?: boolean;
    /** For a short value in a narrow column: text and mark stand closer together. */
    compact?: boolean;
    numberOfLines?: number;
    textStyle?: StyleProp<TextStyle>;
    style?: StyleProp<ViewStyle>;
    /** Takes the place of the gap below the field. */
    containerStyle?: StyleProp<ViewStyle>;
    inputContainerStyle?: StyleProp<ViewStyle>;
    innerContainerStyle?: StyleProp<ViewStyle>;
  };

/** A form field for a choice among options, which it opens in a dialog. */
export function AppPicker({
  ref,
  data,
  value,
  onChange,
  placeholder,
  formatValue,
  formatUnknownValue,
  formatMultipleValues,
  header,
  onPress,
  autoScrollToIndex,
  modalCheckBoxHandler,
  modalCheckBoxValue,
  keyboardAware,
  onVisibilityChange,
  emptyText,
  multiple = false,
  multipleValue,
  onMultipleChange,
  loadMore,
  hasNextPage,
  closeButton,
  customFooter,
  label,
  hint,
  dense,
  invalid,
  warning = false,
  required = false,
  disabled = false,
  loading = false,
  compact = false,
  numberOfLines = 1,
  textStyle,
  style,
  containerStyle = styles.container,
  inputContainerStyle,
  innerContainerStyle,
  ...rest
}: AppPickerProps) {
  const { visible, open, close } = useModalControls();
  useImperativeHandle(ref, () => ({ show: open, hide: close }), [open, close]);

  const titleOf = (id: string) => data.find((option) => option.id === id)?.value;
  const shown =
    value && formatValue
      ? formatValue(value)
      : ((value ? titleOf(value) : undefined) ?? (formatUnknownValue ? formatUnknownValue(value) : value));
  const titles = multiple ? (multipleValue ?? []).map(titleOf).filter((title) => title !== undefined) : [];

  const renderContent = () => {
    if (multiple && formatMultipleValues && multipleValue) return formatMultipleValues(multipleValue, titles);
    if (titles.length > 0)
      return (
        <View style={styles.chips}>
          {titles.map((title, index) => (
            <SelectedItem key={index}>{title}</SelectedItem>
          ))}
        </View>
      );
    return (
      <AppText
        numberOfLines={numberOfLines}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={[
          styles.text,
          textStyle,
          value ? styles.value : styles.placeholder,
          disabled && (value ? styles.disabledValue : styles.disabledPlaceholder),
        ]}
      >
        {shown || placeholder}
      </AppText>
    );
  };

  return (
    <View style={containerStyle}>
      <Touchable
        activeOpacity={0.6}
        hitSlop={PICKER_HIT_SLOP}
        aria-expanded={visible}
        {...rest}
        disabled={disabled}
        onPress={() => {
          if (!onPress || onPress()) open();
        }}
        style={style}
      >
        <InputContainer
          active={visible}
          label={label}
          name={rest.accessibilityLabel ?? placeholder}
          // A label that rested would lie over the placeholder.
          labelFloating={!label || visible || !!shown || !!placeholder}
          hint={hint}
          dense={dense}
          disabled={disabled}
          invalid={invalid}
          warning={warning || (required && !disabled && !getIsValueExist(multiple, multipleValue, value))}
          append={
            <View style={!compact && styles.mark}>
              {loading ? (
                <Spinner size="small" color={COLOR_MAIN} />
              ) : (
                <OpenModalIcon color={disabled ? COLOR_BLACK_38 : COLOR_BLACK_60} />
              )}
            </View>
          }
          style={[styles.frame, compact && styles.compact, inputContainerStyle, innerContainerStyle]}
        >
          {renderContent()}
        </InputContainer>
      </Touchable>
      <OptionsModal
        aria-label={label}
        autoScrollToIndex={autoScrollToIndex}
        data={data}
        selectedId={value}
        onChange={(id) => {
          onChange?.(id);
          close();
        }}
        header={header}
        visible={visible}
        onRequestClose={close}
        keyboardAware={keyboardAware}
        onVisibilityChange={onVisibilityChange}
        emptyText={emptyText}
        multiple={multiple}
        multipleValue={multipleValue}
        onMultipleChange={onMultipleChange}
        footerCheckBoxHandler={modalCheckBoxHandler}
        footerCheckBoxValue={modalCheckBoxValue}
        loadMore={loadMore}
        hasNextPage={hasNextPage}
        closeButton={closeButton}
        customFooter={customFooter}
        overlayModalBodyStyle={closeButton && styles.aboveCloseButton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { marginBottom: 24 },
  frame: { pointerEvents: 'none' },
  compact: { paddingRight: 12 - CONTAINER_BORDER_WIDTH },
  chips: { flex: 1, flexDirection: 'row', flexWrap: 'wrap' },
  text: { flex: 1, marginRight: 8, fontSize: 16 },
  value: { color: COLOR_BLACK_87 },
  disabledValue: { color: COLOR_BLACK_60 },
  placeholder: { color: COLOR_BLACK_60 },
  disabledPlaceholder: { color: COLOR_BLACK_38 },
  mark: { marginLeft: 16 },
  aboveCloseButton: { paddingBottom: 50 },
});
