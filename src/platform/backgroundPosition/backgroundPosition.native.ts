import * as Location from 'expo-location';
import * as TaskManager from 'expo-task-manager';
import { isReplayingPositions, toPhoneTime, toPlace } from '../position';
import { inApp } from './inApp';
import type { BackgroundPosition } from '.';

const system: BackgroundPosition = {
  endsBehind: false,
  define(task, receive, fail) {
    if (TaskManager.isTaskDefined(task)) return;
    TaskManager.defineTask<{ locations?: Location.LocationObject[] }>(task, async ({ data, error }) => {
      if (error) fail(error);
      else if (data.locations?.length) await receive(toPhoneTime(data.locations.map(toPlace)));
    });
  },
  start: (task, { intervalMs, distanceM, noticeTitle, noticeBody }) =>
    Location.startLocationUpdatesAsync(task, {
      accuracy: Location.Accuracy.Highest,
      timeInterval: intervalMs,
      distanceInterval: distanceM,
      activityType: Location.ActivityType.OtherNavigation,
      pausesUpdatesAutomatically: false,
      showsBackgroundLocationIndicator: true,
      foregroundService: { notificationTitle: noticeTitle, notificationBody: noticeBody },
    }),
  async stop(task) {
    if (await Location.hasStartedLocationUpdatesAsync(task)) await Location.stopLocationUpdatesAsync(task);
  },
};

export const backgroundPosition = isReplayingPositions() ? inApp : system;
