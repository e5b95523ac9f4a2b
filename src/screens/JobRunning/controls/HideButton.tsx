import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { AppButton } from '@/ui/controls/buttons';
import { COLOR_LIGHT_GRAY, COLOR_MAIN, COLOR_WHITE, elevation } from '@/ui/theme';
import { useIsLow } from '@/ui/windowSize';

/** Leaves the screen. The run goes on. */
export function HideButton({ onPress }: { onPress: () => void }) {
  const { t } = useIntl();
  return (
    <AppButton
      onPress={onPress}
      underlayColor={COLOR_LIGHT_GRAY}
      style={[styles.button, useIsLow() && styles.low]}
      textStyle={styles.label}
    >
      {t('labels.hide')}
    </AppButton>
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', margin: 12, minHeight: 48, backgroundColor: COLOR_WHITE, ...elevation(6) },
  low: { margin: 4 },
  label: { color: COLOR_MAIN },
});
