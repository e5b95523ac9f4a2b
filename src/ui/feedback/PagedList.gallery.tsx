import { useState } from 'react';
import { AppText } from '../AppText';
import { Divider } from '../layout';
import { PagedList, type PagedRows } from './PagedList';

type Row = { id: number; name: string };
const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const makeRows = (from: number) =>
  Array.from({ length: 20 }, (_, i) => ({ id: from + i, name: `Row ${from + i + 1}` }));
const none: PagedRows<Row> = {
  rows: [],
  totalElements: 0,
  loading: false,
  error: undefined,
  refreshing: false,
  loadMore: async () => undefined,
  refresh: () => wait(1000),
};
const List = ({ list }: { list: PagedRows<Row> }) => (
  <PagedList
    list={list}
    empty="No harvests yet"
    renderRow={({ name }) => (
      <>
        <AppText style={{ padding: 16, fontSize: 16 }}>{name}</AppText>
        <Divider />
      </>
    )}
  />
);

export default {
  Growing: () => {
    const [rows, setRows] = useState(makeRows(0));
    const [loading, setLoading] = useState(false);
    const loadMore = async () => {
      if (loading || rows.length >= 60) return;
      setLoading(true);
      await wait(600);
      setRows((held) => [...held, ...makeRows(held.length)]);
      setLoading(false);
    };
    return <List list={{ ...none, rows, loading, loadMore, totalElements: 60 }} />;
  },
  empty: () => <List list={none} />,
  loading: () => <List list={{ ...none, loading: true }} />,
  failed: () => <List list={{ ...none, error: new Error('offline') }} />,
};
