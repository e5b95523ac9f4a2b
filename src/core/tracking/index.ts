export { sendOrDiscardPoints } from './sendOrDiscard';
export { TRACK_INTERVAL, type TrackRecorder } from './TrackRecorder';
export type { JobData } from './trackDatabase';
export {
  initializeBackgroundLocationTask,
  JOB_TRACKING_TASK_NAME,
  TrackRecorderProvider,
  useTrackRecorder,
} from './TrackRecorderProvider';
