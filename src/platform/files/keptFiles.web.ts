import type { KeptFiles } from '.';

const open = () => caches.open('kept-files');
const getAddress = (key: string) => `/kept/${key}`;

export const keptFiles: KeptFiles = {
  async keep(key, uri) {
    const file = await fetch(uri).catch(() => undefined);
    if (file) await (await open()).put(getAddress(key), file);
    return file !== undefined;
  },
  async find(key) {
    const file = await (await open()).match(getAddress(key));
    return file && URL.createObjectURL(await file.blob());
  },
  write: async (key, text) => (await open()).put(getAddress(key), new Response(text)),
  read: async (key) => (await (await open()).match(getAddress(key)))?.text(),
  remove: async (key) => void (await (await open()).delete(getAddress(key))),
};
