import type { NavigationState, PartialState } from '@react-navigation/native';

/** The screen in front: inside "Main" that is the open tab. */
export function getActiveRouteName(
  state: NavigationState | PartialState<NavigationState> | undefined,
): string | undefined {
  const route = state?.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteName(route.state) : route?.name;
}
