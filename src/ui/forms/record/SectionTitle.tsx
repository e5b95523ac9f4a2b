import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl, type TextKey } from '@/i18n';
import { AppText } from '../../AppText';
import { COLOR_BLACK_87 } from '../../theme';

type SectionTitleProps = Omit<ComponentProps<typeof AppText>, 'children'> & { title: TextKey };

/** The title of a section in the forms of products and treatments */
export function SectionTitle({ title, style, ...rest }: SectionTitleProps) {
  const { t } = useIntl();
  return (
    <AppText weight="bold" accessibilityRole="header" {...rest} style={[styles.title, style]}>
      {t(title)}
    </AppText>
  );
}

const styles = StyleSheet.create({ title: { fontSize: 16, lineHeight: 20, color: COLOR_BLACK_87 } });
