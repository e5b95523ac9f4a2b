import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Localization from 'expo-localization';
import { Platform } from 'react-native';

/** Facts about the device. Reading them again costs little, and they can change while the app runs. */
export const device = {
  /** For what differs in a line or two. More than that has a file for each system. */
  system: Platform.OS as 'ios' | 'android' | 'web',
  /** Android's API level; 0 elsewhere */
  androidLevel: Platform.OS === 'android' ? Number(Platform.Version) : 0,
  appVersion: Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '1.0.0',
  /** Language codes such as "nb" or "de", the preferred one first */
  getLanguages: (): string[] => Localization.getLocales().flatMap(({ languageCode }) => languageCode ?? []),
  /** On the keys for numbers. That of a phone's region, whatever language it speaks: "," on an English one in Norway. */
  getDecimalMark: (): string | undefined => Localization.getLocales()[0]?.decimalSeparator ?? undefined,
  /** Two letters, such as "NO" */
  getCountry: (): string | null => Localization.getLocales()[0]?.regionCode ?? null,
  getCurrency: (): string | null => Localization.getLocales()[0]?.currencyCode ?? null,
  /** Browsers don't tell it. Many elsewhere have theirs in American English, so the clock has to be American, too. */
  usesMetricSystem(): boolean {
    const { measurementSystem, regionCode } = Localization.getLocales()[0] ?? {};
    if (measurementSystem) return measurementSystem !== 'us';
    return regionCode !== 'US' || !this.getTimeZone()?.startsWith('America/');
  },
  /** Browsers tell it only when they are asked for an hour. */
  uses24HourClock: (): boolean =>
    Localization.getCalendars()[0]?.uses24hourClock ??
    !new Intl.DateTimeFormat(undefined, { hour: 'numeric' }).resolvedOptions().hour12,
  /** Null where it may be hidden: a browser that protects its user from being recognised says that he is in Iceland. */
  getTimeZone(country?: string | null): string | null {
    const timeZone = Localization.getCalendars()[0]?.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
    return timeZone === 'Atlantic/Reykjavik' && country !== 'IS' ? null : timeZone;
  },
};
