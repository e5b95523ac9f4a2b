/** The text published under the key, or the default where none is. Fails without a connection. */
export type GetRemoteText = (key: string, defaultText: string) => Promise<string>;
export { getRemoteText } from './remoteConfig';
