import { useEffect, useState, type ReactNode } from 'react';
import { DEFAULT_APP_LOCALE } from './locales';
import { getDeviceLocale, switchLocale } from './store';

/** Starts in the device's language. Nothing is drawn before its texts are there, so that no English flashes up. */
export function IntlProvider({ children }: { children: ReactNode }) {
  const [startLocale] = useState(getDeviceLocale);
  const [isReady, setReady] = useState(startLocale === DEFAULT_APP_LOCALE);
  useEffect(() => {
    void switchLocale(startLocale).then(() => setReady(true));
  }, [startLocale]);
  return isReady ? children : null;
}
