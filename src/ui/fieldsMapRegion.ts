import type { NavigationState, PartialState } from '@react-navigation/native';
import type { Region } from '@/lib/geometry';
import type { Routes } from '@/ui/navigation';

type State = Pick<NavigationState | PartialState<NavigationState>, 'routes'>;

/** Where the map of the fields tab was last looked at. Read at the moment of a press, since it changes all the time. */
export function getFieldsMapRegion(rootState: State): Region | null {
  const tabs = rootState.routes[0].state?.routes.find(({ name }) => name === ('Fields' satisfies keyof Routes));
  return (tabs?.params as Routes['Fields'])?.mapRegion ?? null;
}
