export type CrashReports = {
  /** A failure that the app survived; the context names where, such as "TrackRecorder.syncCoords". */
  recordError: (error: unknown, context: string) => void;
  setUserId: (id: string) => void;
  setAttribute: (name: string, value: string) => void;
};
export { crashReports } from './crashReports';
