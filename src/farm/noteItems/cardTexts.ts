import { isMonitoringNote } from '../notes/logic';
import type { FieldNote } from '../notes/data';
import type { Translate } from '@/i18n';
import { separateNumber } from '@/lib/numbers';

/** What a row says of its note, on one line */
export function getNoteLine(note: FieldNote, t: Translate): string {
  if (!isMonitoringNote(note)) return (note.description ?? '').replace(/\s*\n\s*/g, ' ');
  const cause = (note.fieldNoteCauses ?? []).map(({ name }) => name).join(', ');
  return t(`notes.listItem.subTitle.${note.category}`, {
    amount: separateNumber(note.amount ?? 0),
    cause,
    defaultValue: '',
  });
}
