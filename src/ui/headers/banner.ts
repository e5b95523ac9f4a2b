import { NavigationRouteContext } from '@react-navigation/native';
import { createContext, type ReactElement, use } from 'react';
import { BASE_HEADER_HEIGHT } from './constants';

/** What every header shows under its row, such as the job that is running. */
export type HeaderBanner = {
  element: ReactElement;
  height: number;
  /** Screens that do without the banner: the one it leads to. */
  hiddenOn: string[];
};

/** The start of the app puts the banner here while there is one, and null while there is none. */
export const HeaderBannerContext = createContext<HeaderBanner | null>(null);

/** What a header says of its own screen: of when its figures are. The start of the app puts here what draws it. */
export const HeaderHintContext = createContext<ReactElement | null>(null);

/** The banner of the screen that asks. The one answer for drawing it and for its height. */
export function useHeaderBanner(): HeaderBanner | null {
  const banner = use(HeaderBannerContext);
  const route = use(NavigationRouteContext); // none in a dialog of its own, or before the sign-in
  return banner && !banner.hiddenOn.includes(route?.name ?? '') ? banner : null;
}

/** How high this screen's header is, without the safe area above it. */
export const useBaseHeaderHeight = (): number => BASE_HEADER_HEIGHT + (useHeaderBanner()?.height ?? 0);
