type SupportChatUser = {
  userId: string;
  email: string;
  name?: string;
  languageOverride?: string;
  /** Seconds since 1970 */
  signedUpAt?: number;
};
export type SupportChat = {
  /** Where it isn't, nothing that leads to it is offered. */
  isSetUp: boolean;
  hideInAppMessages: () => void;
  showInAppMessages: () => void;
  /** Room for what stands below the chat's own button, in layout points */
  setBottomPadding: (points: number) => void;
  /** Opens the chat when a push message of it was tapped. */
  handlePushMessage: () => void;
  /** Proves the user's identity to the service; before `logIn`. */
  setUserHash: (hash: string) => Promise<void>;
  logIn: (user: { userId: string; email: string }) => Promise<void>;
  updateUser: (user: SupportChatUser) => Promise<void>;
  logOut: () => Promise<void>;
  /** Its main window */
  openMessenger: () => Promise<void>;
  openMessageComposer: () => Promise<void>;
  openArticle: (id: string) => Promise<void>;
};
export { supportChat } from './supportChat';
