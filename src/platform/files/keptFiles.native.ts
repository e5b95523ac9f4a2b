import { Directory, File, Paths } from 'expo-file-system';
import type { KeptFiles } from '.';

// The folder's own address changes with each update of the app.
const getFile = (key: string) => new File(Paths.document, 'kept', key);

export const keptFiles: KeptFiles = {
  async keep(key, uri) {
    new Directory(Paths.document, 'kept').create({ idempotent: true });
    await new File(uri).copy(getFile(key));
  },
  find: async (key) => (getFile(key).exists ? getFile(key).uri : undefined),
  async remove(key) {
    if (getFile(key).exists) getFile(key).delete();
  },
};
