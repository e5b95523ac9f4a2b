import { matchesQuery } from '../../../src/lib/matchesQuery';
import { MEMBERS, recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { dayAt, mondayOf, seasonOf, toMoment } from '../../days';
import { badInput, notFound } from '../../errors';
import { readPoint } from '../../geometry';
import { notify } from '../../notices';
import { toId } from '../../runs';
import type { FieldNoteFilterInput, FieldNoteInput, Resolvers } from '../../schema/types';
import { page } from '../../store/page';
import { many } from '../../store/references';
import type { Store, Stored } from '../../store/store';
import { causesOf, checkCauses } from '../causes';
import { farmOf } from '../farms';
import { canSeeField, FIELDS, fieldsOf } from '../fields/fields';
import { FILES, saveUpload } from '../files';
import { isManagedBy } from '../jobs/access';
import { findWorker } from '../people/accounts';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES, removeNote, type FieldNoteRecord } from './records';

/** The field of a note, if there is one and the caller may see it. */
const fieldOfNote = ({ farmId, fieldId }: FieldNoteRecord, _: unknown, context: Context) =>
  fieldsOf({ farmId, fieldIds: fieldId ? [fieldId] : [] }, _, context)[0] ?? null;

/**
 * Tells which of a farm's notes the caller may see: an advisor what he wrote, and what is shared with him about the fields
 * that he sees.
 */
export function canSeeNote(context: Context, farmId: string): (note: FieldNoteRecord) => boolean {
  const { store, callerId } = context;
  const isAdvisor = requireRole(context, farmId).role === 'ADVISOR';
  const canSee = canSeeField(context, farmId);
  const isSharedWithHim = ({ sharedWithAdvisor, fieldId }: FieldNoteRecord) => {
    const field = store.get(FIELDS, fieldId);
    return sharedWithAdvisor === true && (!fieldId || (field !== undefined && canSee(field)));
  };
  return (note) =>
    note.farmId === farmId && !note.isDraft && (!isAdvisor || note.authorId === callerId || isSharedWithHim(note));
}

const visibleNotes = (context: Context, farmId: string) =>
  context.store.find(FIELD_NOTES, { farmId }).filter(canSeeNote(context, farmId));

/** A note that the caller may change: his own, also before anybody sees it, or whatever he sees on a farm that he runs. */
export function ownNote(context: Context, farmId: string, id: string): Stored<FieldNoteRecord> {
  const note = recordOf(context, FIELD_NOTES, farmId, id);
  if (note.authorId === context.callerId) return note;
  if (!canSeeNote(context, farmId)(note)) throw notFound(FIELD_NOTES.name);
  requireRole(context, farmId, ['FARMER', 'MANAGER']);
  return note;
}

/** What the filter leaves out, or has an empty list for, does not count. */
function matches(store: Store, note: FieldNoteRecord, filter: FieldNoteFilterInput): boolean {
  const { fieldId, label, query, categories, authorIds, causeIds } = filter;
  const readTexts = () => [
    note.description ?? '',
    ...(note.labels ?? []),
    ...causesOf(store, note.causeIds).map(({ name }) => name),
    store.get(FIELDS, note.fieldId)?.name ?? '',
  ];
  return (
    (!fieldId || note.fieldId === fieldId) &&
    (!label || (note.labels ?? []).includes(label)) &&
    (!categories?.length || (note.category != null && categories.includes(note.category))) &&
    (!authorIds?.length || authorIds.includes(note.authorId)) &&
    (!causeIds?.length || (note.causeIds ?? []).some((id) => causeIds.includes(id))) &&
    (!query || matchesQuery(readTexts().join('\n'), query))
  );
}

/** A field that was deleted while somebody wrote about it is no reason to refuse his note. */
function readInput(context: Context, held: FieldNoteRecord, input: FieldNoteInput): Partial<FieldNoteRecord> {
  const { shareWithAdvisor, ...content } = input;
  const { point, amount, causeIds } = content;
  if (point) readPoint(point);
  if (amount && amount < 0) throw badInput('Nobody counts less than nothing');
  checkCauses(context, held.farmId, causeIds, held.causeIds);
  return { ...content, ...(shareWithAdvisor !== undefined && { sharedWithAdvisor: shareWithAdvisor ?? false }) };
}

