import { useSave } from '@/core/graphql/useSave';
import { useDeleteFieldNote } from '@/farm/notes/changes';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';
import { hitSlop } from '@/ui/touch/hitSlop';
import type { FieldNoteDetailsParams } from '../params';

/** What its author, and whoever runs the farm, can do with a note */
export function FieldNoteDetailsMenu({ note, field }: Pick<FieldNoteDetailsParams, 'note' | 'field'>) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const deleteNote = useDeleteFieldNote();
  const { save } = useSave();
  const remove = () =>
    void save(
      () => deleteNote(note.id),
      'errors.deleteFieldNote.message',
      () => navigation.goBack(),
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    requestAnimationFrame(action);
  };
  return (
    <DropdownTrigger
      dropdownWidth={170}
      hitSlop={hitSlop(12)}
      options={[
        { label: t('labels.edit'), pressHandler: run(() => navigation.navigate('CreateNoteAI', { field, note })) },
        {
          label: t('labels.delete'),
          style: 'danger',
          pressHandler: run(() => askToConfirm('deleteFieldNote', remove)),
        },
      ]}
    />
  );
}
