/** A file by its address on the device */
export type FileAddress = { uri: string; name: string; type: string };
/** The file in the form in which this platform can send it. */
export type ReadFile = (file: FileAddress) => Promise<unknown>;
export { readFile } from './readFile';

/** Files that outlast the app: a phone clears away what its camera or gallery has handed over. */
export type KeptFiles = {
  /** Gives whether there is a copy: what was chosen may be gone by then, such as a card that was pulled out. */
  keep: (key: string, uri: string) => Promise<boolean>;
  /** Where the copy lies now */
  find: (key: string) => Promise<string | undefined>;
  /** For texts that are too long for `storage` */
  write: (key: string, text: string) => Promise<void>;
  read: (key: string) => Promise<string | undefined>;
  remove: (key: string) => Promise<void>;
};
export { keptFiles } from './keptFiles';
