import type { CoordinateInput, FieldNoteCategoryEnum, Resolvers } from '../schema/types';
import { many, one } from '../store/references';
import { kind, type Stored } from '../store/store';
import { ACCOUNTS } from './accounts';
import { fieldsOf } from './fields';
import { FILES } from './files';

export interface FieldNoteRecord {
  farmId: string;
  fieldId: string | null;
  authorId: string;
  description: string;
  category: FieldNoteCategoryEnum;
  point?: CoordinateInput;
  imageIds?: string[];
  labels?: string[];
  sharedWithAdvisor?: boolean;
}

export interface FieldNoteCommentRecord {
  fieldNoteId: string;
  authorId: string;
  text: string;
}

export const FIELD_NOTES = kind<FieldNoteRecord>('fieldNote');
export const FIELD_NOTE_COMMENTS = kind<FieldNoteCommentRecord>('fieldNoteComment');

export const notes: Resolvers = {
  FieldNote: {
    author: one(ACCOUNTS, 'authorId'),
    field: ({ farmId, fieldId }: FieldNoteRecord, _, context) =>
      fieldsOf({ farmId, fieldIds: fieldId ? [fieldId] : [] }, _, context)[0] ?? null,
    images: many(FILES, 'imageIds'),
    comments: ({ id }: Stored<FieldNoteRecord>, _, { store }) => store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id }),
  },
  FieldNoteComment: {
    author: one(ACCOUNTS, 'authorId'),
  },
};
