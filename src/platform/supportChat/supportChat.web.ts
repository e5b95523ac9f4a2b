import { recordCall } from '../calls';
import { SUPPORT_EMAIL } from '../settings';
import type { SupportChat } from '.';

const record = (action: string, ...details: unknown[]) => recordCall('supportChat', action, ...details);

/** In the browser the support answers by mail. */
export const supportChat: SupportChat = {
  hideInAppMessages: () => {},
  showInAppMessages: () => {},
  setBottomPadding: () => {},
  handlePushMessage: () => {},
  setUserHash: async () => record('setUserHash'),
  logIn: async (user) => record('logIn', user),
  updateUser: async (user) => record('updateUser', user),
  logOut: async () => record('logOut'),
  async openMessageComposer() {
    record('openMessageComposer');
    globalThis.open?.(`mailto:${SUPPORT_EMAIL}`);
  },
  openArticle: async (id) => record('openArticle', id),
};
