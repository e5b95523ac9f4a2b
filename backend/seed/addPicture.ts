import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { FILES, type FileRecord } from '../features/files';
import type { Store } from '../store/store';

/** Puts one of the pictures of this folder among the uploaded files, and answers its id. */
export function addPicture(store: Store, filename: string, upload?: FileRecord['upload']): string {
  const mimetype = filename.endsWith('.png') ? 'image/png' : 'image/jpeg';
  const { id } = store.add(FILES, { key: `demo-${store.newId()}-${filename}`, filename, mimetype, upload });
  store.writeContent(id, readFileSync(join(import.meta.dirname, 'pictures', filename)));
  return id;
}
