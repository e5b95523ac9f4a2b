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

/** The screen in front when somebody left a half-filled form for a visit, should that form lie above the given place */
function findLeft({ routes }: Open, above = 0) {
  const last = Math.max(routes.findLastIndex(isVisit), 0);
  const form = routes.slice(0, last).findLastIndex(({ key }) => isUnsaved(key));
  return form > above ? routes[routes.findIndex((route, place) => place > form && isVisit(route)) - 1] : undefined;
}

/** What is made anew opens above the tabs alone, or above the visit that it began from, should that cover a half-filled form. */
function keepLeft(state: Open, [tabs, ...opened]: Open['routes']): Open['routes'] {
  const left = tabs.key === state.routes[0].key && findLeft(state);
  if (!left) return [tabs, ...opened];
  const kept = state.routes.slice(0, state.routes.indexOf(left) + 2);
  return [...kept, ...opened.filter(({ name }) => !SINGLE.includes(name) || findOpen({ routes: kept }, name) < 0)];
}

/**
 * `navigate` to a route that is already open goes back to it and hands it the new parameters.
 * By itself React Navigation 7 opens a second copy, which feels like a press that was missed.
 *
 * What lies under a visit is about something else, and stays as it is. Whoever was filling in a form there is back in it
 * when he goes on from the visit to a tab, or to the run below the form. What he began above the visit, and gives up, leads
 * back to that.
 */
export function goBackToOpenRoute<
  State extends NavigationState,
  Action extends { type: string; payload?: { name?: string; routes?: Open['routes'] } },
>(router: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const { type, payload } = action;
      const name = type === 'POP_TO_TOP' ? 'Main' : (payload?.name ?? '');
      const place = findOpen(state, name);
      const left = SINGLE.includes(name) && place >= 0 && findLeft(state, place);
      if (left) return router.getStateForRouteFocus(state, left.key);
      if (type === 'POP_TO' && place >= 0 && isCovered(state, name))
        return router.getStateForRouteFocus(state, state.routes.findLast(isVisit)!.key);
      if (type === 'RESET' && payload?.routes) {
        const reset = { payload: { ...payload, routes: keepLeft(state, payload.routes) } };
        return router.getStateForAction(state, { ...action, ...reset }, options);
      }
      if (type !== 'NAVIGATE') return router.getStateForAction(state, action, options);
      const way = isCovered(state, name) ? { type: 'PUSH' } : { payload: { ...payload, pop: true } };
      return router.getStateForAction(state, { ...action, ...way }, options);
    },
    getStateForRouteFocus: (state, key) => router.getStateForRouteFocus(state, findLeft(state)?.key ?? key),
  };
}
