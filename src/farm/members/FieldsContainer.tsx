import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TextKey } from '@/i18n';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';

type FieldsContainerProps = ComponentProps<typeof View> & { title: TextKey };

/** What belongs together of a person's details, under its title */
export const FieldsContainer = ({ title, style, children, ...rest }: FieldsContainerProps) => (
  <View {...rest} style={[styles.section, style]}>
    <SectionTitle title={title} style={styles.title} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16 },
  title: { marginVertical: 16, fontSize: 14 },
});
