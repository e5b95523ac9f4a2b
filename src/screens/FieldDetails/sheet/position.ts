import { createContext, use, useState } from 'react';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';

/** Points of the collapsed sheet that stay in sight */
export const HANDLE_HEIGHT_BOTTOM = 72;
/** The part of the window that the open sheet covers */
export const BOTTOM_SHEET_PERCENT = 0.65;

/** Of the field's name, which stands above the sheet's header once that has come up so far */
export const TITLE_HEIGHT = 48;

/** Where the sheet rests */
export const SNAP_POINTS = [HANDLE_HEIGHT_BOTTOM, `${BOTTOM_SHEET_PERCENT * 100}%`, '100%'];
export const SheetStop = { Collapsed: 0, Open: 1, Full: 2 } as const;
export type SheetStop = (typeof SheetStop)[keyof typeof SheetStop];

export type SheetPosition = {
  /** Follows the finger, from 0 to 2; it never draws a component anew. */
  index: SharedValue<number>;
  /** Where the sheet has come to rest */
  stop: SheetStop;
  setStop: (stop: SheetStop) => void;
};

export function useSheetPosition(): SheetPosition {
  const index = useSharedValue<number>(SheetStop.Open);
  const [stop, setStop] = useState<SheetStop>(SheetStop.Open);
  return { index, stop, setStop };
}

/** For what the tabs show */
export const SheetStopContext = createContext<SheetStop>(SheetStop.Open);
export const useSheetStop = () => use(SheetStopContext);
