import type { NavigationState, Router } from '@react-navigation/native';
import { isUnsaved } from '@/ui/savingScreen';

/** What a tapped message opens, above whatever is open */
const MESSAGE = 'NotificationCenter';
/** There is one of each, also where it lies under a message. */
const SINGLE = ['Main', 'JobRunning'];

const findOpen = ({ routes }: NavigationState, name: string) => routes.findLastIndex((route) => route.name === name);

/** Whether the open route of that name lies under a message, or is one that lies under a form */
function isCovered(state: NavigationState, name: string): boolean {
  const place = findOpen(state, name);
  if (name === MESSAGE) return state.routes.slice(place).some(({ key }) => isUnsaved(key));
  return place < findOpen(state, MESSAGE) && !SINGLE.includes(name);
}

/**
 * `navigate` to a route that is already open goes back to it and hands it the new parameters.
 * By itself React Navigation 7 opens a second copy, which feels like a press that was missed.
 *
 * What lies under a tapped message is about something else, and stays as it is. Whoever was filling in a form there is back
 * in it when he goes on from the message to a tab.
 */
export function goBackToOpenRoute<
  State extends NavigationState,
  Action extends { type: string; payload?: { name?: string } },
>(router: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const { type, payload } = action;
      if (type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const way = isCovered(state, payload!.name!) ? { type: 'PUSH' } : { payload: { ...payload, pop: true } };
      return router.getStateForAction(state, { ...action, ...way }, options);
    },
    getStateForRouteFocus(state, key) {
      const covered = state.routes.slice(0, Math.max(findOpen(state, MESSAGE), 0));
      const isFilling = covered.some((route) => isUnsaved(route.key));
      return router.getStateForRouteFocus(state, isFilling ? covered.at(-1)!.key : key);
    },
  };
}
