import { useIsFocused, useNavigation } from '@react-navigation/native';
import { use, useEffect, useState, type ReactNode } from 'react';
import { useKeptForms } from '@/ui/forms/keptForms';
import { useRouteKey } from '@/ui/savingScreen';
import type { UserLocation } from './farmChoice';
import { LocationContext } from './LocationProvider';

/** Asks the navigator itself: the event that a screen is covered may come after the next farm. */
function useIsInFront(): boolean {
  'use no memo';
  const navigation = useNavigation();
  useIsFocused(); // draws again when it changes
  return navigation.isFocused();
}

/** Somebody may change the farm's units while an amount is being entered: typed as kilograms, it must not become pounds. */
function useUnitsOfForm(farm: UserLocation | undefined): UserLocation | undefined {
  const key = useRouteKey();
  const isEntered = useKeptForms((forms) => Object.values(forms[key] ?? {}).some((kept) => kept?.isEntered));
  const [opened, setOpened] = useState(farm);
  if (farm !== opened && !(isEntered && farm?.id === opened?.id)) setOpened(farm);
  if (!farm || !opened || !isEntered || farm.areaUnit === opened.areaUnit) return farm;
  return { ...farm, areaUnit: opened.areaUnit, isImperialUnitSystem: opened.isImperialUnitSystem };
}

/**
 * Gives a screen the farm that it was opened for, with its units, crops and rights. A tapped message makes another farm
 * the current one: what lies under that screen stays with its own, and brings it back when it is in front again.
 */
export function FarmOfScreen({ children }: { children: ReactNode }) {
  const app = use(LocationContext);
  const isInFront = useIsInFront();
  const current = app?.userLocation;
  const [seen, setSeen] = useState({ currentId: current?.id, farm: current });

  const held = app?.userLocations?.find(({ id }) => id === seen.farm?.id);
  // Chosen on this screen, or the first farm of a new user. Who has lost a farm doesn't go on with his form on another.
  const isChosenHere = isInFront && (!seen.farm || held !== undefined);
  const farm = current?.id !== seen.currentId && isChosenHere ? current : (held ?? seen.farm);
  if (current?.id !== seen.currentId || farm !== seen.farm) setSeen({ currentId: current?.id, farm });

  const isForeign = farm !== undefined && farm.id !== current?.id;
  useEffect(() => {
    if (isInFront && isForeign && held) void app?.setCurrentLocationId(farm.id);
  }, [isInFront]);

  const shown = useUnitsOfForm(farm);
  const isOwn = isForeign || shown !== farm;
  const own = isOwn && shown && app ? { ...app, userLocation: shown, currentLocationId: shown.id } : app;
  return <LocationContext value={own}>{children}</LocationContext>;
}
