import { type NavigationContainerRef, useNavigationContainerRef } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useLocationsContext, useSyncLocationTimeZone } from '@/core/currentFarm';
import { getRoleTrait, useProfile, useProfileTraits, useSyncUserLocale, useTranslations } from '@/core/profile';
import { closeLayers, onLayersChanged } from '@/lib/openLayers';
import { noop } from '@/lib/values';
import { useNotificationControls } from '@/notifications';
import { analytics } from '@/platform/analytics';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { marketing } from '@/platform/marketing';
import { push, type PushData } from '@/platform/push';
import { noteNewFront } from '@/ui/touch/newFront';
import { getActiveRouteName } from './activeRoute';
import { useUnfinishedWork } from './unfinishedWork';
import type { Routes } from './routes';
import { useSystemBack } from './systemBack';

/** Tells the outside services who is working, and on which farm. */
function useIdentities() {
  const { id } = useProfile();
  const { firstName, lastName, email, locale, country } = useProfileTraits();
  const farm = useLocationsContext()?.userLocation;
  const farmId = farm?.id;
  const role = farm && getRoleTrait(farm.relation);

  useEffect(() => {
    analytics.setUserId(id);
    crashReports.setUserId(id);
  }, [id]);

  useEffect(() => {
    const user = { email, first_name: firstName, last_name: lastName, locale, country };
    marketing.identify(id, { ...user, platform: device.system, app_version: device.appVersion });
  }, [id, firstName, lastName, email, locale, country]);

  useEffect(() => {
    analytics.setUserProperty('farmId', farmId ?? null);
    analytics.setUserProperty('roleOnFarm', role ?? null);
    if (farmId) crashReports.setAttribute('farmId', farmId);
  }, [farmId, role]);
}

/** A tapped message opens the notifications of its farm; one that arrives in front renews the badges. */
function usePushMessages(container: NavigationContainerRef<Routes>) {
  const farms = useLocationsContext();
  const { fetchUpdates } = useNotificationControls();
  const open = useEffectEvent(({ locationId }: PushData) => {
    if (!farms?.userLocation) return; // somebody who has left his last farm
    closeLayers(); // they would hide what opens
    container.navigate('NotificationCenter'); // first: a form that is covered stays with its farm
    if (typeof locationId === 'string') void farms.setCurrentLocationId(locationId);
  });
  const receive = useEffectEvent(() => fetchUpdates());
  useEffect(() => {
    push.getInitialMessage().then((message) => message && open(message), noop);
    const removers = [push.onOpened((data) => open(data)), push.onMessage(() => receive())];
    return () => removers.forEach((remove) => remove());
  }, []);
}

/** Who is no longer on a farm has to leave its screens: nothing on them can be read or saved any more. */
function useLostFarm(container: NavigationContainerRef<Routes>) {
  const farms = useLocationsContext();
  const currentId = farms?.userLocation?.id;
  const lastId = useRef(currentId);
  // Dialogs go with their screens. An alert stays: it says that what he has just confirmed did not work.
  const leave = useEffectEvent(() =>
    container.resetRoot({ index: 0, routes: [{ name: currentId ? 'Main' : 'OnboardingNameInput' }] }),
  );
  useEffect(() => {
    const isLost = lastId.current && !farms?.userLocations?.some(({ id }) => id === lastId.current);
    lastId.current = currentId;
    if (isLost) leave();
  }, [currentId]);
}

/** What goes on behind the screens while somebody is signed in. Gives the container what it has to report. */
export function useRootEffects() {
  const container = useNavigationContainerRef<Routes>();
  const reported = useRef<string>(undefined);
  useIdentities();
  usePushMessages(container);
  useLostFarm(container);
  useUnfinishedWork(container);
  useSyncUserLocale();
  useTranslations();
  useSyncLocationTimeZone();

  const reportScreen = () => {
    const name = getActiveRouteName(container.getRootState()) ?? 'unknownScreen';
    if (name !== reported.current) analytics.logScreen(name);
    reported.current = name;
  };
  const { followState } = useSystemBack(container);
  useEffect(() => onLayersChanged(() => noteNewFront()), []);
  const front = useRef<string>(undefined);
  const onStateChange = () => {
    const key = container.getCurrentRoute()?.key;
    if (key !== front.current) noteNewFront();
    front.current = key;
    reportScreen();
    followState();
  };
  return { ref: container, onReady: onStateChange, onStateChange };
}
