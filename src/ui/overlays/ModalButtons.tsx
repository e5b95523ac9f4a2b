import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import type { ButtonProps } from '../controls/buttons';
import { FooterButton } from '../controls/footerButtons';
import { COLOR_WHITE } from '../theme';

/** The last row of a dialog, as its `footer`: the way out stands first, and is `secondary`. */
export const ModalButtons = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

export const ModalButton = (props: Omit<ButtonProps, 'style' | 'textStyle'> & { secondary?: boolean }) => (
  <FooterButton {...props} style={styles.button} />
);

/** "Close": the way out of most dialogs */
export function ModalCloseButton(props: Pick<ButtonProps, 'onPress' | 'disabled'>) {
  const { t } = useIntl();
  return (
    <ModalButton secondary {...props}>
      {t('labels.close')}
    </ModalButton>
  );
}

const GAP_ABOVE = 8;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    // Lies over the gap at the end of the body: what scrolls there doesn't touch the buttons.
    marginTop: -GAP_ABOVE,
    paddingTop: GAP_ABOVE,
    paddingHorizontal: 24,
    paddingBottom: 24,
    backgroundColor: COLOR_WHITE,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  button: { flexGrow: 1, flexBasis: 112, minHeight: 44, paddingVertical: 0, paddingHorizontal: 8 },
});
