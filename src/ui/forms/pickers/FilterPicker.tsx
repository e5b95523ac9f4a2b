import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { ActionButton } from '../../headers/buttons';
import { ArrowDropDownIcon, ArrowDropUpIcon } from '../../icons';
import { COLOR_BLACK_12, COLOR_BLACK_87, COLOR_MAIN, COLOR_MAIN_70, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { Touchable, type TouchableProps } from '../../touch/Touchable';
import { useModalControls } from '../../overlays/useModalControls';
import { getChosenTitle, getChosenTitles } from './filterChip';
import type { OptionEntry } from '../options/options';
import { OptionsFooterBar } from '../options/OptionsFooter';
import { OptionsHeader } from '../options/OptionsHeader';
import { OptionsModal } from '../options/OptionsModal';
import { OptionsSearchRow } from '../options/OptionsSearchRow';

type FilterPickerProps = Omit<TouchableProps, 'children' | 'style'> & {
  title: string;
  /** Said by the chip while nothing is chosen. */
  placeholder: string;
  data: readonly OptionEntry[];
  value?: string | null;
  /** The option for all entries has an empty id, and reports no id. */
  onChange?: (id?: string) => void;
  /** Several choices are collected in the dialog and reported when saved. */
  multiple?: boolean;
  multipleValue?: string[] | null;
  onMultipleChange?: (ids: string[]) => void;
  hasNextPage?: boolean;
  loadMore?: () => void;
  searchValue?: string;
  onSearchValue?: (text: string) => void;
  searchPlaceHolder?: string;
  style?: StyleProp<ViewStyle>;
};

/** A pill above a list that narrows it. */
export function FilterPicker({
  title,
  placeholder,
  data,
  value,
  onChange,
  multiple = false,
  multipleValue,
  onMultipleChange,
  hasNextPage,
  loadMore,
  searchValue,
  onSearchValue,
  searchPlaceHolder,
  style,
  ...rest
}: FilterPickerProps) {
  const { t } = useIntl();
  const { visible, open, close } = useModalControls();

  // Kept when the dialog is left without saving, until the caller's own list says something else.
  const applied = JSON.stringify(multipleValue ?? []);
  const [draft, setDraft] = useState<{ applied: string; ids: string[] }>();
  const pending = draft && draft.applied === applied ? draft.ids : (multipleValue ?? []);

  // A search may have narrowed the options since: the chip goes on naming what was picked from them.
  const [picked, setPicked] = useState<OptionEntry[]>([]);
  const remember = (ids: string[]) => setPicked([...data, ...picked].filter(({ id }) => ids.includes(id)));

  const known = [...data, ...picked];
  const chosen = multiple && multipleValue ? getChosenTitles(known, multipleValue) : getChosenTitle(known, value);
  const Arrow = visible ? ArrowDropUpIcon : ArrowDropDownIcon;
  const color = chosen ? COLOR_MAIN : COLOR_BLACK_87;

  const save = () => {
    if (!onMultipleChange) return;
    onMultipleChange(pending);
    close();
  };
  return (
    <>
      <Touchable
        testID="filterPicker"
        activeOpacity={0.6}
        hitSlop={hitSlop(8)}
        aria-expanded={visible}
        onPress={open}
        {...rest}
        style={[styles.chip, !!chosen && styles.selected, style]}
      >
        <AppText numberOfLines={1} style={[styles.text, { color }]}>
          {chosen || placeholder}
        </AppText>
        <Arrow color={color} />
      </Touchable>
      <OptionsModal
        visible={visible}
        onRequestClose={close}
        data={data}
        header={
          <>
            <OptionsHeader title={title} />
            {onSearchValue && (
              <OptionsSearchRow
                autoFocus
                value={searchValue}
                onChangeText={onSearchValue}
                placeholder={searchPlaceHolder}
              />
            )}
          </>
        }
        selectedId={value}
        onChange={(id) => {
          remember([id]);
          onChange?.(id || undefined);
          close();
        }}
        multiple={multiple}
        multipleValue={pending}
        onMultipleChange={(ids) => {
          remember(ids);
          setDraft({ applied, ids });
        }}
        hasNextPage={hasNextPage}
        loadMore={loadMore}
        customFooter={
          multiple ? (
            <OptionsFooterBar style={styles.footer}>
              <ActionButton testID="filterPickerSaveButton" onPress={save}>
                {t('labels.save')}
              </ActionButton>
            </OptionsFooterBar>
          ) : undefined
        }
      />
    </>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 34,
    paddingLeft: 12,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 24,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  selected: { borderColor: COLOR_MAIN_70, backgroundColor: '#f7e8e3' },
  text: { maxWidth: 150, fontSize: 14 },
  footer: { paddingHorizontal: 10 },
});
