import { StyleSheet, View } from 'react-native';
import type { Field } from '@/farm/fields/types';
import { getNoteLine } from '@/farm/noteItems/cardTexts';
import type { FieldNote } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { AppText } from '@/ui/AppText';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { useAppNavigation } from '@/ui/navigation';
import { getMomentFormat } from '@/ui/timeFormat';
import { formatUserName, type Person, UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6 } from '@/ui/theme';
import { TouchableComponent } from '@/ui/touch/TouchableComponent';
import { NotePhotos } from './NotePhotos';

type FieldNoteItemProps = {
  note: FieldNote;
  field: Field;
  /** The user has not seen it yet. */
  highlighted?: boolean;
  unseenCommentIds?: readonly string[];
};

/** A note with its photos, and the last that was said about it */
export function FieldNoteItem({ note, field, highlighted = false, unseenCommentIds }: FieldNoteItemProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const comment = note.comments?.at(-1);
  const open = (scrollToBottom: boolean) => navigation.navigate('FieldNoteDetails', { field, note, scrollToBottom });
  return (
    <View style={[styles.card, highlighted && styles.highlighted]}>
      <TouchableComponent testID="noteItem" onPress={() => open(false)} style={styles.part}>
        <MessageAuthor author={note.author} createdAt={note.createdAt} />
        <AppText numberOfLines={3} style={styles.text}>
          {getNoteLine(note, t)}
        </AppText>
        {!!note.images?.length && <NotePhotos photos={note.images} />}
      </TouchableComponent>
      {comment && (
        <TouchableComponent onPress={() => open(true)} style={[styles.part, styles.comment]}>
          <MessageAuthor
            author={comment.author}
            createdAt={comment.createdAt}
            isNew={unseenCommentIds?.includes(comment.id)}
          />
          <AppText numberOfLines={3} style={styles.text}>
            {comment.text}
          </AppText>
        </TouchableComponent>
      )}
    </View>
  );
}

type MessageAuthorProps = { author: Person | null | undefined; createdAt: string; isNew?: boolean };

function MessageAuthor({ author, createdAt, isNew = false }: MessageAuthorProps) {
  const { format } = useIntl();
  return (
    <View style={styles.author}>
      {author && <UserPic user={author} size={32} />}
      <View>
        <View style={styles.name}>
          <AppText weight="bold" style={styles.small}>
            {formatUserName(author?.firstName, author?.lastName, author?.email)}
          </AppText>
          {isNew && <NotificationBadge style={styles.badge} />}
        </View>
        <AppText style={[styles.small, styles.time]}>{format(dateFromApiFormat(createdAt), getMomentFormat())}</AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderTopWidth: 1, borderColor: COLOR_BLACK_12, marginHorizontal: -16 },
  highlighted: { backgroundColor: COLOR_RED_6 },
  part: { gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  comment: { marginLeft: 24, marginBottom: 12, paddingVertical: 4, borderLeftWidth: 1, borderColor: COLOR_BLACK_12 },
  text: { fontSize: 14, lineHeight: 20 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexDirection: 'row', alignItems: 'center' },
  badge: { width: 6, height: 6, marginLeft: 4 },
  small: { fontSize: 12, lineHeight: 16 },
  time: { color: COLOR_BLACK_60 },
});
