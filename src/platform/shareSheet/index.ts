/** A file that was made here, with its content in Base64 */
type SharedFile = { name: string; type: string; base64: string };
/** Hands a file to another app, or where no app takes files to the user. To change one's mind is no failure. */
export type ShareFile = (file: SharedFile) => Promise<void>;
/** The same for words. The title names the file that they come in where no app takes them. */
export type ShareText = (title: string, text: string) => Promise<void>;
export { shareFile, shareText } from './share';
