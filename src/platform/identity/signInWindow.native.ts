import { noop } from '@/lib/values';

/** On phones the system lays it over the app, which can't be pressed then. */
export const signInWindow = { name: undefined, open: noop, show: () => false, close: noop };
