import * as firebase from '@react-native-firebase/crashlytics';
import { hasFirebase } from '../firebase';
import type { CrashReports } from '.';

const toError = (error: unknown) => (error instanceof Error ? error : new Error(String(error)));

export const crashReports: CrashReports = {
  recordError(error, context) {
    if (hasFirebase()) firebase.recordError(firebase.getCrashlytics(), toError(error), context);
  },
  setUserId(id) {
    if (hasFirebase()) void firebase.setUserId(firebase.getCrashlytics(), id);
  },
  setAttribute(name, value) {
    if (hasFirebase()) void firebase.setAttribute(firebase.getCrashlytics(), name, value);
  },
};
