import type { english } from './dictionaries/en';
import type { Translate } from './intl';

type CountedThing = keyof typeof english.countables;

/** "units" for 3 and "unit" for 1: labels a figure that is drawn on its own. 0 takes the same noun as many. */
export const getCountedNoun = (t: Translate, thing: CountedThing, count: number): string =>
  t(`countables.${thing}.${count === 1 ? 'one' : 'other'}`)
    .replace(/[\d:]/g, '')
    .trim();
