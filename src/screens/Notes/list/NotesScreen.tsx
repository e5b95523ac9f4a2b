import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useNamedFields } from '@/farm/fields/useNamedFields';
import { NoteItem } from '@/farm/noteItems/NoteItem';
import { type FieldNote, type NotesFilterValues, useFieldNotesPaginated, useNoteStatsQuery } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { StatsCards } from '@/ui/charts/statsCards/StatsCards';
import { useSliderAdapter } from '@/ui/charts/statsCards/useSliderAdapter';
import { EmptyStateScreen } from '@/ui/feedback/EmptyStateScreen';
import { useValues } from '@/ui/forms/useValues';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { COLOR_MAIN } from '@/ui/theme';
import { NOTES_EMPTY_STATE_IMAGES } from './introPictures';
import { NotesFilters } from './NotesFilters';

/** What people have seen in the fields, the newest first */
export function NotesScreen({ navigation }: TabScreenProps<'Notes'>) {
  const { t } = useIntl();
  const unseen = useUnseenItems(useLocation().id);
  const { values: filters, change } = useValues<NotesFilterValues>({});
  const isFiltered = Object.values(filters).some((value) => value?.length);
  const list = useFieldNotesPaginated(filters);
  const fieldMap = useNamedFields(list.rows.map(({ field }) => field));

  const stats = useNoteStatsQuery();
  useKeepFresh(stats.refetch);
  const cards = useSliderAdapter(stats.data ? [stats.data.getFieldNoteStats] : [], {
    formatTitle: (name) => (name === 'Notes' ? t('notes.tabName') : name),
  });

  const addNote = () =>
    navigation.navigate('SelectFieldStep', {
      title: t('notes.edit.selectField'),
      multiple: false,
      actionButton: {
        title: t('labels.next'),
        onPress: ([field]) =>
          navigation.navigate('CreateNoteAI', { field, onDone: () => navigation.navigate('Notes') }),
      },
    });
  const isNew = ({ id, comments }: FieldNote) =>
    !!unseen?.fieldNoteIds.includes(id) ||
    !!comments?.some((comment) => unseen?.fieldNoteCommentIds.includes(comment.id));

  const isFirstNoteDue = !isFiltered && list.rows.length === 0 && !list.loading && !list.error;
  return (
    <ListTab
      list={list}
      loadingText={t('notes.loadingText')}
      figures={
        cards.length > 0 && <StatsCards cards={cards} cellStyle={{ position: 0, style: { color: COLOR_MAIN } }} />
      }
      areFiguresToCome={stats.loading}
      readFigures={stats.refetch}
      filters={<NotesFilters values={filters} onChange={change} />}
      intro={
        isFirstNoteDue && (
          <EmptyStateScreen
            title={t('notes.emptyState.title')}
            description={t('notes.emptyState.description')}
            buttonText={t('notes.emptyState.buttonText')}
            onPressButton={addNote}
            images={NOTES_EMPTY_STATE_IMAGES}
          />
        )
      }
      emptyTexts="notes.emptyFilteredList"
      renderRow={(note) => {
        const field = fieldMap[note.field?.id ?? ''];
        return (
          <NoteItem
            note={note}
            fieldName={note.field?.name}
            highlighted={isNew(note)}
            onPress={() => navigation.navigate('FieldNoteDetails', { note, field })}
          />
        );
      }}
      extraData={[fieldMap, unseen]}
    />
  );
}
