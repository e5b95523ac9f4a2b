import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../AppText';

/** The heading of a season among the rows of a list */
export const SeasonLabel = ({ style, ...rest }: ComponentProps<typeof AppText>) => (
  <AppText weight="bold" accessibilityRole="header" {...rest} style={[styles.label, style]} />
);

type Heading = { id: string; label: string };

/** For a list with such headings among its rows: `<PagedList {...withSeasonLabels((sale) => <SaleItem … />)} />` */
export const withSeasonLabels = <Row extends { id: string }>(renderRow: (row: Row) => ReactElement) => ({
  // A record may have the id "2025", too: of two rows with one key, only the last is drawn.
  keyExtractor: (row: Row | Heading) => ('label' in row ? `season ${row.id}` : row.id),
  overrideItemLayout: (place: { span?: number }, row: Row | Heading, _: number, columns: number) => {
    if ('label' in row) place.span = columns;
  },
  getItemType: (row: Row | Heading) => ('label' in row ? 'season' : 'record'),
  renderRow: (row: Row | Heading) => ('label' in row ? <SeasonLabel>{row.label}</SeasonLabel> : renderRow(row)),
});

const styles = StyleSheet.create({ label: { marginVertical: 8, fontSize: 14 } });
