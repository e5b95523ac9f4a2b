import { type ComponentProps, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { matchesQuery } from '@/lib/matchesQuery';
import { FilterChip } from '../../controls/chips';
import { ArrowDropDownIcon, ArrowDropUpIcon } from '../../icons';
import { lazyPiece, useWasOpened } from '../../lazyPiece';
import { useModalControls } from '../../overlays/useModalControls';
import { WaitingLayer } from '../../overlays/WaitingLayer';
import { getChosenTitle, getChosenTitles } from './chosenTitles';
import type { OptionEntry } from '../options/options';
import { OptionsButton, OptionsFooterBar } from '../options/OptionsFooter';
import { OptionsHeader } from '../options/OptionsHeader';
import { OptionsSearchRow } from '../options/OptionsSearchRow';

const OptionsModal = lazyPiece(async () => (await import('../options/OptionsModal')).OptionsModal, WaitingLayer);

/** So many can be read through. Who has more fields or customers looks for one by its name. */
const MOST_WITHOUT_SEARCH = 25;

type FilterPickerProps = Omit<ComponentProps<typeof FilterChip>, 'children' | 'active' | 'Arrow'> & {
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
};

/** A filter chip with a list of options to choose from. */
export function FilterPicker({
  title,
  placeholder,
  data: options,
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
  ...rest
}: FilterPickerProps) {
  const { t } = useIntl();
  const [query, setQuery] = useState('');
  // Of a list that comes in pages only some are here to be searched: it is read through.
  const search = onSearchValue ?? (options.length > MOST_WITHOUT_SEARCH && !loadMore ? setQuery : undefined);
  const data = query ? options.filter((option) => matchesQuery(option.value, query.trim())) : options;
  const { visible, open, close } = useModalControls();
  const wasOpened = useWasOpened(visible);

  // Kept when the dialog is left without saving, until the caller's own list says something else.
  const applied = JSON.stringify(multipleValue ?? []);
  const [draft, setDraft] = useState<{ applied: string; ids: string[] }>();
  if (draft && draft.applied !== applied) setDraft(undefined);
  const pending = draft?.ids ?? multipleValue ?? [];

  // A search may have narrowed the options since: the chip goes on naming what was picked from them.
  const [picked, setPicked] = useState<OptionEntry[]>([]);
  const remember = (ids: string[]) => setPicked([...data, ...picked].filter(({ id }) => ids.includes(id)));

  const known = [...options, ...picked];
  const chosen = multiple && multipleValue ? getChosenTitles(known, multipleValue) : getChosenTitle(known, value);

  const save = () => {
    if (!onMultipleChange) return;
    onMultipleChange(pending);
    close();
  };
  return (
    <>
      <FilterChip
        testID="filterPicker"
        active={!!chosen}
        Arrow={visible ? ArrowDropUpIcon : ArrowDropDownIcon}
        aria-expanded={visible}
        onPress={() => {
          setQuery('');
          open();
        }}
        textStyle={styles.text}
        {...rest}
      >
        {chosen || placeholder}
      </FilterChip>
      {wasOpened && (
        <OptionsModal
          visible={visible}
          onRequestClose={close}
          keyboardAware={search !== undefined}
          data={data}
          header={
            <>
              <OptionsHeader title={title} />
              {search && (
                <OptionsSearchRow
                  autoFocus={onSearchValue !== undefined} // a list that he may just read stays clear of the keyboard
                  value={onSearchValue ? searchValue : query}
                  onChangeText={search}
                  placeholder={searchPlaceHolder ?? t('labels.search')}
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
              <OptionsFooterBar>
                <OptionsButton testID="filterPickerSaveButton" onPress={save}>
                  {t('labels.save')}
                </OptionsButton>
              </OptionsFooterBar>
            ) : undefined
          }
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  text: { maxWidth: 150 },
});
