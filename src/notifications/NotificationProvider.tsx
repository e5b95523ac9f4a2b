import { useApolloClient, useQuery } from '@apollo/client/react';
import { createContext, type ReactNode, use, useEffect, useRef, useState } from 'react';
import { useLocationsContext } from '@/core/currentFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { TIMERS_MAX_TIMEOUT } from '@/lib/useCurrentDate';
import { emptyArr } from '@/lib/values';
import { useAppState } from '@/platform/appState';
import { makeNotificationControls, noControls } from './controls';
import { GET_UNSEEN_NOTIFICATIONS } from './documents';
import { prepareUnseenMap, type UnseenGroup, type UnseenItems } from './unseen';

const NotificationContext = createContext<Record<string, UnseenItems>>({});
const NotificationControlsContext = createContext(noControls);

/** Whoever looks at jobs or fields sees what a notice tells of: a new job, or a field that may not be entered. */
function useReadAgainAtNews(groups: readonly UnseenGroup[] | undefined) {
  const known = useRef<Set<string>>(undefined);
  useEffect(() => {
    if (!groups) return;
    const ids = groups.flatMap(({ notifications }) => notifications.map(({ id }) => id));
    if (known.current && ids.some((id) => !known.current!.has(id))) readAgainInFront();
    known.current = new Set(ids);
  }, [groups]);
}

/** Knows what the user has not seen yet, on all his farms. Asks the server again and again while the app is in front. */
export function NotificationProvider({ children }: { children?: ReactNode }) {
  const client = useApolloClient();
  const [controls] = useState(() => makeNotificationControls(client));
  // Only what is held: `fetchUpdates` brings it. So an answer stays when the next question fails.
  const { data } = useQuery(GET_UNSEEN_NOTIFICATIONS, { fetchPolicy: 'cache-only' });

  useReadAgainAtNews(data?.getUnseenNotifications);

  const isInFront = useAppState() === 'active';
  useEffect(() => {
    if (!isInFront) return;
    controls.fetchUpdates();
    const timer = setInterval(controls.fetchUpdates, TIMERS_MAX_TIMEOUT);
    return () => clearInterval(timer);
  }, [isInFront, controls]);

  return (
    <NotificationControlsContext value={controls}>
      <NotificationContext value={prepareUnseenMap(data?.getUnseenNotifications ?? emptyArr)}>
        {children}
      </NotificationContext>
    </NotificationControlsContext>
  );
}

/** What is new, by farm. */
const useNotifications = () => use(NotificationContext);

export const useNotificationControls = () => use(NotificationControlsContext);

/** Nothing while the farm never had news. */
export const useUnseenItems = (farmId = ''): UnseenItems | undefined => useNotifications()[farmId];

// Offered to every list that marks what is new, whether or not it does so today
export const useUnseenJobs = (farmId?: string) => useUnseenItems(farmId)?.jobIds ?? emptyArr;
export const useUnseenJobNotes = (farmId?: string) => useUnseenItems(farmId)?.jobNoteIds ?? emptyArr;
export const useUnseenFieldNotes = (farmId?: string) => useUnseenItems(farmId)?.fieldNoteIds ?? emptyArr;
export const useUnseenFieldNoteComments = (farmId?: string) => useUnseenItems(farmId)?.fieldNoteCommentIds ?? emptyArr;
export const useUnseenFields = (farmId?: string) => useUnseenItems(farmId)?.fieldIds ?? emptyArr;
export const useUnseenHarvest = (farmId?: string) => useUnseenItems(farmId)?.harvestIds ?? emptyArr;
export const useUnseenTimesheets = (farmId?: string) => useUnseenItems(farmId)?.timesheetIds ?? emptyArr;

export function useHasNotificationsAtOtherLocations(): boolean {
  const farmId = useLocationsContext()?.userLocation?.id;
  return Object.entries(useNotifications()).some(([id, { hasUpdates }]) => id !== farmId && hasUpdates);
}
