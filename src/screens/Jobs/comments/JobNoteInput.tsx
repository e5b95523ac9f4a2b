import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSave } from '@/core/graphql/useSave';
import { useUpdateJobNote } from '@/farm/jobs/changes';
import { type JobNote, useAddJobNote } from '@/farm/jobs/comments/data';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { CloseSmallIcon } from '@/ui/icons';
import { useKeptState } from '@/ui/forms/keptForms';
import { ChatCommentInputArea } from '@/ui/people/comments';
import { COLUMN } from '@/ui/layout';
import { COLOR_BLACK_12, COLOR_BLACK_4, COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

type JobNoteInputProps = {
  jobId: string;
  autoFocus?: boolean;
  editedNote?: JobNote;
  endEditing: () => void;
  onAdded: () => void;
};

/** Answers a job's thread, or changes a comment in it. */
export function JobNoteInput({ jobId, autoFocus, editedNote, endEditing, onAdded }: JobNoteInputProps) {
  const { t } = useIntl();
  const addNote = useAddJobNote();
  const updateNote = useUpdateJobNote();
  const adding = useSave(); // with a key of its own: an edit in between doesn't make the next try a second comment
  const updating = useSave();
  const isBusy = adding.saving || updating.saving;

  // A half-written answer is still there after another comment was changed.
  const [answer, setAnswer] = useKeptState('answer', '');
  const [change, setChange] = useState<{ id: string; text: string }>();
  const changedText = change && change.id === editedNote?.id ? change.text : (editedNote?.note ?? '');
  const text = editedNote ? changedText : answer;
  const setText = (typed: string) => (editedNote ? setChange({ id: editedNote.id, text: typed }) : setAnswer(typed));

  const leaveEdit = () => {
    setChange(undefined);
    endEditing();
  };
  const send = () => {
    const input = { note: text.trim() };
    if (editedNote)
      void updating.save(
        () => updateNote({ jobId, noteId: editedNote.id, input }),
        'errors.updateJobNote.message',
        leaveEdit,
      );
    else
      void adding.save(
        (key) => addNote({ jobId, input }, key),
        'errors.addJobNote.message',
        () => {
          setAnswer('');
          onAdded();
        },
      );
  };
  return (
    <View style={styles.box}>
      {editedNote && (
        <View style={[COLUMN, styles.edited]}>
          <AppText numberOfLines={2} style={styles.editedText}>
            {editedNote.note}
          </AppText>
          <Touchable disabled={isBusy} onPress={leaveEdit} hitSlop={hitSlop(16)} accessibilityLabel={t('labels.close')}>
            <CloseSmallIcon color={COLOR_BLACK_60} />
          </Touchable>
        </View>
      )}
      <ChatCommentInputArea
        key={editedNote?.id}
        autoFocus={autoFocus || !!editedNote}
        isEdit={!!editedNote}
        text={text}
        onChangeText={setText}
        editable={!isBusy}
        onSend={send}
        style={COLUMN}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { borderTopWidth: 1, borderTopColor: COLOR_BLACK_12 },
  edited: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, backgroundColor: COLOR_BLACK_4 },
  editedText: { flex: 1, fontSize: 14, color: COLOR_BLACK_60 },
});
