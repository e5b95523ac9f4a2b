import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type TextKey, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CloseIcon, type Icon } from '@/ui/icons';
import { COLUMN } from '@/ui/layout';
import { WindowLayer } from '@/ui/overlays/WindowLayer';
import { COLOR_BLACK_60, COLOR_BLACK_87, COLOR_WHITE } from '@/ui/theme';
import { Backdrop } from '@/ui/touch/Backdrop';
import { hitSlop } from '@/ui/touch/hitSlop';
import { OpacityPressable } from '@/ui/touch/OpacityPressable';
import { Touchable } from '@/ui/touch/Touchable';

export type AddItem = { title: TextKey; Icon: Icon; onPress: () => void; disabled?: boolean };

type AddItemsModalProps = { isOpen: boolean; onClose: () => void; items: readonly AddItem[] };

/** What can be added to a note. It is gone before the next dialog opens: a phone shows one at a time. */
export function AddItemsModal({ isOpen, onClose, items }: AddItemsModalProps) {
  const { t } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const choose = (onPress: () => void) => {
    onClose();
    requestAnimationFrame(onPress);
  };
  return (
    <WindowLayer visible={isOpen} animationType="fade" aria-label={t('labels.add')} onRequestClose={onClose}>
      <View style={styles.dimmed}>
        <Backdrop onPress={onClose} />
        <View style={[COLUMN, styles.card, { paddingBottom: bottom + 16 }]}>
          <View style={styles.rows}>
            {items.map(({ title, Icon, onPress }) => (
              <OpacityPressable key={title} onPress={() => choose(onPress)} style={styles.row}>
                <Icon color={COLOR_BLACK_87} />
                <AppText style={styles.title}>{t(title)}</AppText>
              </OpacityPressable>
            ))}
          </View>
          <Touchable onPress={onClose} hitSlop={hitSlop(12)} accessibilityLabel={t('labels.close')}>
            <CloseIcon color={COLOR_BLACK_60} />
          </Touchable>
        </View>
      </View>
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  dimmed: { flex: 1, justifyContent: 'flex-end', backgroundColor: COLOR_BLACK_60 },
  card: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    paddingTop: 16,
    paddingHorizontal: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: COLOR_WHITE,
  },
  rows: { flex: 1, marginRight: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48 },
  title: { flexShrink: 1, fontSize: 16 },
});
