import { format } from 'date-fns/format';
import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { useAddFieldNoteComment } from '@/farm/notes/changes';
import { useFieldNoteQuery } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useNotificationControls, useUnseenItems } from '@/notifications';
import { MS_TO_READ, useViewedRows } from '@/notifications/useViewedRows';
import { NoData } from '@/ui/feedback/NoData';
import { usePull } from '@/ui/feedback/usePull';
import { useKeptState } from '@/ui/forms/keptForms';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { ChatComment, ChatCommentInputArea } from '@/ui/people/comments';
import { getMomentFormat } from '@/ui/timeFormat';
import { formatUserName } from '@/ui/people/UserPic';
import { COLOR_BLACK_12 } from '@/ui/theme';
import type { FieldNoteDetailsParams } from '../params';
import { FieldNoteDetailsMenu } from './FieldNoteDetailsMenu';
import { NoteBody } from './NoteBody';

/** How long a thread takes to get its place: photos and map come first. */
const MS_TO_SETTLE = 500;

/** What was seen, and what people say to each other about it */
export function FieldNoteDetailsScreen({ route: { params } }: ScreenProps<'FieldNoteDetails'>) {
  const { t } = useIntl();
  const { note, refetch } = useFieldNoteQuery(params.note);
  useKeepFresh(refetch, { atOnce: true });
  if (note) return <NoteWithComments {...params} note={note} refetch={refetch} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={params.field?.name} />
      <NoData style={styles.gone}>{t('labels.noData')}</NoData>
    </SafeScreenContainer>
  );
}

type NoteWithCommentsProps = FieldNoteDetailsParams & { refetch: () => Promise<unknown> };

function NoteWithComments({ note, field, scrollToBottom = false, refetch }: NoteWithCommentsProps) {
  const { t } = useIntl();
  const { id: userId } = useProfile();
  const { canManageFarm } = useLocationPermissions();
  const { author, createdAt } = note;
  const canChange = canManageFarm || author?.id === userId;

  const farmId = useLocation().id;
  const unseen = useUnseenItems(farmId);
  const { markFieldNoteAsSeen, markFieldNoteCommentsAsSeen } = useNotificationControls();
  useEffect(() => {
    const timer = setTimeout(() => markFieldNoteAsSeen(farmId, note.id), MS_TO_READ);
    return () => clearTimeout(timer);
  }, [farmId, note.id, unseen, markFieldNoteAsSeen]);
  const handleViewedComments = useViewedRows(markFieldNoteCommentsAsSeen);

  const list = useRef<FlatList>(null);
  const showEnd = () => setTimeout(() => list.current?.scrollToEnd(), MS_TO_SETTLE);
  useEffect(() => {
    if (!scrollToBottom) return;
    const timer = showEnd();
    return () => clearTimeout(timer);
  }, [scrollToBottom]);
  const comments = note.comments ?? [];
  const authorName = formatUserName(author?.firstName, author?.lastName, author?.email);
  const moment = format(dateFromApiFormat(createdAt), getMomentFormat());
  return (
    <SafeScreenContainer top={false} keyboardAware>
      <AppHeader
        title={note.field?.name}
        subtitle={`${t('notes.noteHeader.addedBy').trim()} ${authorName} • ${moment}`}
        sideSize={48} // the second line is long
        headerRight={canChange && <FieldNoteDetailsMenu note={note} field={field} />}
      />
      <FlatList
        ref={list}
        data={comments}
        initialNumToRender={comments.length}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={<NoteBody note={note} />}
        renderItem={({ item, index }) => (
          <ChatComment
            text={item.text ?? ''}
            createdAt={item.createdAt}
            author={item.author ?? { id: '' }}
            linkedToNext={index < comments.length - 1}
            currentUserId={userId}
            notViewed={unseen?.fieldNoteCommentIds.includes(item.id)}
          />
        )}
        onViewableItemsChanged={handleViewedComments}
        keyboardShouldPersistTaps="handled"
        {...usePull(refetch)}
        contentContainerStyle={[COLUMN, styles.content]}
      />
      <CommentInput noteId={note.id} onAdded={showEnd} />
    </SafeScreenContainer>
  );
}

function CommentInput({ noteId, onAdded }: { noteId: string; onAdded: () => void }) {
  const addComment = useAddFieldNoteComment();
  const { save, saving } = useSave();
  const [text, setText] = useKeptState('answer', '');
  const send = () =>
    void save(
      (key) => addComment({ noteId, comment: text.trim() }, key),
      'errors.createFieldNoteComment.message',
      () => {
        setText('');
        onAdded();
      },
    );
  return (
    <View style={styles.input}>
      <ChatCommentInputArea text={text} onChangeText={setText} editable={!saving} onSend={send} style={COLUMN} />
    </View>
  );
}

const styles = StyleSheet.create({
  gone: { flex: 1 },
  content: { padding: 16 },
  input: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
});
