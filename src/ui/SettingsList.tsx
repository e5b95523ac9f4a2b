import type { ComponentProps, ReactElement } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { NoData } from './feedback/NoData';
import { ScreenLoader } from './feedback/ScreenLoader';
import { usePull } from './feedback/usePull';
import { AppHeader } from './headers/AppHeader';
import { ActionButton } from './headers/buttons';
import { COLUMN, SafeScreenContainer } from './layout';

type SettingsListProps<Row> = {
  title: string;
  add: Pick<ComponentProps<typeof ActionButton>, 'children' | 'disabled' | 'greyBecause' | 'onPress'>;
  rows: readonly Row[] | undefined;
  renderRow: (row: Row) => ReactElement;
  empty: string;
  loadingText: string;
  error: ComponentProps<typeof ScreenLoader>['error'];
  refetch: () => Promise<unknown>;
};

/** The frame of a screen that lists the few records of one kind that a farm has set up, and adds to them */
export function SettingsList<Row extends { id: string }>({
  title,
  add,
  rows,
  renderRow,
  empty,
  loadingText,
  error,
  refetch,
}: SettingsListProps<Row>) {
  const pull = usePull(refetch);
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={title} headerRight={<ActionButton {...add} />} />
      {rows ? (
        <FlatList
          contentContainerStyle={COLUMN}
          data={rows}
          keyExtractor={({ id }) => id}
          renderItem={({ item }) => renderRow(item)}
          ListEmptyComponent={<NoData style={styles.empty}>{empty}</NoData>}
          keyboardShouldPersistTaps="handled"
          {...pull}
        />
      ) : (
        <ScreenLoader title={loadingText} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 } });
