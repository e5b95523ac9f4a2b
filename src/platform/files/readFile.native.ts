import { File } from 'expo-file-system';
import type { ReadFile } from '.';

/** The phones' `fetch` sends no addresses, only what can read itself. */
export const readFile: ReadFile = async (file) => ({ ...file, bytes: () => new File(file.uri).bytes() });
