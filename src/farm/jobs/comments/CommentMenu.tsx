import { StyleSheet } from 'react-native';
import { useProfile } from '@/core/profile';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { askToDelete } from '@/ui/askToConfirm';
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
  return (
    <RecordMenu
      onEdit={onEdit}
      onDelete={() => askToDelete(t('jobs.jobNotes.confirmDeleteModal.text'), remove)}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { marginLeft: 'auto' } });
