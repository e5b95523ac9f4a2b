import { randomUUID } from 'node:crypto';
import { toMoment } from '../days';
import { notFound } from '../errors';
import { readPictureType } from '../pictures';
import type { Resolvers } from '../schema/types';
import { all, has, isAtMost } from '../store/search';
import { kind, type Store, type Stored } from '../store/store';
import type { UploadedFile } from '../uploads';

export interface FileRecord {
  /** Part of the file's address: whoever knows that may open the file, and ids can be guessed. */
  key: string;
  filename: string;
  mimetype: string;
  /** Who uploaded it before there was a record to name it, on which farm, and for what. */
  upload?: { farmId: string; accountId: string; for: 'harvest' | 'sale' | 'customer' };
}

export const FILES = kind<FileRecord>('file');

/** All that people upload are photos. */
export function saveUpload(
  store: Store,
  { name, bytes }: Pick<UploadedFile, 'name' | 'bytes'>,
  upload?: FileRecord['upload'],
): Stored<FileRecord> {
  const mimetype = readPictureType(bytes);
  const file = store.add(FILES, { key: randomUUID(), filename: name, mimetype, upload });
  store.writeContent(file.id, bytes);
  return file;
}

/** Whether it waits for a record of this kind on this farm */
export const isUploadedFor = (
  { upload }: Pick<FileRecord, 'upload'>,
  farmId: string,
  subject: NonNullable<FileRecord['upload']>['for'],
): boolean => upload?.farmId === farmId && upload.for === subject;

/** Ids can be guessed: a record names no photos but those that were uploaded for its like on its farm, or that it has already. */
export function checkPhotos(
  store: Store,
  farmId: string,
  subject: 'harvest' | 'sale',
  ids: string[] | null | undefined,
  held?: string[] | null,
): void {
  const isNew = (id: string) => isUploadedFor(store.get(FILES, id) ?? {}, farmId, subject);
  if (ids?.some((id) => !held?.includes(id) && !isNew(id))) throw notFound('photo');
}

/** A form stays open for as long as nobody closes the app: for days, not for months. */
const FORM_LASTS_MS = 30 * 86_400_000;
/** Whatever the member is called: a text that only looks like the id keeps the photo, too. */
const IS_UNNAMED = {
  text: `CAST(id AS TEXT) NOT IN
    (SELECT atom FROM records AS other, json_tree(other.data) WHERE type = 'text' AND atom GLOB '[0-9]*')`,
  values: [],
};

/** Deletes the photos of harvests, sales and customers that were given up before they were saved. */
export function forgetLeftPhotos(store: Store): void {
  const isOld = isAtMost('createdAt', toMoment(Date.now() - FORM_LASTS_MS));
  store.atomic(() => {
    for (const id of store.search(FILES, all([isOld, has('upload'), IS_UNNAMED]))) store.remove(FILES, id);
  });
}

export const files: Resolvers = {
  File: {
    path: ({ key }, _, { origin }) => `${origin}/files/${key}`,
  },
};
