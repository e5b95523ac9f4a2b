import { useSave } from '@/core/graphql/useSave';
import { useDeleteFieldNote } from '@/farm/notes/changes';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';
import type { FieldNoteDetailsParams } from '../params';

/** What its author, and whoever runs the farm, can do with a note */
export function FieldNoteDetailsMenu({ note, field }: Pick<FieldNoteDetailsParams, 'note' | 'field'>) {
  const navigation = useAppNavigation();
  const deleteNote = useDeleteFieldNote();
  const { save } = useSave();
  const remove = () =>
    save(
      () => deleteNote(note.id),
      'errors.deleteFieldNote.message',
      () => navigation.goBack(),
    );
  return (
    <RecordMenu
      onEdit={() => navigation.navigate('CreateNoteAI', { field, note })}
      onDelete={() => askToConfirm('deleteFieldNote', remove)}
    />
  );
}
