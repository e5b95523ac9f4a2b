import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { AppButton } from '../../controls/buttons';
import { CloseIcon } from '../../icons';
import { COLOR_BLACK, COLOR_WHITE } from '../../theme';
import { hitSlop } from '../../touch/hitSlop';
import { OpacityPressable } from '../../touch/OpacityPressable';
import { WindowLayer } from '../../overlays/WindowLayer';
import { DateWheel, type DateWheelProps } from './DateWheel';
import { isSameDay } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';

type CardProps = {
  onRequestClose: () => void;
  /** Receives the date when "Use" is pressed. The caller closes the modal. */
  onSubmit: (date: Date) => void;
  /** `date` is where the wheel starts at each opening: now, when absent. */
  datePickerProps: Partial<DateWheelProps>;
  title?: string;
};

type BottomDatePickerModalProps = CardProps & Omit<ComponentProps<typeof WindowLayer>, keyof CardProps>;

export const BottomDatePickerModal = ({
  onRequestClose,
  onSubmit,
  datePickerProps,
  title,
  ...modalProps
}: BottomDatePickerModalProps) => (
  <WindowLayer animationType="fade" onRequestClose={onRequestClose} {...modalProps}>
    <View style={styles.backdrop}>
      <Card onRequestClose={onRequestClose} onSubmit={onSubmit} datePickerProps={datePickerProps} title={title} />
    </View>
  </WindowLayer>
);

/** Made anew at each opening: a date that was turned to but not used is forgotten. */
function Card({ onRequestClose, onSubmit, datePickerProps, title }: CardProps) {
  const { t, currentLocale } = useIntl();
  const insets = useSafeAreaInsets();
  const { date: start } = datePickerProps;
  const [startedAt, setStartedAt] = useState(start);
  const [picked, setPicked] = useState(() => start ?? getNow());
  // A start that only names the same day anew, such as "now", must not turn the wheel back.
  if (start && !(startedAt && isSameDay(start, startedAt))) {
    setStartedAt(start);
    setPicked(start);
  }

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {title || t('fields.meta.selectDate')}
        </AppText>
        <OpacityPressable
          accessibilityLabel={t('labels.close')}
          hitSlop={hitSlop(8)}
          onPress={onRequestClose}
          style={styles.close}
        >
          <CloseIcon color={COLOR_BLACK} />
        </OpacityPressable>
      </View>
      <View style={styles.body}>
        <DateWheel locale={currentLocale} {...datePickerProps} date={picked} onDateChange={setPicked} />
      </View>
      <View style={[styles.footer, { paddingBottom: insets.bottom + 16 }]}>
        <AppButton onPress={() => onSubmit(picked)}>{t('labels.use')}</AppButton>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.56)' },
  card: { backgroundColor: COLOR_WHITE },
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  title: { marginHorizontal: 56, fontSize: 14, textAlign: 'center', textTransform: 'uppercase' },
  close: { position: 'absolute', right: 8, width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  body: { alignItems: 'center' },
  footer: { padding: 16 },
});
