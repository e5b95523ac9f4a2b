import { StyleSheet } from 'react-native';
import { useProfile } from '@/core/profile';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { type JobNote, useDeleteJobNote } from './data';

type CommentMenuProps = {
  jobId: string;
  note: JobNote;
  onEdit: () => void;
  onDeleted?: () => void;
};

/** What its author can do with a comment. Others have no menu. */
export function CommentMenu({ jobId, note, onEdit, onDeleted }: CommentMenuProps) {
  const { t } = useIntl();
  const deleteNote = useDeleteJobNote();
  const { save } = useSave();
  const isOwn = useProfile().id === note.account?.id;
  if (!isOwn) return null;

  const remove = () =>
    void save(() => deleteNote({ jobId, noteId: note.id }), 'errors.deleteJobNote.message', onDeleted);
  const askToRemove = () =>
    showAlert(t('jobs.jobNotes.confirmDeleteModal.text'), undefined, [
      { text: t('labels.cancel'), style: 'cancel' },
      { text: t('labels.delete'), style: 'destructive', onPress: remove },
    ]);
  return <RecordMenu onEdit={onEdit} onDelete={askToRemove} style={styles.button} />;
}

const styles = StyleSheet.create({ button: { marginLeft: 'auto' } });
