import type { NavigationState, Router } from '@react-navigation/native';
import { isUnsaved } from '@/ui/savingScreen';

const MESSAGE = 'NotificationCenter';
/** What opens above whatever is open: a tapped message, the run that its banner leads to, a job that its driver is told of */
const VISITS = [MESSAGE, 'JobRunning', 'JobSummary'];
/** There is one of each, also where it lies under a visit. */
const SINGLE = ['Main', 'JobRunning'];

type Open = Pick<NavigationState, 'routes'>;
export const isVisit = ({ name }: Open['routes'][number]) => VISITS.includes(name);
const findOpen = ({ routes }: Open, name: string) => routes.findLastIndex((route) => route.name === name);

/** Whether the open route of that name lies under a visit, or is one that lies under a form */
function isCovered(state: Open, name: string): boolean {
  if (SINGLE.includes(name)) return false;
  const place = findOpen(state, name);
  if (VISITS.includes(name)) return state.routes.slice(place).some(({ key }) => isUnsaved(key));
  return place < state.routes.findLastIndex(isVisit);
}

/** The screen in front when somebody left a half-filled form for a visit */
function findLeft({ routes }: Open) {
  const last = Math.max(routes.findLastIndex(isVisit), 0);
  const form = routes.slice(0, last).findLastIndex(({ key }) => isUnsaved(key));
  return form < 0 ? undefined : routes[routes.findIndex((route, place) => place > form && isVisit(route)) - 1];
}

const leadsToTabs = (type: string, name: string | undefined) => type === 'POP_TO_TOP' || name === 'Main';

/**
 * `navigate` to a route that is already open goes back to it and hands it the new parameters.
 * By itself React Navigation 7 opens a second copy, which feels like a press that was missed.
 *
 * What lies under a visit is about something else, and stays as it is. Whoever was filling in a form there is back in it
 * when he goes on from the visit to a tab.
 */
export function goBackToOpenRoute<
  State extends NavigationState,
  Action extends { type: string; payload?: { name?: string } },
>(router: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const { type, payload } = action;
      const left = leadsToTabs(type, payload?.name) && findLeft(state);
      if (left) return router.getStateForRouteFocus(state, left.key);
      if (type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const way = isCovered(state, payload!.name!) ? { type: 'PUSH' } : { payload: { ...payload, pop: true } };
      return router.getStateForAction(state, { ...action, ...way }, options);
    },
    getStateForRouteFocus: (state, key) => router.getStateForRouteFocus(state, findLeft(state)?.key ?? key),
  };
}
