import { Platform } from 'react-native';

export const BASE_HEADER_HEIGHT = 56;
export const BASE_HEADER_PADDING_RIGHT = 8;
export const SCREEN_HEADER_HEIGHT = 56;
export const ACTION_BUTTON_HORIZONTAL_PADDING = 12;

/** Whether a modal screen keeps clear of the status bar by itself: on iOS it is a sheet that starts below it. */
export const MODAL_NEEDS_SAFE_AREA_TOP = Platform.OS !== 'ios';
