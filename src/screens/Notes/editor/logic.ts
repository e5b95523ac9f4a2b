import type * as Api from '@/core/graphql/api';
import type { Cause } from '@/farm/causes/data';
import type { FieldNote } from '@/farm/notes/data';
import { isMonitoringNote, NOTES_MONITORING_CATEGORIES } from '@/farm/notes/logic';
import { makePointInput, type Point } from '@/lib/geometry';
import { inputToNumber, isAmountText } from '@/lib/numbers';
import { isComplete } from '@/ui/forms/record/form';
import type { CreateNoteParams } from '../params';

/** What the editor holds, of either kind of note. The kind that is shown decides what is sent. */
export type NoteDraft = {
  text: string;
  point: Point | null;
  causes: readonly Cause[];
  labels: readonly string[];
  aiComment: string | null;
  category: Api.FieldNoteCategoryEnum;
  /** The count or estimate, as typed */
  amount: string;
};

/** What the editor reads of a note */
export type EditedNote = Pick<
  FieldNote,
  'id' | 'description' | 'point' | 'fieldNoteCauses' | 'labels' | 'aiComment' | 'category' | 'amount' | 'images'
>;

/** A note that is not written yet, with what is known of it already */
export const makeNewNote = (params: CreateNoteParams): EditedNote => ({
  id: '',
  description: '',
  point: params.preselectedPoint ?? null,
  fieldNoteCauses: [...(params.preselectedCauses ?? [])],
  labels: [],
  aiComment: null,
  category: params.preselectedCategory ?? null,
  amount: null,
  images: [],
});

export const toNoteDraft = (note: EditedNote): NoteDraft => ({
  text: note.description ?? '',
  point: note.point,
  causes: note.fieldNoteCauses ?? [],
  labels: note.labels ?? [],
  aiComment: note.images?.length ? note.aiComment : null, // it was found on photos that are gone
  category: isMonitoringNote(note) ? note.category! : NOTES_MONITORING_CATEGORIES[0],
  amount: note.amount === null ? '' : String(note.amount),
});

export const findMissing = ({ text, aiComment, point, causes, amount }: NoteDraft, isMonitoring: boolean) => ({
  text: !isMonitoring && !text.trim() && !aiComment,
  point: isMonitoring && !point,
  causes: isMonitoring && causes.length === 0,
  amount: isMonitoring && !(amount.trim() && isAmountText(amount)), // none counted is a finding: a spraying may hang on it
});

/**
 * What is saved of a draft, or null while something is missing. A kind leaves out what only the other one has, and whoever
 * doesn't see the note's field leaves it as it is.
 */
export function makeNoteInput(draft: NoteDraft, isMonitoring: boolean, fieldId?: string): Api.FieldNoteInput | null {
  if (!isComplete(findMissing(draft, isMonitoring))) return null;
  const { text, point, causes, labels, aiComment, category, amount } = draft;
  const input: Api.FieldNoteInput = {
    point: point && makePointInput(point),
    description: text,
    shareWithAdvisor: true,
    ...(fieldId && { fieldId }),
    causeIds: causes.map(({ id }) => id),
  };
  return isMonitoring
    ? { ...input, category, amount: inputToNumber(amount) }
    : { ...input, labels: [...labels], aiComment };
}
