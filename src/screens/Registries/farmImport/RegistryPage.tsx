import type { ComponentProps, ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { AppHeader } from '@/ui/headers/AppHeader';
import type { IconProps } from '@/ui/icons/icon';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import { COLOR_BLACK_60 } from '@/ui/theme';

type RegistryHeadingProps = { Picture: ComponentType<IconProps>; title: string; description?: string };

/** Whose register it is about, and what there is to do */
export const RegistryHeading = ({ Picture, title, description }: RegistryHeadingProps) => (
  <View style={styles.heading}>
    <Picture />
    <AppText weight="bold" accessibilityRole="header" style={styles.title}>
      {title}
    </AppText>
    {description && <AppText style={styles.description}>{description}</AppText>}
  </View>
);

type RegistryPageProps = RegistryHeadingProps &
  Pick<ComponentProps<typeof AppHeader>, 'headerLeft' | 'headerRight'> & { headerTitle: string; children: ReactNode };

/** A page of a register that asks for nothing: ways to choose from, or what has gone wrong */
export const RegistryPage = ({ headerTitle, headerLeft, headerRight, children, ...heading }: RegistryPageProps) => (
  <SafeScreenContainer top={false}>
    <AppHeader title={headerTitle} headerLeft={headerLeft} headerRight={headerRight} />
    <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
      <RegistryHeading {...heading} />
      {children}
    </ScrollView>
  </SafeScreenContainer>
);

const styles = StyleSheet.create({
  heading: { alignItems: 'center', gap: 16, marginBottom: 24 },
  title: { fontSize: 24, lineHeight: 32, textAlign: 'center' },
  description: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: COLOR_BLACK_60 },
  content: { paddingVertical: 24, paddingHorizontal: 24 },
});