/** Each counts the notes since its first day, which begins at midnight on the farm. */
function readStats(context: Context, farmId: string) {
  const { timeZone, seasonCutoffDate } = farmOf(context, farmId);
  const today = dayAt(timeZone);
  // Only those who manage the farm know when its seasons start. For all others they are the calendar years.
  const [seasonStart] = seasonOf(today, isManagedBy(context, farmId) ? seasonCutoffDate : null);
  const days = visibleNotes(context, farmId).map(({ createdAt }) => dayAt(timeZone, createdAt));
  const countSince = (first: string) => days.filter((day) => day >= first).length;
  return [
    { period: 'TODAY', value: countSince(today) },
    { period: 'CURRENT_WEEK', value: countSince(mondayOf(today)) },
    { period: 'CURRENT_SEASON', value: countSince(seasonStart) },
  ];
}

const membersOf = (store: Store, farmId: string) => store.find(MEMBERS, { farmId }).map(({ accountId }) => accountId);

const authorOf = ({ authorId }: { authorId: string }, _: unknown, { store }: Context) =>
  findWorker(store, authorId) ?? null;

export const notes: Resolvers = {
  Query: {
    fieldNotes(_, { locationId, page: pageInput, filterBy }, context) {
      const found = visibleNotes(context, locationId).filter((note) => matches(context.store, note, filterBy ?? {}));
      const rows = found.toReversed().map((note) => ({ ...note, created_at: note.createdAt })); // also within a second
      return page(rows, pageInput, ['created_at']);
    },
    getFieldNote(_, { locationId, id }, context) {
      const note = context.store.get(FIELD_NOTES, id);
      return note && canSeeNote(context, locationId)(note) ? note : null;
    },
    getFieldNoteStats: (_, { locationId }, context) => ({
      name: 'Notes',
      type: 'FIELD_NOTES_COUNT',
      stats: readStats(context, locationId),
    }),
  },
  Mutation: {
    createFieldNote: (_, { locationId }, { store, callerId, doneAt }) =>
      store.add(FIELD_NOTES, { farmId: locationId, authorId: callerId, isDraft: true, createdAt: toMoment(doneAt) }).id,

    publishNote(_, { locationId, id, input }, context) {
      const { store, callerId } = context;
      const held = ownNote(context, locationId, id);
      const note = store.change(FIELD_NOTES, id, { ...readInput(context, held, input), isDraft: null });
      if (held.isDraft)
        notify(store, membersOf(store, locationId), {
          farmId: locationId,
          type: 'FIELD_NOTE_CREATED',
          entityId: id,
          createdById: callerId,
        });
      return note;
    },

    updateFieldNote(_, { locationId, fieldNoteId, input }, context) {
      const held = ownNote(context, locationId, fieldNoteId);
      return context.store.change(FIELD_NOTES, fieldNoteId, readInput(context, held, input));
    },

    deleteFieldNote(_, { locationId, id }, context) {
      if (context.store.get(FIELD_NOTES, id)) removeNote(context.store, ownNote(context, locationId, id).id);
      return id;
    },

    uploadFieldNoteImage(_, { locationId, fieldNoteId, file }, context) {
      const { id, imageIds = [] } = ownNote(context, locationId, fieldNoteId);
      const photo = saveUpload(context.store, file);
      context.store.change(FIELD_NOTES, id, { imageIds: [...imageIds, photo.id] });
      return photo;
    },

    deleteFieldNoteImage(_, { locationId, fieldNoteId, fileId }, context) {
      const { id, imageIds = [] } = ownNote(context, locationId, fieldNoteId);
      const imageId = toId(context, FILES, fileId, locationId);
      if (!imageIds.includes(imageId)) return true; // two may do it at once, and an answer may get lost
      context.store.remove(FILES, imageId);
      context.store.change(FIELD_NOTES, id, { imageIds: imageIds.filter((one) => one !== imageId) });
      return true;
    },

    addFieldNoteComment(_, { locationId, noteId, comment }, context) {
      const { store, callerId } = context;
      const note = recordOf(context, FIELD_NOTES, locationId, noteId);
      if (!canSeeNote(context, locationId)(note)) throw notFound(FIELD_NOTES.name);
      const text = comment.trim();
      if (!text) throw badInput('A comment needs words');
      const { id } = store.add(FIELD_NOTE_COMMENTS, {
        farmId: locationId,
        fieldNoteId: noteId,
        authorId: callerId,
        text,
      });
      notify(store, membersOf(store, locationId), {
        farmId: locationId,
        type: 'FIELD_NOTE_COMMENT_CREATED',
        entityId: id,
        parentId: noteId,
        createdById: callerId,
      });
      return note;
    },
  },
  FieldNote: {
    author: authorOf,
    field: fieldOfNote,
    fieldNoteCauses: ({ causeIds }, _, { store }) => causesOf(store, causeIds),
    images: many(FILES, 'imageIds'),
    comments: ({ id }, _, { store }) => store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id }),
  },
  FieldNoteComment: {
    author: authorOf,
  },
};
