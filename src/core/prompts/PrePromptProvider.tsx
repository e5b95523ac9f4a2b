import { type ReactNode, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { onAppStateChange } from '@/platform/appState';
import { device } from '@/platform/device';
import { locationPermission, openAppSettings, type PermissionAnswer } from '@/platform/permissions';
import { push, type PushStatus } from '@/platform/push';
import { lazyPiece } from '@/ui/lazyPiece';
import { useLocationsContext } from '../currentFarm';
import { AccountRoleEnum } from '../schema/enums';
import { type PrePromptAnswers, type PrePromptStatus, PrePromptStatuses, usePrePromptAnswers } from './answers';
import { PrePromptContext } from './controls';
import { sayPositionIsDenied } from './position';
import type { PrePrompt } from './PrePromptModal';

const PrePromptModal = lazyPiece(async () => (await import('./PrePromptModal')).PrePromptModal);

const { Accepted, Declined, Undetermined } = PrePromptStatuses;
const isAndroid = device.system === 'android';
const isBrowser = device.system === 'web';
/** Older Android versions give the background position along with the other; a browser has none. */
const hasBackgroundPermission = device.system === 'ios' || device.androidLevel >= 29;

/** Who is asked for push messages at which moment. The moments also name the texts. */
const PUSH_ROLES = {
  farmerOpensNotificationCenter: [AccountRoleEnum.Farmer],
  farmerInvitesMember: [AccountRoleEnum.Farmer],
  crewOrManagerOpensJobsOrFieldDetails: [AccountRoleEnum.Driver, AccountRoleEnum.Manager],
  advisorOpensJobsOrFieldDetails: [AccountRoleEnum.Advisor],
} satisfies Record<string, AccountRoleEnum[]>;
type PushMoment = keyof typeof PUSH_ROLES;

/** What the system says; null until it has answered. */
function usePermissions() {
  const [pushStatus, setPushStatus] = useState<PushStatus | null>(null);
  const [location, setLocation] = useState<PermissionAnswer | null>(null);
  const [background, setBackground] = useState<PermissionAnswer | null>(null);
  useEffect(() => {
    push.getStatus().then(setPushStatus, noop);
    const readLocation = () => {
      locationPermission.getForeground().then(setLocation, () => setLocation('undetermined'));
      locationPermission.getBackground().then(setBackground, () => setBackground('undetermined'));
    };
    readLocation();
    return locationPermission.onChange(readLocation);
  }, []);
  return { pushStatus, setPushStatus, location, setLocation, background };
}

/**
 * Asks for permissions at moments when the user sees what they are good for, and explains first. His answers are
 * remembered, so that nobody is asked twice.
 */
export function PrePromptProvider({ children }: { children: ReactNode }) {
  const { t } = useIntl();
  const farm = useLocationsContext()?.userLocation;
  const farmName = farm?.name ?? '';
  const role = farm?.relation;
  const answers = usePrePromptAnswers();
  const { pushStatus, setPushStatus, location, setLocation, background } = usePermissions();
  const [prompt, setPrompt] = useState<PrePrompt | null>(null);

  const isPushDue = answers.pushNotifications === Undetermined && pushStatus === 'notDetermined';
  // Who has allowed it to a phone just once is asked again after the next start: only the system knows.
  const isLocationDue = location === 'undetermined' && (!isBrowser || answers.location === Undetermined);
  const isBackgroundDue =
    hasBackgroundPermission &&
    answers.locationBackground === Undetermined &&
    background !== null &&
    background !== 'granted';

  /** Frees whoever waits for the dialog that is open. */
  const stopWaiting = useRef(noop);
  const open = useCallback((next: PrePrompt, onReplaced = noop) => {
    stopWaiting.current();
    stopWaiting.current = onReplaced;
    setPrompt(next);
  }, []);

  const answer = useCallback((question: keyof PrePromptAnswers, status: PrePromptStatus) => {
    // Before the answers were read there is nothing to change.
    if (usePrePromptAnswers.getState()[question]) usePrePromptAnswers.setState({ [question]: status });
    setPrompt(null);
  }, []);

  // Screens call these in effects: each may only be renewed when it would do something else than before.
  const showPushPrompt = useCallback(
    (moment: PushMoment) => {
      if (!isPushDue || !role || !(PUSH_ROLES[moment] as AccountRoleEnum[]).includes(role)) return;
      const texts = `prePrompts.pushNotifications.${moment}` as const;
      open({
        title: t(`${texts}.title`),
        message: t(`${texts}.message`, { farmName }),
        cancelLabel: t(`${texts}.cancelLabel`),
        acceptLabel: t(`${texts}.acceptLabel`),
        onAccept: () => {
          answer('pushNotifications', Accepted);
          push.requestPermission().then(setPushStatus, noop);
        },
        onClose: () => answer('pushNotifications', Declined),
      });
    },
    [isPushDue, role, farmName, t, open, answer, setPushStatus],
  );

  const showPrePromptWhenLocationIsNeeded = useCallback(
    (force = false) => {
      if (!isLocationDue && !force) return;
      // The system asks nobody again who has refused: his press would do nothing.
      const explain = (permission: PermissionAnswer | null) => {
        if (force && permission === 'denied') sayPositionIsDenied();
      };
      if (isBrowser) {
        answer('location', Accepted); // it asks by itself as soon as a map looks for the position
        explain(location);
      } else
        locationPermission.requestForeground().then((permission) => {
          setLocation(permission);
          answer('location', permission === 'granted' ? Accepted : Declined);
          explain(permission);
        }, noop);
    },
    [isLocationDue, location, setLocation, answer],
  );

  const showPrePromptWhenBackgroundLocationIsNeeded = useCallback(() => {
    if (!isBackgroundDue) return Promise.resolve(true);
    const texts = 'prePrompts.location.backgroundLocationIsNeeded';
    const permission = t(`${texts}.${isAndroid ? 'androidPermission' : 'iosPermission'}`);
    return new Promise<boolean>((resolve) => {
      const question: PrePrompt = {
        title: t(`${texts}.title`),
        message: t(`${texts}.message`, { farmName, permission }),
        cancelLabel: t(`${texts}.cancelLabel`),
        acceptLabel: t(`${texts}.acceptLabel`),
        withDoNotAskAgain: true,
        onAccept: (isFinal) => {
          answer('locationBackground', isFinal ? Accepted : Undetermined);
          resolve(false);
          // An iPhone asks just once. After that, and not before, its settings offer "Always".
          let isAnswered = isAndroid;
          const stopWatching = onAppStateChange(() => (isAnswered = true)); // its question covers the app
          locationPermission
            .requestBackground()
            .then((permission) => (isAnswered || permission === 'granted' ? undefined : openAppSettings()))
            .catch(noop)
            .finally(stopWatching);
        },
        onClose: (isFinal) => {
          answer('locationBackground', isFinal ? Declined : Undetermined);
          resolve(true);
        },
      };
      open(question, () => resolve(false));
    });
  }, [isBackgroundDue, farmName, t, open, answer]);

  const canUseLocation = location === 'granted' || (isBrowser && answers.location === Accepted);
  const pushControls = useMemo(
    () => ({
      showPrePromptWhenFarmerOpensNotificationCenter: () => showPushPrompt('farmerOpensNotificationCenter'),
      showPrePromptWhenFarmerInvitesMember: () => showPushPrompt('farmerInvitesMember'),
      showPrePromptWhenCrewOrManagerOpensJobsOrFieldDetails: () =>
        showPushPrompt('crewOrManagerOpensJobsOrFieldDetails'),
      showPrePromptWhenAdvisorOpensJobsOrFieldDetails: () => showPushPrompt('advisorOpensJobsOrFieldDetails'),
    }),
    [showPushPrompt],
  );
  const controls = {
    ...pushControls,
    canUseLocation,
    showPrePromptWhenLocationIsNeeded,
    showPrePromptWhenBackgroundLocationIsNeeded,
  };

  return (
    <PrePromptContext value={controls}>
      {children}
      {prompt && <PrePromptModal prompt={prompt} />}
    </PrePromptContext>
  );
}
