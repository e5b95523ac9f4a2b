import type { Context } from '../../context';
import { requireRole } from '../../access';
import type { FieldNoteFilterInput, Resolvers } from '../../schema/types';
import { page } from '../../store/page';
import { many, one } from '../../store/references';
import { ACCOUNTS } from '../people/accounts';
import { causesOf } from '../causes';
import { canSeeRecord, fieldsOf } from '../fields/fields';
import { FILES } from '../files';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES, type FieldNoteRecord } from './records';

/** The field of a note, if there is one and the caller may see it. */
const fieldOfNote = ({ farmId, fieldId }: FieldNoteRecord, _: unknown, context: Context) =>
  fieldsOf({ farmId, fieldIds: fieldId ? [fieldId] : [] }, _, context)[0] ?? null;

/** An advisor sees what he wrote, and what is shared with him about the fields that he sees. */
export function canSeeNote(context: Context, note: FieldNoteRecord): boolean {
  if (requireRole(context, note.farmId).role !== 'ADVISOR' || note.authorId === context.callerId) return true;
  return note.sharedWithAdvisor === true && canSeeRecord(context, note);
}

const visibleNotes = (context: Context, farmId: string) =>
  context.store.find(FIELD_NOTES, { farmId }).filter((note) => canSeeNote(context, note));

/** What the filter leaves out, or has an empty list for, does not count. */
function matches(note: FieldNoteRecord, filter: FieldNoteFilterInput): boolean {
  const { fieldId, label, query, categories, authorIds, causeIds } = filter;
  return (
    (!fieldId || note.fieldId === fieldId) &&
    (!label || (note.labels ?? []).includes(label)) &&
    (!query || (note.description ?? '').toLowerCase().includes(query.toLowerCase())) &&
    (!categories?.length || (note.category != null && categories.includes(note.category))) &&
    (!authorIds?.length || authorIds.includes(note.authorId)) &&
    (!causeIds?.length || (note.causeIds ?? []).some((id) => causeIds.includes(id)))
  );
}

export const notes: Resolvers = {
  Query: {
    fieldNotes(_, { locationId, page: pageInput, filterBy }, context) {
      const found = visibleNotes(context, locationId).filter((note) => matches(note, filterBy ?? {}));
      const rows = found.map((note) => ({ ...note, created_at: note.createdAt }));
      return page(rows, pageInput, ['created_at']);
    },
    getFieldNote: (_, { locationId, id }, context) =>
      visibleNotes(context, locationId).find((note) => note.id === id) ?? null,
  },
  FieldNote: {
    author: one(ACCOUNTS, 'authorId'),
    field: fieldOfNote,
    fieldNoteCauses: ({ causeIds }, _, { store }) => causesOf(store, causeIds),
    images: many(FILES, 'imageIds'),
    comments: ({ id }, _, { store }) => store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id }),
  },
  FieldNoteComment: {
    author: one(ACCOUNTS, 'authorId'),
  },
};
