/** A picked photo: its address on the device, its name and its MIME type. */
export type LocalFile = { uri: string; name: string; type: string };
/** What a request can carry: phones send the file from its address, a browser has to read it first. */
export type ReadFile = (file: LocalFile) => Promise<LocalFile | File>;
export { readFile } from './readFile';
