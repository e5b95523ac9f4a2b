import { StyleSheet } from 'react-native';
import { useProfile } from '@/core/profile';
import { useSave } from '@/core/graphql/useSave';
import { useIntl } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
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
  const { hideDropdown } = useDropdownControls();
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
  const run = (action: () => void) => () => {
    hideDropdown();
    action();
  };
  return (
    <DropdownTrigger
      dropdownWidth={180}
      options={[
        { label: t('labels.edit'), pressHandler: run(onEdit) },
        { label: t('labels.delete'), style: 'danger', pressHandler: run(askToRemove) },
      ]}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({ button: { marginLeft: 'auto' } });
