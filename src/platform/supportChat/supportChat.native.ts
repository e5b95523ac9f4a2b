import Intercom, { IntercomContent, Visibility } from '@intercom/intercom-react-native';
import { PixelRatio, Platform } from 'react-native';
import { INTERCOM_ANDROID_KEY, INTERCOM_APP_ID, INTERCOM_IOS_KEY } from '../settings';
import type { SupportChat } from '.';

const key = Platform.OS === 'ios' ? INTERCOM_IOS_KEY : INTERCOM_ANDROID_KEY;
const isSetUp = Boolean(INTERCOM_APP_ID && key);
let started: Promise<unknown> | undefined;
const ask = async (action: () => Promise<unknown>) => {
  if (!isSetUp) return;
  await (started ??= Intercom.initialize(key, INTERCOM_APP_ID));
  await action();
};
const ignore = () => {};

export const supportChat: SupportChat = {
  isSetUp,
  hideInAppMessages: () => void ask(() => Intercom.setInAppMessageVisibility(Visibility.GONE)).catch(ignore),
  showInAppMessages: () => void ask(() => Intercom.setInAppMessageVisibility(Visibility.VISIBLE)).catch(ignore),
  // Android counts in pixels.
  setBottomPadding: (points) =>
    void ask(() =>
      Intercom.setBottomPadding(Platform.OS === 'ios' ? points : PixelRatio.getPixelSizeForLayoutSize(points)),
    ).catch(ignore),
  // The SDK opens a tapped message by itself once it runs.
  handlePushMessage: () => void ask(async () => {}).catch(ignore),
  setUserHash: (hash) => ask(() => Intercom.setUserHash(hash)),
  logIn: (user) => ask(() => Intercom.loginUserWithUserAttributes(user)),
  updateUser: (user) => ask(() => Intercom.updateUser(user)),
  logOut: () => ask(() => Intercom.logout()),
  openMessenger: () => ask(() => Intercom.present()),
  openMessageComposer: () => ask(() => Intercom.presentMessageComposer()),
  openArticle: (id) => ask(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
};
