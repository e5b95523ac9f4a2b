import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, type AppTextProps, BAR_TEXT } from '../AppText';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6, COLOR_WHITE } from '../theme';
import { TouchableComponent, type TouchableComponentProps } from '../touch/TouchableComponent';
import { useIsCramped } from '../windowSize';

export type ListCardProps = TouchableComponentProps & {
  /** Something about the record is new to the user. */
  highlighted?: boolean;
};

/** The card of one record in a list */
export const ListCard = ({ highlighted = false, style, ...rest }: ListCardProps) => (
  <TouchableComponent
    {...rest}
    style={[styles.card, useIsCramped() && styles.wrapping, highlighted && styles.highlighted, style]}
  />
);

/** The first line of a card: when and where it was, or what it is called. Its parts are joined by " · ". */
export const CardTitle = ({ style, ...rest }: AppTextProps) => (
  <AppText weight="bold" numberOfLines={2} {...rest} style={[styles.title, style]} />
);

/** What else there is to say about it */
export const CardLine = ({ style, ...rest }: AppTextProps) => <AppText {...rest} style={[styles.line, style]} />;

/** Status and person at the end of a card; where texts are large, they need a line of their own. */
export const CardEnd = (props: Pick<ComponentProps<typeof View>, 'children'>) => (
  <View {...props} style={[styles.end, useIsCramped() && styles.endBelow]} />
);

/** How the record stands, in the corner of its card */
export const CardStatus = ({ color, ...rest }: Omit<AppTextProps, 'style'> & { color: string }) => (
  <AppText weight="bold" {...BAR_TEXT} {...rest} style={[styles.status, { color }]} />
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexGrow: 1, // as high as those beside it
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  wrapping: { flexWrap: 'wrap' },
  highlighted: { backgroundColor: COLOR_RED_6 },
  title: { fontSize: 16, lineHeight: 22 },
  line: { fontSize: 14, lineHeight: 20, color: COLOR_BLACK_60 },
  end: { alignItems: 'flex-end', justifyContent: 'space-between', gap: 4 },
  endBelow: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  status: { fontSize: 12, lineHeight: 22, textTransform: 'uppercase' },
});
