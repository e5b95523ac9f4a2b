import { create } from 'zustand';
import type { FirstRoute } from './firstRoute';

type InitialRouteStore = { initialRoute: FirstRoute | null; setInitialRoute: (route: FirstRoute | null) => void };

/** Offered to screens that know better than `chooseFirstRoute` where the app starts next. None does at present. */
export const useInitialRouteStore = create<InitialRouteStore>((set) => ({
  initialRoute: null,
  setInitialRoute: (initialRoute) => set({ initialRoute }),
}));

type GuideButtonStore = { isButtonHidden: boolean; hideButton: () => void; resetStore: () => void };

/** Whether the user put the card with the next step away. It comes back with the next start or another farm. */
export const useGuideButtonStore = create<GuideButtonStore>((set) => ({
  isButtonHidden: false,
  hideButton: () => set({ isButtonHidden: true }),
  resetStore: () => set({ isButtonHidden: false }),
}));
