import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../AppText';

/** The heading of a season among the rows of a list */
export const SeasonLabel = ({ style, ...rest }: ComponentProps<typeof AppText>) => (
  <AppText weight="bold" accessibilityRole="header" {...rest} style={[styles.label, style]} />
);

type Heading = { id: string; label: string };

/** For a list with such headings among its rows: `<PagedList {...withSeasonLabels((sale) => <SaleItem … />)} />` */
export const withSeasonLabels = <Row extends object>(
  renderRow: (row: Row) => ReactElement,
  style?: ComponentProps<typeof SeasonLabel>['style'],
) => ({
  getItemType: (row: Row | Heading) => ('label' in row ? 'season' : 'record'),
  renderRow: (row: Row | Heading) =>
    'label' in row ? <SeasonLabel style={style}>{(row as Heading).label}</SeasonLabel> : renderRow(row as Row),
});

const styles = StyleSheet.create({ label: { marginHorizontal: 16, marginVertical: 8, fontSize: 14 } });
