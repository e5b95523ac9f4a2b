import type { NavigationState, Router } from '@react-navigation/native';

/**
 * `navigate` to a route that is already open goes back to it and hands it the new parameters.
 * By itself React Navigation 7 opens a second copy, which feels like a press that was missed.
 */
export function goBackToOpenRoute<State extends NavigationState, Action extends { type: string; payload?: object }>(
  router: Router<State, Action>,
): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const back = action.type === 'NAVIGATE' && { payload: { ...action.payload, pop: true } };
      return router.getStateForAction(state, { ...action, ...back }, options);
    },
  };
}
