import type { Place, WatchOptions } from '../position';

export type BackgroundPosition = {
  /** Whether positions stop as soon as something else is in front */
  endsBehind: boolean;
  /**
   * Once per process and before any screen: the places arrive here also while the app is behind. A phone lets the app run
   * there until `receive` has ended.
   */
  define: (task: string, receive: (places: Place[]) => Promise<void>, fail: (error: unknown) => void) => void;
  /** The notice is what Android shows for as long as the updates go on. */
  start: (task: string, options: WatchOptions & { noticeTitle: string; noticeBody: string }) => Promise<void>;
  stop: (task: string) => Promise<void>;
};
export { backgroundPosition } from './backgroundPosition';
