import type { NavigationContainerRef, RouteProp } from '@react-navigation/native';
import { nanoid } from 'nanoid/non-secure';
import { useEffect, useEffectEvent } from 'react';
import { atSignOut } from '@/core/auth/atSignOut';
import { noop } from '@/lib/values';
import { windowStorage } from '@/platform/storage';
import { claim, isClaimed } from '@/platform/tabs';
import { type KeptForm, useKeptForms } from '@/ui/forms/keptForms';
import { isUnsaved } from '@/ui/savingScreen';
import { isVisit } from './goBackToOpenRoute';
import type { RouteName, Routes } from './routes';

const KEY = 'openForms';
/** A note that was begun on Friday is still there on Monday. Later nobody expects it. */
const KEPT_MS = 3 * 24 * 60 * 60 * 1000;

/** Without a farm, it is the first one that he is setting up. */
type Owner = { userId: string; farmId: string | undefined };

/** A screen with a form, as this device keeps it. The callbacks among its parameters are lost with the app. */
type KeptScreen = { key: string; name: RouteName; params?: object; farmId?: string; keptAt: number; form?: KeptForm };
type Kept = { userId: string; run: string; screens: KeptScreen[] };

const RUN = nanoid();
const getClaim = (run: string) => `forms of ${run}`;

/** Those in which something is entered, as they are open now */
let open: KeptScreen[] = [];
/** Those of earlier runs that were not opened again: of another farm, or because a tapped message came first */
let waiting: KeptScreen[] | undefined;

atSignOut(() => {
  open = [];
  waiting = [];
  return windowStorage.remove(KEY);
});

const write = async (userId: string): Promise<void> => {
  const screens = [...(waiting ?? []), ...open];
  if (screens.length === 0) return windowStorage.remove(KEY);
  return windowStorage.set(KEY, JSON.stringify({ userId, run: RUN, screens } satisfies Kept));
};

async function readScreens(userId: string): Promise<KeptScreen[]> {
  const kept = JSON.parse((await windowStorage.get(KEY)) ?? 'null') as Kept | null;
  if (kept && kept.userId !== userId) await windowStorage.remove(KEY); // that one has signed out in another tab
  if (kept?.userId !== userId) return [];
  // In a tab that was duplicated they would make the same records once more.
  const isElsewhere = kept.run !== RUN && (await isClaimed(getClaim(kept.run)));
  return isElsewhere ? [] : kept.screens.filter(({ keptAt }) => Date.now() - keptAt < KEPT_MS);
}

/** The forms that the user was filling in for this farm when the app ended, the one in front last */
export async function findKeptScreens({ userId, farmId }: Owner): Promise<KeptScreen[]> {
  waiting = await readScreens(userId).catch(() => []);
  return waiting.filter((screen) => screen.farmId === farmId);
}

/** To be called before these screens open: their forms begin with what was entered. */
export function takeUp(screens: readonly KeptScreen[]): void {
  waiting = waiting?.filter((screen) => !screens.includes(screen));
  useKeptForms.setState(Object.fromEntries(screens.map(({ key, form }) => [key, form])));
}

const isWorthKeeping = (form: KeptForm = {}) => !!form.frame && Object.values(form).some((kept) => kept?.isEntered);

/** Keeps the open forms on the device, from the moment when those of the last run were looked for. */
export function useKeepScreens(container: NavigationContainerRef<Routes>, { userId, farmId }: Owner): void {
  const keep = useEffectEvent(() => {
    if (!waiting) return;
    const forms = useKeptForms.getState();
    const routes = (container.getRootState()?.routes ?? []) as RouteProp<Routes>[];
    const isEntered = ({ key }: RouteProp<Routes>) => isWorthKeeping(forms[key]);
    const [first, last] = [routes.findIndex(({ key }) => isUnsaved(key)), routes.findLastIndex(isEntered)];
    // A message between two forms stays there: the upper one is about something else, and leads back to the lower.
    const kept = routes.filter((route, place) => isEntered(route) || (isVisit(route) && first < place && place < last));
    open = kept.map(({ key, name, params }) => {
      const before = open.find((screen) => screen.key === key); // a tapped message may change the farm above a form
      return { key, name, params, farmId: before ? before.farmId : farmId, keptAt: Date.now(), form: forms[key] };
    });
    write(userId).catch(noop); // without room for them they live in memory alone
  });
  useEffect(() => {
    const release = claim(getClaim(RUN));
    const stopForms = useKeptForms.subscribe(() => keep());
    const stopScreens = container.addListener('state', () => keep());
    return () => {
      release();
      stopForms();
      stopScreens();
    };
  }, [container]);
}
