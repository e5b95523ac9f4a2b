import { File } from 'expo-file-system';
import type { ReadFile } from '.';

/** The phones' `fetch` sends no addresses, only what can read itself. */
export const readFile: ReadFile = async (address) => {
  const file = new File(address.uri);
  return { ...address, size: file.size, bytes: () => file.bytes() };
};
