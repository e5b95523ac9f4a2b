import { getApps } from '@react-native-firebase/app';

/** False in a build without the vendor's files: then push, analytics, crash reports and remote config do nothing. */
export const hasFirebase = (): boolean => {
  try {
    return getApps().length > 0;
  } catch {
    return false;
  }
};
