import type { FieldNoteInput } from '../../schema/types';
import { kind, type Store } from '../../store/store';
import { FILES } from '../files';

export interface FieldNoteRecord extends Omit<FieldNoteInput, 'shareWithAdvisor'> {
  farmId: string;
  authorId: string;
  imageIds?: string[];
  sharedWithAdvisor?: boolean;
  /** Somebody has begun to write it. Nobody else knows of it, and no list has it. */
  isDraft?: boolean | null;
}

export interface FieldNoteCommentRecord {
  farmId: string;
  fieldNoteId: string;
  authorId: string;
  text: string;
}

export const FIELD_NOTES = kind<FieldNoteRecord>('fieldNote');
export const FIELD_NOTE_COMMENTS = kind<FieldNoteCommentRecord>('fieldNoteComment');

/** With its photos and comments */
export function removeNote(store: Store, id: string): void {
  for (const imageId of store.get(FIELD_NOTES, id)?.imageIds ?? []) store.remove(FILES, imageId);
  for (const comment of store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id }))
    store.remove(FIELD_NOTE_COMMENTS, comment.id);
  store.remove(FIELD_NOTES, id);
}
