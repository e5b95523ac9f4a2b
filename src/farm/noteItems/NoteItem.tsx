import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardLine, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { UserPic } from '@/ui/people/UserPic';
import type { FieldNote } from '../notes/data';
import { getNoteLine } from './cardTexts';

type NoteItemProps = ListCardProps & {
  note: FieldNote;
  /** Of the note's field, where the user sees it */
  fieldName?: string;
};

/** One note in a list: when, where, what, and who wrote it */
export function NoteItem({ note, fieldName, style, ...rest }: NoteItemProps) {
  const { t, format } = useIntl();
  const date = dateFromApiFormat(note.createdAt);
  const day = format(date, useDayPattern(date));
  return (
    <ListCard testID="noteItem" {...rest} style={[styles.card, style]}>
      <View style={styles.lines}>
        {!!note.labels?.length && <CardLine numberOfLines={1}>{note.labels.join(' / ')}</CardLine>}
        <CardTitle>{fieldName ? `${day} · ${fieldName}` : day}</CardTitle>
        <CardLine numberOfLines={1}>{getNoteLine(note, t)}</CardLine>
      </View>
      {note.author && <UserPic user={note.author} style={styles.author} />}
    </ListCard>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center' },
  lines: { flex: 1, gap: 2 },
  author: { alignSelf: 'flex-end' },
});
