import type { GetRemoteText } from '.';

/** A value to try: `localStorage["remote:app_version"] = "9.0.0"`. */
export const getRemoteText: GetRemoteText = async (key, defaultText) =>
  globalThis.localStorage?.getItem(`remote:${key}`) ?? defaultText;
