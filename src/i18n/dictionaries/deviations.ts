import type { AppLocale } from '../locales';
import type { Deviations } from './findFaults';

/** Where a language differs from the English dictionary on purpose. */
export const deviations: Partial<Record<AppLocale, Deviations>> = {};
