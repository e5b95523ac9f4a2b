import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { useHasLasted } from '@/lib/useHasLasted';
import { ScreenLoader } from '../feedback/ScreenLoader';
import { COLOR_BLACK_38, COLOR_WHITE } from '../theme';
import { Backdrop } from '../touch/Backdrop';
import { WindowLayer } from './WindowLayer';

type WaitingLayerProps = Pick<ComponentProps<typeof WindowLayer>, 'visible' | 'onRequestClose'> & {
  error: unknown;
  onRetry: () => Promise<unknown>;
};

/** As a rule the code is there before anybody sees that it was not. */
const QUIET_MS = 300;

/**
 * Stands in for a dialog whose code is still being read: the press was felt, and can be taken back. Without it the dialog
 * would open over whatever is in front by then.
 */
export function WaitingLayer({ visible, onRequestClose, error, onRetry }: WaitingLayerProps) {
  const { t } = useIntl();
  const isLong = useHasLasted(QUIET_MS, visible);
  return (
    <WindowLayer visible={visible} onRequestClose={onRequestClose} aria-label={t('labels.loading')}>
      {isLong && (
        <View style={styles.dimmed}>
          <Backdrop onPress={() => onRequestClose?.(undefined as never)} />
          <View style={styles.card}>
            <ScreenLoader title={t('labels.loading')} error={error} onRetry={onRetry} style={null} />
          </View>
        </View>
      )}
    </WindowLayer>
  );
}

const styles = StyleSheet.create({
  dimmed: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR_BLACK_38 },
  card: { minWidth: 160, padding: 24, borderRadius: 8, backgroundColor: COLOR_WHITE },
});
