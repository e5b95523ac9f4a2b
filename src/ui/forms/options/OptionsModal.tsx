import {
  type ComponentProps,
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { FlatList, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AppText } from '../../AppText';
import { OverlayModal } from '../../overlays/OverlayModal';
import { Spinner } from '../../feedback/Spinner';
import { COLOR_BLACK_60 } from '../../theme';
import { useFirstHit } from '../useFirstHit';
import { FOOTER_HEIGHT, itemLayoutGetter, type OptionEntry, toggleId, toggleOption } from './options';
import { OptionsFooter } from './OptionsFooter';
import { OptionsModalItem } from './OptionsModalItem';

export type OptionsModalProps<Ref_ = unknown> = Omit<ComponentProps<typeof OverlayModal>, 'children'> & {
  /** The list, to scroll it to an option. */
  ref?: Ref<FlatList>;
  data?: readonly OptionEntry<Ref_>[] | null;
  /** A choice does not close the dialog: its owner does. */
  onChange?: (id: string) => void;
  selectedId?: string | null;
  /** Stays at the top while the options scroll. */
  header?: ReactElement | null;
  /** The option at the top of the list each time it opens. */
  autoScrollToIndex?: number;
  onVisibilityChange?: (visible: boolean) => void;
  emptyText?: string;
  multiple?: boolean;
  multipleValue?: string[] | null;
  onMultipleChange?: (ids: string[]) => void;
  /** In place of ids, for options that carry their record in `ref`. */
  multipleValueFullItem?: OptionEntry<Ref_>[] | null;
  onChangeFullItem?: (option: OptionEntry<Ref_>) => void;
  onMultipleChangeFullItem?: (options: OptionEntry<Ref_>[]) => void;
  closeButton?: boolean;
  footerCheckBoxHandler?: () => void;
  footerCheckBoxValue?: boolean;
  customFooter?: ReactElement | null;
  overlayModalBodyStyle?: StyleProp<ViewStyle>;
  loadMore?: () => void;
  hasNextPage?: boolean;
};

/** The app's one list of options: a dialog to choose one or several from. */
export function OptionsModal<Ref_>({
  ref,
  data,
  onChange,
  selectedId,
  header,
  autoScrollToIndex,
  keyboardAware = false,
  visible = false,
  onVisibilityChange,
  emptyText,
  multiple = false,
  multipleValue,
  onMultipleChange,
  multipleValueFullItem,
  onChangeFullItem,
  onMultipleChangeFullItem,
  closeButton = false,
  footerCheckBoxHandler,
  footerCheckBoxValue,
  customFooter,
  overlayModalBodyStyle,
  loadMore,
  hasNextPage = false,
  ...rest
}: OptionsModalProps<Ref_>) {
  useEffect(() => onVisibilityChange?.(visible), [visible]);

  const choose = (option: OptionEntry<Ref_>) => {
    if ('ref' in option) {
      if (multiple) onMultipleChangeFullItem?.(toggleOption(multipleValueFullItem, option));
      else onChangeFullItem?.(option);
    } else if (multiple) onMultipleChange?.(toggleId(multipleValue, option.id));
    else onChange?.(option.id);
  };
  const isChecked = (option: OptionEntry<Ref_>) =>
    'ref' in option ? multipleValueFullItem?.some(({ id }) => id === option.id) : multipleValue?.includes(option.id);

  return (
    <OverlayModal
      {...rest}
      visible={visible}
      keyboardAware={keyboardAware}
      hasOwnScroll
      bodyStyle={[styles.body, overlayModalBodyStyle]}
    >
      <OptionsList
        ref={ref}
        autoScrollToIndex={autoScrollToIndex}
        data={data}
        renderItem={({ item }) => (
          <OptionsModalItem
            item={item}
            isSelected={item.id === selectedId}
            isMultiple={multiple}
            isChecked={isChecked(item)}
            onPress={() => choose(item)}
          />
        )}
        ListHeaderComponent={header}
        stickyHeaderIndices={header ? [0] : undefined}
        ListEmptyComponent={<AppText style={styles.empty}>{emptyText}</AppText>}
        ListFooterComponent={hasNextPage ? <Spinner style={styles.nextPage} /> : null}
        onEndReached={loadMore}
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps={keyboardAware ? 'always' : 'never'}
        style={multiple && styles.aboveFooter}
      />
      {customFooter ?? (
        <OptionsFooter
          isMultiple={multiple}
          shouldRenderCloseButton={closeButton}
          footerCheckBoxHandler={footerCheckBoxHandler}
          footerCheckBoxValue={footerCheckBoxValue}
          onClose={() => rest.onRequestClose?.(undefined as never)}
        />
      )}
    </OverlayModal>
  );
}

type OptionsListProps<Item> = ComponentProps<typeof FlatList<Item>> & {
  ref?: Ref<FlatList>;
  autoScrollToIndex?: number;
};

/** Lives as long as the dialog is open. */
function OptionsList<Item extends OptionEntry>({
  ref,
  autoScrollToIndex,
  data,
  style,
  ...rest
}: OptionsListProps<Item>) {
  const list = useRef<FlatList>(null);
  useImperativeHandle(ref, () => list.current!, []);

  useEffect(() => {
    if (autoScrollToIndex === undefined || !data?.[autoScrollToIndex]) return undefined;
    const jump = () => list.current?.scrollToIndex({ index: autoScrollToIndex, animated: false });
    const frame = requestAnimationFrame(jump);
    return () => cancelAnimationFrame(frame);
  }, [autoScrollToIndex]);

  useFirstHit(list, data?.length ?? 0);

  // The dialog keeps its height while a search shortens the list: the search row would move under the finger.
  const [tallest, setTallest] = useState<number>();
  return (
    <FlatList
      {...rest}
      ref={list}
      data={data}
      keyExtractor={({ id }) => id}
      getItemLayout={itemLayoutGetter}
      onContentSizeChange={(_, height) => setTallest(Math.max(tallest ?? 0, height))}
      style={[styles.list, { flexBasis: tallest }, style]}
    />
  );
}

const styles = StyleSheet.create({
  body: { padding: 0 },
  list: { flexGrow: 0, flexShrink: 1 },
  aboveFooter: { marginBottom: FOOTER_HEIGHT },
  empty: { marginVertical: 24, textAlign: 'center', fontSize: 16, color: COLOR_BLACK_60 },
  nextPage: { marginBottom: 24 },
});
