import { useLocation } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';
import { useFieldNotesPaginated } from '@/farm/notes/data';
import { useIntl } from '@/i18n';
import { useUnseenItems } from '@/notifications';
import { useAddToField } from '../addToField';
import { EmptyTab } from '../EmptyTab';
import { TabList } from '../TabList';
import { FieldNoteItem } from './FieldNoteItem';

/** What people have noted of the field, the latest first */
export function NotesTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const list = useFieldNotesPaginated({ fieldId: field.id });
  const unseen = useUnseenItems(useLocation().id);
  const { addNote } = useAddToField(field);
  return (
    <TabList
      list={list}
      add={{ label: 'fields.timeline.buttons.addNote', onPress: addNote }}
      loadingText={t('notes.loadingText')}
      empty={<EmptyTab of="notes" onPress={addNote} />}
      extraData={unseen}
      renderRow={(note) => (
        <FieldNoteItem
          note={note}
          field={field}
          highlighted={unseen?.fieldNoteIds.includes(note.id)}
          unseenCommentIds={unseen?.fieldNoteCommentIds}
        />
      )}
    />
  );
}
