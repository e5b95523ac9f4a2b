import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { SignOutDropdown } from '@/core/auth';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';

type OnboardingStepProps = {
  title: ReactNode;
  isFirst?: boolean;
  children: ReactNode;
  /** Missing until everything is answered. */
  onNext: (() => void) | undefined;
  /** "Next", unless told otherwise */
  nextLabel?: string;
};

/** A question to a new user. He can leave by signing out. */
export function OnboardingStep({ title, isFirst = false, children, onNext, nextLabel }: OnboardingStepProps) {
  const { t } = useIntl();
  return (
    <FormScreen
      headerLeft={isFirst ? <></> : undefined}
      headerRight={<SignOutDropdown />}
      action={{ label: nextLabel ?? t('labels.next'), onPress: onNext }}
      actionAtFoot
      contentStyle={styles.content}
    >
      <AppText accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {children}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingVertical: 16, paddingHorizontal: 24 },
  title: { marginBottom: 32, fontSize: 28, lineHeight: 36 },
});
