import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../../AppText';
import { AppButton } from '../../controls/buttons';
import { BackButton } from '../../headers/buttons';
import { useScreenTitle } from '../../headers/useScreenTitle';
import { COLUMN, SafeScreenContainer } from '../../layout';
import { tellMissing } from '../missing';
import { COLOR_WHITE } from '../../theme';

type InputScreenLayoutProps = {
  title?: string;
  buttonText?: string;
  onDone: () => void;
  /** What was typed can't be taken. */
  disabled?: boolean;
  onContentPress?: () => void;
  children: ReactNode;
};

/** One value over the whole screen: its title above, the button that takes it below. */
export function InputScreenLayout({
  title,
  buttonText,
  onDone,
  disabled,
  onContentPress,
  children,
}: InputScreenLayoutProps) {
  const { t } = useIntl();
  useScreenTitle(title);
  return (
    <SafeScreenContainer keyboardAware style={styles.screen}>
      <View style={[COLUMN, styles.header]}>
        <BackButton />
        <AppText weight="bold" accessibilityRole={title ? 'header' : undefined} style={styles.title}>
          {title}
        </AppText>
      </View>
      <Pressable accessible={false} tabIndex={-1} onPress={onContentPress} style={styles.content}>
        {children}
      </Pressable>
      <View style={[COLUMN, styles.foot]}>
        <AppButton
          greyBecause={disabled ? tellMissing([title ?? t('labels.amount')]) : undefined}
          onPress={onDone}
          style={styles.button}
        >
          {buttonText ?? t('labels.done')}
        </AppButton>
      </View>
    </SafeScreenContainer>
  );
}

/**
 * Hands the result of a screen over and leaves it. Once: on a second press, while the screen slides away, the screen
 * behind would close too.
 */
export function finish(navigation: { isFocused: () => boolean; goBack: () => void }, handOver: () => void) {
  if (!navigation.isFocused()) return;
  handOver();
  navigation.goBack();
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  title: { flex: 1, minWidth: 0, fontSize: 16, lineHeight: 24 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  foot: { padding: 16 },
  button: { paddingVertical: 16 },
});
