/** A file that was made here, with its content in Base64 */
type SharedFile = { name: string; type: string; base64: string };
/** Hands a file to another app, or where no app takes files to the user. To change one's mind is no failure. */
export type ShareFile = (file: SharedFile) => Promise<void>;
export { shareFile } from './shareFile';
