import type { ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { SettingsItem } from '@/ui/forms/fields/SettingsItem';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { DetailRow } from './rows';

type MovementDetailsProps = {
  /** Null for a movement that somebody has deleted, undefined while it is on its way */
  rows: DetailRow[] | null | undefined;
  error: unknown;
  onRetry: () => Promise<unknown>;
  headerRight?: ReactNode;
};

/** Everything that is known of one movement */
export function MovementDetails({ rows, error, onRetry, headerRight }: MovementDetailsProps) {
  const { t } = useIntl();
  return (
    <SafeScreenContainer top={false}>
      <AppHeader headerRight={rows && headerRight} />
      {rows === undefined ? (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={onRetry} />
      ) : rows === null ? (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      ) : (
        <FlatList
          data={rows}
          keyExtractor={({ id }) => id}
          contentContainerStyle={COLUMN}
          renderItem={({ item }) => (
            <SettingsItem label={item.title} hideIcon toggleEditing={noop}>
              <AppText style={styles.value}>{item.value}</AppText>
            </SettingsItem>
          )}
        />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  gone: { marginTop: 24 },
  value: { fontSize: 16 },
});
