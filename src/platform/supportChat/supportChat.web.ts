import { recordCall } from '../calls';
import type { SupportChat } from '.';

const record = (action: string, ...details: unknown[]) => recordCall('supportChat', action, ...details);

/** The service has no chat for the browser. */
export const supportChat: SupportChat = {
  isSetUp: false,
  hideInAppMessages: () => {},
  showInAppMessages: () => {},
  setBottomPadding: () => {},
  handlePushMessage: () => {},
  setUserHash: async () => record('setUserHash'),
  logIn: async (user) => record('logIn', user),
  updateUser: async (user) => record('updateUser', user),
  logOut: async () => record('logOut'),
  openMessenger: async () => record('openMessenger'),
  openMessageComposer: async () => record('openMessageComposer'),
  openArticle: async (id) => record('openArticle', id),
};
