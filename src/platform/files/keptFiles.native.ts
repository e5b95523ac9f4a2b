import { Directory, File, Paths } from 'expo-file-system';
import type { KeptFiles } from '.';

// The folder's own address changes with each update of the app.
const getFile = (key: string) => new File(Paths.document, 'kept', key);
const makeFolder = () => new Directory(Paths.document, 'kept').create({ idempotent: true });

export const keptFiles: KeptFiles = {
  async keep(key, uri) {
    makeFolder();
    const [copy, file] = [getFile(key), new File(uri)];
    // An earlier try may have had room for the file, and none for the list that names it.
    if (!copy.exists && file.exists) await file.copy(copy);
    return copy.exists;
  },
  find: async (key) => (getFile(key).exists ? getFile(key).uri : undefined),
  async write(key, text) {
    makeFolder();
    getFile(key).write(text);
  },
  read: async (key) => (getFile(key).exists ? getFile(key).text() : undefined),
  async remove(key) {
    if (getFile(key).exists) getFile(key).delete();
  },
};
