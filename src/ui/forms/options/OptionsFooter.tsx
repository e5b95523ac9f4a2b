import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { FooterButton } from '../../controls/footerButtons';
import { Checkbox } from '../../controls/selection';
import { COLOR_BLACK_12, COLOR_WHITE } from '../../theme';
import { Touchable } from '../../touch/Touchable';
import { FOOTER_HEIGHT } from './options';

/** The bar over the lower edge of a list of options. */
export const OptionsFooterBar = ({ style, ...rest }: ComponentProps<typeof View>) => (
  <View {...rest} style={[styles.bar, style]} />
);

/** In that bar: filled for what keeps the choice, and `secondary` for the way out */
export const OptionsButton = (props: Omit<ComponentProps<typeof FooterButton>, 'small' | 'style'>) => (
  <FooterButton small {...props} style={styles.button} />
);

type OptionsFooterProps = {
  isMultiple?: boolean;
  shouldRenderCloseButton?: boolean;
  footerCheckBoxHandler?: () => void;
  /** True while only the user's own entries are listed: the box is ticked when all are. */
  footerCheckBoxValue?: boolean;
  onClose?: () => void;
};

export function OptionsFooter({
  isMultiple = false,
  shouldRenderCloseButton = false,
  footerCheckBoxHandler,
  footerCheckBoxValue = false,
  onClose,
}: OptionsFooterProps) {
  const { t } = useIntl();
  if (!isMultiple && !shouldRenderCloseButton) return null;
  return (
    <OptionsFooterBar>
      {footerCheckBoxHandler && (
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={!footerCheckBoxValue}
          onPress={footerCheckBoxHandler}
          style={styles.showAll}
        >
          <Checkbox checked={!footerCheckBoxValue} />
          <AppText numberOfLines={1} style={styles.showAllText}>
            {t('labels.showAll')}
          </AppText>
        </Touchable>
      )}
      <OptionsButton secondary onPress={onClose}>
        {t('labels.close')}
      </OptionsButton>
    </OptionsFooterBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    height: FOOTER_HEIGHT,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  button: { marginTop: 0 },
  showAll: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  showAllText: { flexShrink: 1, fontSize: 16 },
});
