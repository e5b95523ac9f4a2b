import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';
import { useIsCramped } from '@/ui/windowSize';

type StepSectionProps = {
  title: string;
  /** Behind the "i" beside the title */
  help?: string;
  /** At the end of the title's line, or below it where texts are large */
  action?: ReactNode;
  /** Something has to be chosen here before the next step. */
  isMissing?: boolean;
  children?: ReactNode;
};

/** What a step asks for, with its title */
export function StepSection({ title, help, action, isMissing = false, children }: StepSectionProps) {
  const isCramped = useIsCramped();
  return (
    <MarkedArea name={title} isMissing={isMissing}>
      <View style={[styles.header, isCramped && styles.wrapping]}>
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
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40 },
  wrapping: { flexWrap: 'wrap' },
  title: { flexShrink: 1, fontSize: 16 },
  action: { marginLeft: 'auto' },
});
