import { randomUUID } from 'node:crypto';
import { readPictureType } from '../pictures';
import type { Resolvers } from '../schema/types';
import { kind, type Store, type Stored } from '../store/store';
import type { UploadedFile } from '../uploads';

export interface FileRecord {
  /** Part of the file's address: whoever knows that may open the file, and ids can be guessed. */
  key: string;
  filename: string;
  mimetype: string;
}

export const FILES = kind<FileRecord>('file');

/** All that people upload are photos. */
export function saveUpload(store: Store, upload: UploadedFile): Stored<FileRecord> {
  const mimetype = readPictureType(upload.bytes);
  const file = store.add(FILES, { key: randomUUID(), filename: upload.name, mimetype });
  store.writeContent(file.id, upload.bytes);
  return file;
}

export const files: Resolvers = {
  File: {
    path: ({ key }, _, { origin }) => `${origin}/files/${key}`,
  },
};
