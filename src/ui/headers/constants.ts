import { Platform } from 'react-native';

export const BASE_HEADER_HEIGHT = 56;
export const BASE_HEADER_PADDING_RIGHT = 8;
export const SCREEN_HEADER_HEIGHT = 56;
export const ACTION_BUTTON_HORIZONTAL_PADDING = 12;

/** iOS shows modal screens as sheets that start below the status bar, since its version 13. */
export const hasModalSheets = (os: string, version: string | number): boolean =>
  os === 'ios' && Number.parseInt(String(version), 10) >= 13;

/** Whether a modal screen keeps clear of the status bar by itself. */
export const MODAL_NEEDS_SAFE_AREA_TOP = !hasModalSheets(Platform.OS, Platform.Version);
