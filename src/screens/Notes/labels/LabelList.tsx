import { type ReactElement, useState } from 'react';
import { FlatList, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useCreateLabelHandler, type Label, type useLabels } from '@/farm/notes/labels/data';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { SubmitInput } from '@/ui/forms/fields/SubmitInput';
import { COLUMN, Divider } from '@/ui/layout';
import { isTaken } from './logic';

type LabelListProps = {
  list: ReturnType<typeof useLabels>;
  /** What is shown of it, or beside it */
  rows: readonly Label[];
  renderRow: (label: Label) => ReactElement;
  onCreated?: (label: Label) => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Labels under a line that adds one */
export function LabelList({ list, rows, renderRow, onCreated, contentContainerStyle }: LabelListProps) {
  const { t } = useIntl();
  const createLabel = useCreateLabelHandler();
  const { save } = useSave();
  const [name, setName] = useState('');
  const add = () =>
    save(
      (key) => createLabel({ name: name.trim() }, key),
      'errors.createLabel.message',
      (label) => {
        setName('');
        onCreated?.(label);
      },
    );
  return (
    <>
      <SubmitInput
        value={name}
        onChange={setName}
        onSubmit={add}
        placeholder={t('farmLabels.addNewLabel')}
        error={isTaken(
          name,
          rows.map((label) => label.name),
        )}
        errorText={t('farmLabels.duplicateName')}
        style={COLUMN}
      />
      <Divider />
      <FlatList
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderRow(item)}
        ListEmptyComponent={
          list.labels ? (
            <NoData style={styles.empty}>{t('farmLabels.emptyText')}</NoData>
          ) : (
            <ScreenLoader title={t('farmLabels.loadingText')} error={list.error} onRetry={list.refetch} />
          )
        }
        keyboardShouldPersistTaps="handled"
        {...usePull(list.refetch)}
        contentContainerStyle={[COLUMN, rows.length === 0 && styles.bare, contentContainerStyle]}
      />
    </>
  );
}

const styles = StyleSheet.create({ empty: { marginTop: 24 }, bare: { flexGrow: 1 } });
