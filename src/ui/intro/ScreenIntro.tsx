import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { AppText } from '../AppText';
import { COLOR_BLACK_6 } from '../theme';
import { OnboardingComponent } from './OnboardingComponent';
import type { OnboardingComponentSchema } from './schema';

interface ScreenIntroProps extends ViewProps {
  title: string;
  description: string;
  onboardingComponentSchema: OnboardingComponentSchema;
  insertBeforeTitle?: ReactNode;
  insertAfterDescription?: ReactNode;
  insertAfterImage?: ReactNode;
  insertBottom?: ReactNode;
  bottomInsertContainerStyle?: StyleProp<ViewStyle>;
}

/** Tells what a feature is for, in place of its list, while there are no records of it yet. */
export const ScreenIntro = ({
  title,
  description,
  onboardingComponentSchema: { type, elements },
  insertBeforeTitle,
  insertAfterDescription,
  insertAfterImage,
  insertBottom,
  bottomInsertContainerStyle,
  style,
  ...rest
}: ScreenIntroProps) => (
  <ScrollView testID="screenIntro" {...rest} style={[styles.container, style]} contentContainerStyle={styles.content}>
    <View style={styles.texts}>
      <Insert>{insertBeforeTitle}</Insert>
      <AppText weight="bold" style={styles.title}>
        {title}
      </AppText>
      <AppText style={styles.description}>{description}</AppText>
      <Insert>{insertAfterDescription}</Insert>
    </View>
    <View style={styles.diagram}>
      <OnboardingComponent type={type} elements={elements} />
      <Insert>{insertAfterImage}</Insert>
    </View>
    <Insert style={bottomInsertContainerStyle}>{insertBottom}</Insert>
  </ScrollView>
);

const Insert = ({ children, style }: { children: ReactNode; style?: StyleProp<ViewStyle> }) =>
  children ? <View style={[styles.insert, style]}>{children}</View> : null;

const styles = StyleSheet.create({
  container: { flex: 1, borderTopWidth: 1, borderColor: COLOR_BLACK_6, backgroundColor: '#fbfbfb' },
  content: { flexGrow: 1 },
  // A third of the room that texts and diagram leave, so that neither is ever cut
  texts: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: 8, paddingTop: 16, paddingBottom: 24 },
  title: { marginHorizontal: 24, fontSize: 20, textAlign: 'center' },
  description: {
    marginHorizontal: 24,
    marginTop: 8,
    paddingBottom: 4,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
  },
  diagram: { flexGrow: 2, paddingTop: 20 },
  insert: { marginTop: 12, marginHorizontal: 16 },
});
