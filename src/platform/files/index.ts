/** A file by its address on the device */
export type FileAddress = { uri: string; name: string; type: string };
/** The file in the form in which this platform can send it. */
export type ReadFile = (file: FileAddress) => Promise<unknown>;
export { readFile } from './readFile';
