import { create } from 'zustand';

type GuideButtonStore = { isButtonHidden: boolean; hideButton: () => void; resetStore: () => void };

/** Whether the user put the card with the next step away. It comes back with the next start or another farm. */
export const useGuideButtonStore = create<GuideButtonStore>((set) => ({
  isButtonHidden: false,
  hideButton: () => set({ isButtonHidden: true }),
  resetStore: () => set({ isButtonHidden: false }),
}));
