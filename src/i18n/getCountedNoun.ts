import type { english } from './dictionaries/en';
import type { Translate } from './intl';

type CountedThing = keyof typeof english.countables;

/** "units" for 3 and "unit" for 1: labels a figure that is drawn on its own. */
export function getCountedNoun(t: Translate, thing: CountedThing, count: number): string {
  const get = (form: 'zero' | 'one' | 'other') => t(`countables.${thing}.${form}`).replace(/[\d:]/g, '').trim();
  const many = get('other');
  if (count) return count === 1 ? get('one') : many;
  // "No units" ends with the noun, which Bulgarian and Polish have in another form there: "0 записи", "2 записа".
  const noun = get('zero').split(' ').slice(-many.split(' ').length).join(' ');
  return noun === get('one') ? many : noun; // "Ninguna unidad" stands for "0 unidades"
}
