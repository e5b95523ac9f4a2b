import * as config from '@react-native-firebase/remote-config';
import { hasFirebase } from '../firebase';
import type { GetRemoteText } from '.';

export const getRemoteText: GetRemoteText = async (key, defaultText) => {
  if (!hasFirebase()) return defaultText;
  const remote = config.getRemoteConfig();
  remote.defaultConfig = { ...remote.defaultConfig, [key]: defaultText };
  await config.fetchAndActivate(remote);
  return config.getString(remote, key);
};
