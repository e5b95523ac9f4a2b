/** The local backend: reached from the iOS simulator as it is, from an Android device after `adb reverse tcp:4000 tcp:4000`. */
export const defaultHost = 'http://localhost:4000';
