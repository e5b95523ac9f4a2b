import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { AppText } from '@/ui/AppText';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_RED_6, COLOR_WHITE } from '@/ui/theme';
import { TouchableComponent, type TouchableComponentProps } from '@/ui/touch/TouchableComponent';
import type { FieldNote } from '../notes/data';
import { getNoteLine } from './cardTexts';

type NoteItemProps = TouchableComponentProps & {
  note: FieldNote;
  /** Of the note's field, where the user sees it */
  fieldName?: string;
  /** Something about it is new to the user. */
  highlighted?: boolean;
};

/** One note in a list: when, where, what, and who wrote it */
export function NoteItem({ note, fieldName, highlighted = false, style, ...rest }: NoteItemProps) {
  const { t, format } = useIntl();
  const now = useCurrentDate();
  const date = dateFromApiFormat(note.createdAt);
  const day = format(date, date.getFullYear() === now.getFullYear() ? 'LLL d' : 'LLL d yyyy');
  return (
    <TouchableComponent testID="noteItem" {...rest} style={[styles.card, highlighted && styles.highlighted, style]}>
      <View style={styles.lines}>
        {!!note.labels?.length && (
          <AppText numberOfLines={1} style={styles.detail}>
            {note.labels.join(' / ')}
          </AppText>
        )}
        <AppText weight="bold" numberOfLines={1} style={styles.title}>
          {fieldName ? `${day} - ${fieldName}` : day}
        </AppText>
        <AppText numberOfLines={1} style={styles.detail}>
          {getNoteLine(note, t)}
        </AppText>
      </View>
      {note.author && <UserPic user={note.author} style={styles.author} />}
    </TouchableComponent>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 68,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLOR_BLACK_12,
    backgroundColor: COLOR_WHITE,
  },
  highlighted: { backgroundColor: COLOR_RED_6 },
  lines: { flex: 1, gap: 2 },
  title: { fontSize: 14 },
  detail: { fontSize: 14, color: COLOR_BLACK_60 },
  author: { alignSelf: 'flex-end' },
});
