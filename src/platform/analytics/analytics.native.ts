import * as firebase from '@react-native-firebase/analytics';
import { hasFirebase } from '../firebase';
import type { Analytics } from '.';

const send = async (action: (instance: ReturnType<typeof firebase.getAnalytics>) => Promise<unknown> | void) => {
  if (hasFirebase()) await action(firebase.getAnalytics());
};
const ignore = () => {};

export const analytics: Analytics = {
  logScreen: (name) =>
    void send((it) => firebase.logScreenView(it, { screen_name: name, screen_class: name })).catch(ignore),
  logEvent: (name, details) => void send((it) => firebase.logEvent(it, name as 'custom', details)).catch(ignore),
  setUserId: (id) => void send((it) => firebase.setUserId(it, id)).catch(ignore),
  setUserProperty: (name, value) => void send((it) => firebase.setUserProperty(it, name, value)).catch(ignore),
  reset: () => send((it) => firebase.resetAnalyticsData(it)),
};
