import { createContext, useContext, type ReactNode } from 'react';
import { noop } from '@/lib/values';
import { isAppInFront, onAppStateChange } from '@/platform/appState';
import { backgroundPosition } from '@/platform/backgroundPosition';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { atSignOut, beforeSignOut } from '../auth/atSignOut';
import { getAccessToken, getSession, renewAccessToken } from '../auth/session';
import { sendOrDiscardPoints } from './sendOrDiscard';
import { TrackRecorder } from './TrackRecorder';

export const JOB_TRACKING_TASK_NAME = 'job-tracking';

/** Many computers know their place only by the Wi-Fi around: that is a way, too, but none that is kilometres off. */
const WORST_ACCURACY_M = device.system === 'web' ? 1000 : 100;

/** One for the life of the process: no change of screens may lose points of a running job. */
const recorder = new TrackRecorder({ getAccessToken, getSession, renewAccessToken }, undefined, WORST_ACCURACY_M);

if (device.system === 'web') {
  recorder.setBehind(!isAppInFront()); // a link may be opened behind
  onAppStateChange((state) => recorder.setBehind(state !== 'active'));
}
beforeSignOut(() => sendOrDiscardPoints(recorder), { isLast: true });
atSignOut(async () => {
  recorder.setIgnoreBefore(null); // for positions that are on their way
  await backgroundPosition.stop(JOB_TRACKING_TASK_NAME).catch(noop);
  if (await recorder.canRecord()) await recorder.reset();
});

const TrackRecorderContext = createContext<TrackRecorder | null>(null);

export const TrackRecorderProvider = ({ children }: { children?: ReactNode }) => (
  <TrackRecorderContext value={recorder}>{children}</TrackRecorderContext>
);

export function useTrackRecorder(): TrackRecorder {
  const held = useContext(TrackRecorderContext);
  if (!held) throw new Error('No TrackRecorder in the context');
  return held;
}

/** The system hands positions over also while the app is behind, so this comes before any screen. */
export const initializeBackgroundLocationTask = (): void =>
  backgroundPosition.define(
    JOB_TRACKING_TASK_NAME,
    (places) =>
      recorder
        .storeLocation(places)
        .catch((error: unknown) => crashReports.recordError(error, 'TrackRecorder.storeLocation')),
    (error) => crashReports.recordError(error, 'JobTrackingTask.error'),
  );
