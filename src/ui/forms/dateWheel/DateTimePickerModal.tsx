import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { AppText } from '../../AppText';
import { FooterButtons } from '../../controls/footerButtons';
import { WindowLayer } from '../../overlays/WindowLayer';
import { COLOR_BLACK_12, COLOR_WHITE } from '../../theme';
import { DateWheel, type DateWheelProps } from './DateWheel';

type CardProps = {
  title?: string;
  /** `date` is where the wheels start at each opening: now, when absent. `mode` tells what they pick. */
  datePickerProps: Partial<DateWheelProps>;
  /** As the language has it, when absent */
  is24Hour?: boolean;
  /** Receives what was picked. The caller closes the card. */
  onSubmit: (date: Date) => void;
  onRequestClose: () => void;
};

type DateTimePickerModalProps = CardProps & Omit<ComponentProps<typeof WindowLayer>, keyof CardProps>;

/** Picks a day, a time or both at the bottom of the screen. */
export const DateTimePickerModal = ({
  title,
  datePickerProps,
  is24Hour,
  onSubmit,
  onRequestClose,
  ...modalProps
}: DateTimePickerModalProps) => (
  <WindowLayer animationType="fade" onRequestClose={onRequestClose} {...modalProps}>
    <View style={styles.backdrop}>
      <Card {...{ title, datePickerProps, is24Hour, onSubmit, onRequestClose }} />
    </View>
  </WindowLayer>
);

/** English is the one language whose speakers count hours in two ways. */
function getClockLocale(locale: string, is24Hour: boolean | undefined): string {
  if (is24Hour === undefined || !locale.startsWith('en')) return locale;
  return is24Hour ? 'en-GB' : 'en-US';
}

/** Made anew at each opening: what was turned to and then cancelled is forgotten. */
function Card({ title, datePickerProps, is24Hour, onSubmit, onRequestClose }: CardProps) {
  const { t, currentLocale } = useIntl();
  const { bottom } = useSafeAreaInsets();
  const [picked, setPicked] = useState(() => datePickerProps.date ?? getNow());
  return (
    <View style={[styles.card, { paddingBottom: bottom || 16 }]}>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {title ?? t('fields.meta.selectDate')}
        </AppText>
      </View>
      <View style={styles.body}>
        <DateWheel
          locale={getClockLocale(currentLocale, is24Hour)}
          {...datePickerProps}
          date={picked}
          onDateChange={setPicked}
        />
      </View>
      <FooterButtons
        inline
        style={styles.footer}
        secondary={{ label: t('labels.cancel'), onPress: onRequestClose }}
        primary={{ label: t('labels.save'), onPress: () => onSubmit(picked) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.56)' },
  card: { borderTopLeftRadius: 16, borderTopRightRadius: 16, backgroundColor: COLOR_WHITE },
  header: { paddingVertical: 16, paddingHorizontal: 24, borderBottomWidth: 1, borderBottomColor: COLOR_BLACK_12 },
  title: { fontSize: 18, textAlign: 'center' },
  body: { alignItems: 'center', paddingVertical: 8, paddingHorizontal: 16 },
  footer: { height: 76 },
});
