import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';

type StepSectionProps = {
  title: string;
  /** Behind the "i" beside the title */
  help?: string;
  /** At the end of the title's line, or below it where texts are long or large */
  action?: ReactNode;
  /** Something has to be chosen here before the next step. */
  isMissing?: boolean;
  children?: ReactNode;
};

/** What a step asks for, with its title */
export function StepSection({ title, help, action, isMissing = false, children }: StepSectionProps) {
  return (
    <MarkedArea name={title} isMissing={isMissing}>
      <View style={styles.header}>
        <AppText weight="bold" accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
        {help && <InfoTooltip text={help} />}
        <View style={styles.action}>{action}</View>
      </View>
      {children}
    </MarkedArea>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8, minHeight: 40 },
  title: { flexShrink: 1, fontSize: 16 },
  action: { maxWidth: '100%', marginLeft: 'auto' },
});
