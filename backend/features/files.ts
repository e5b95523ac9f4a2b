import { randomUUID } from 'node:crypto';
import type { Resolvers } from '../schema/types';
import { kind, type Store, type Stored } from '../store/store';

export interface FileRecord {
  /** Part of the file's address: whoever knows that may open the file, and ids can be guessed. */
  key: string;
  filename: string;
  mimetype: string;
}

export const FILES = kind<FileRecord>('file');

export async function saveUpload(store: Store, upload: File): Promise<Stored<FileRecord>> {
  const bytes = new Uint8Array(await upload.arrayBuffer());
  const file = store.add(FILES, {
    key: randomUUID(),
    filename: upload.name,
    mimetype: upload.type || 'application/octet-stream',
  });
  store.writeContent(file.id, bytes);
  return file;
}

export const files: Resolvers = {
  File: {
    path: ({ key }, _, { origin }) => `${origin}/files/${key}`,
  },
};
