import { useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { CommentMenu } from '@/farm/jobs/comments/CommentMenu';
import type { JobNote } from '@/farm/jobs/comments/data';
import { useJobBasedOnRole } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { compareDates, dateFromApiFormat } from '@/lib/dates';
import { useNotificationControls, useUnseenJobNotes } from '@/notifications';
import { useViewedRows } from '@/notifications/useViewedRows';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { ChatComment } from '@/ui/people/comments';
import { JobNoteInput } from './JobNoteInput';
import { useStayAtEnd } from './useStayAtEnd';

const sortOldestFirst = (notes: readonly JobNote[]): JobNote[] =>
  [...notes].sort((a, b) => compareDates(dateFromApiFormat(b.createdAt), dateFromApiFormat(a.createdAt)));

/** How long a new comment takes to get its place in the list */
const MS_TO_SETTLE = 300;

/** What people say to each other about a job */
export function JobNotesScreen({ route }: ScreenProps<'JobNotes'>) {
  const { t } = useIntl();
  const { job: opened, autoFocus } = route.params;
  const { id: currentUserId } = useProfile();
  const { job, loading, error, refetch } = useJobBasedOnRole(opened.id);
  useKeepFresh(refetch);
  const unseenIds = useUnseenJobNotes(useLocation().id);
  const handleViewedNotes = useViewedRows(useNotificationControls().markJobNotesAsSeen);
  const [editedNote, setEditedNote] = useState(route.params.editedNote);

  const list = useStayAtEnd();
  const pull = usePull(refetch);

  const notes = sortOldestFirst(job?.notes ?? []);
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader title={t('jobs.jobNotes.title')} />
      {job ? (
        <FlatList
          {...list}
          data={notes}
          initialNumToRender={notes.length}
          keyExtractor={({ id }) => id}
          renderItem={({ item: note, index }) => (
            <ChatComment
              text={note.note ?? ''}
              createdAt={note.createdAt}
              author={note.account ?? { id: '' }}
              linkedToNext={index < notes.length - 1}
              currentUserId={currentUserId}
              notViewed={unseenIds.includes(note.id)}
              appendRight={
                <CommentMenu
                  jobId={job.id}
                  note={note}
                  onEdit={() => setEditedNote(note)}
                  onDeleted={() => setEditedNote((edited) => (edited?.id === note.id ? undefined : edited))}
                />
              }
            />
          )}
          ListEmptyComponent={<NoData style={styles.gone}>{t('jobs.jobSummary.noData')}</NoData>}
          onViewableItemsChanged={handleViewedNotes}
          keyboardShouldPersistTaps="handled"
          {...pull}
          contentContainerStyle={[COLUMN, styles.thread]}
        />
      ) : loading || error ? (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} />
      ) : (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      )}
      <JobNoteInput
        jobId={opened.id}
        autoFocus={autoFocus}
        editedNote={editedNote}
        endEditing={() => setEditedNote(undefined)}
        onAdded={() => setTimeout(() => list.ref.current?.scrollToEnd(), MS_TO_SETTLE)}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  thread: { flexGrow: 1, padding: 16 },
  gone: { flex: 1 },
});
