import { create } from 'zustand';

type FarmSwitcherStore = { isOpen: boolean; onLocationSwitcherOpen: () => void; onLocationSwitcherClose: () => void };

/** Whether the list of the user's farms is open. It opens over any screen. */
export const useLocationSwitcherStore = create<FarmSwitcherStore>((set) => ({
  isOpen: false,
  onLocationSwitcherOpen: () => set({ isOpen: true }),
  onLocationSwitcherClose: () => set({ isOpen: false }),
}));
