import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Spacer } from '@/ui/layout';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';

type StepSectionProps = {
  title: string;
  /** Behind the "i" beside the title */
  help?: string;
  /** At the end of the title's line */
  action?: ReactNode;
  children?: ReactNode;
};

/** What a step asks for, with its title */
export const StepSection = ({ title, help, action, children }: StepSectionProps) => (
  <View>
    <View style={styles.header}>
      <AppText weight="bold" accessibilityRole="header" style={styles.title}>
        {title}
      </AppText>
      {help && <InfoTooltip text={help} />}
      <Spacer />
      <View>{action}</View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  title: { flexShrink: 1, fontSize: 16 },
});
