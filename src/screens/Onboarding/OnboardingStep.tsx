import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SignOutDropdown } from '@/core/auth';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { AppButton } from '@/ui/controls/buttons';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_38, COLOR_WHITE } from '@/ui/theme';

type OnboardingStepProps = {
  title: ReactNode;
  isFirst?: boolean;
  children: ReactNode;
  /** Stands at the foot of the screen, above the keyboard. */
  footer: ReactNode;
};

/** A question to a new user. He can leave by signing out. */
export const OnboardingStep = ({ title, isFirst = false, children, footer }: OnboardingStepProps) => (
  <SafeScreenContainer top={false} keyboardAware style={styles.screen}>
    <AppHeader headerLeft={isFirst ? <></> : undefined} headerRight={<SignOutDropdown />} />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {children}
    </ScrollView>
    {footer}
  </SafeScreenContainer>
);

type NextButtonProps = { isComplete: boolean; isBusy?: boolean; onPress: () => void };

/** Grey until everything is answered. */
export function NextButton({ isComplete, isBusy = false, onPress }: NextButtonProps) {
  const { t } = useIntl();
  return (
    <AppButton
      disabled={!isComplete || isBusy}
      onPress={onPress}
      style={[styles.next, !isComplete && styles.incomplete]}
      textStyle={!isComplete && styles.incompleteLabel}
    >
      {t('labels.next')}
    </AppButton>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: COLOR_WHITE },
  content: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
    paddingVertical: 16,
    paddingHorizontal: 24,
  },
  title: { marginBottom: 32, fontSize: 28, lineHeight: 36 },
  next: { alignSelf: 'center', minWidth: 200, marginVertical: 24 },
  incomplete: { opacity: 1, backgroundColor: COLOR_BLACK_12 },
  incompleteLabel: { color: COLOR_BLACK_38 },
});
