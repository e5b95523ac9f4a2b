import type { NavigationState, PartialState, Router } from '@react-navigation/native';
import { isUnsaved } from '@/ui/savingScreen';

/** What opens above whatever is open: a tapped message, the run that its banner leads to, a job that its driver is told of */
const VISITS = ['NotificationCenter', 'JobRunning', 'JobSummary'];
/** There is one of each, also where it lies under a visit. */
const SINGLE = ['Main', 'JobRunning'];

type Screens = NavigationState['routes'];
export const isVisit = ({ name }: Screens[number]) => VISITS.includes(name);
const isHalfFilled = ({ key }: Screens[number]) => isUnsaved(key);

/** Whether the open screen of that name is about something else: it lies under a visit, or is one under a half-filled form. */
function isCovered(routes: Screens, name = ''): boolean {
  const place = routes.findLastIndex((route) => route.name === name);
  if (place < 0 || SINGLE.includes(name)) return false;
  return routes.slice(place).some(VISITS.includes(name) ? isHalfFilled : isVisit);
}

/**
 * A half-filled form that somebody has left for a visit stays: whatever would lead below it leads back to it. What is made
 * anew opens above the visit.
 */
function keepForm<State extends NavigationState, Next extends State | PartialState<State> | null>(
  { routes }: State,
  next: Next,
): Next {
  const last = routes.findLastIndex(isVisit);
  const form = routes.findLastIndex((route, place) => place < last && isHalfFilled(route));
  if (!next || form < 0 || next.routes[form]?.key === routes[form].key) return next;
  if (next.routes[0].key !== routes[0].key) return next; // a farm is lost, or a new one begins
  const kept = routes.slice(0, routes.findIndex((route, place) => place > form && isVisit(route)) + 1);
  const isOpen = (name: string) => SINGLE.includes(name) && kept.some((route) => route.name === name);
  const made = next.routes.filter(({ key, name }) => !key && !isOpen(name));
  const open = made.length > 0 ? [...kept, ...made] : kept.slice(0, -1);
  return { ...next, routes: open, index: open.length - 1 };
}

/**
 * `navigate` to a route that is already open goes back to it and hands it the new parameters.
 * By itself React Navigation 7 opens a second copy, which feels like a press that was missed.
 * Whoever gives up what he began above a visit is back there.
 */
export function goBackToOpenRoute<
  State extends NavigationState,
  Action extends { type: string; payload?: { name?: string } },
>(router: Router<State, Action>): Partial<Router<State, Action>> {
  return {
    getStateForAction(state, action, options) {
      const { type, payload } = action;
      const isOther = isCovered(state.routes, payload?.name);
      const goOn = type === 'NAVIGATE' && (isOther ? { type: 'PUSH' } : { payload: { ...payload, pop: true } });
      const giveUp = type === 'POP_TO' && isOther && { payload: state.routes.findLast(isVisit) };
      return keepForm(state, router.getStateForAction(state, { ...action, ...goOn, ...giveUp }, options));
    },
    getStateForRouteFocus: (state, key) => keepForm(state, router.getStateForRouteFocus(state, key)),
  };
}
