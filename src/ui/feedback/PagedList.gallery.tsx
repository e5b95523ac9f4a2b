import { useState } from 'react';
import { AppText } from '../AppText';
import { ListCard } from '../controls/ListCard';
import { InputOutlined } from '../forms/inputs/InputOutlined';
import { Divider } from '../layout';
import { ListTab } from '../ListTab';
import { SettingsList } from '../SettingsList';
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
  hasMore: false,
  growing: false,
  failedToGrow: false,
  loadMore: async () => undefined,
  refresh: () => wait(1000),
};
function SearchField() {
  const [value, onChangeText] = useState('');
  return <InputOutlined label="Search" value={value} onChangeText={onChangeText} style={{ margin: 16 }} />;
}
const List = ({ list }: { list: PagedRows<Row> }) => (
  <PagedList
    list={list}
    ListHeaderComponent={<SearchField />}
    empty="No harvests yet"
    renderRow={({ name }) => (
      <>
        <AppText style={{ padding: 16, fontSize: 16 }}>{name}</AppText>
        <Divider />
      </>
    )}
  />
);

/** A tab of records, and one that has none yet */
const Tab = ({ rows = [] }: { rows?: Row[] }) => (
  <ListTab
    list={{ ...none, rows }}
    figures={<AppText style={{ padding: 16 }}>Figures</AppText>}
    areFiguresToCome={false}
    readFigures={() => wait(1000)}
    filters={<SearchField />}
    intro={rows.length === 0 && <AppText style={{ padding: 16 }}>What the tab is good for</AppText>}
    emptyTexts="sales.emptyFilteredList"
    renderRow={({ id, name }) => (
      <ListCard highlighted={id === 0} style={{ marginHorizontal: 16, marginBottom: 8 }}>
        <AppText>{name}</AppText>
      </ListCard>
    )}
  />
);

export default {
  tab: () => <Tab rows={makeRows(0)} />,
  'empty tab': () => <Tab />,
  'in the settings': () => (
    <SettingsList
      title="Boxes"
      add={{ children: 'Add new', onPress: () => undefined }}
      rows={[] as { id: string }[]}
      renderRow={() => <Divider />}
      empty="No boxes yet"
      loadingText="Loading"
      error={undefined}
      refetch={() => wait(1000)}
    />
  ),
  Growing: () => {
    const [rows, setRows] = useState(makeRows(0));
    const [growing, setGrowing] = useState(false);
    const loadMore = async () => {
      if (growing || rows.length >= 60) return;
      setGrowing(true);
      await wait(600);
      setRows((held) => [...held, ...makeRows(held.length)]);
      setGrowing(false);
    };
    return <List list={{ ...none, rows, growing, loadMore, totalElements: 60, hasMore: rows.length < 60 }} />;
  },
  empty: () => <List list={none} />,
  loading: () => <List list={{ ...none, loading: true }} />,
  failed: () => <List list={{ ...none, error: new Error('offline') }} />,
  'next page failed': () => (
    <List list={{ ...none, rows: makeRows(0).slice(0, 4), hasMore: true, failedToGrow: true }} />
  ),
};
