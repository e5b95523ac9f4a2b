import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AppHeader } from './headers/AppHeader';
import { ActionButton } from './headers/buttons';
import { SafeScreenContainer } from './layout';

type FormScreenProps = Pick<ComponentProps<typeof AppHeader>, 'title' | 'subtitle' | 'modal'> & {
  /** The button of the header. It is grey as long as there is nothing to do. */
  action: { label: string; onPress: (() => void) | undefined };
  children: ReactNode;
};

/** A screen that asks for something: its inputs scroll clear of the keyboard, and the header leads on. */
export const FormScreen = ({ action, children, ...header }: FormScreenProps) => (
  <SafeScreenContainer top={false} keyboardAware>
    <AppHeader
      {...header}
      headerRight={
        <ActionButton disabled={!action.onPress} onPress={action.onPress}>
          {action.label}
        </ActionButton>
      }
    />
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      {children}
    </ScrollView>
  </SafeScreenContainer>
);

const styles = StyleSheet.create({ content: { padding: 16 } });
