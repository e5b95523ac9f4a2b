import countryToCurrency from 'country-to-currency';
import type { OptionEntry } from '../options/options';

/** Given up by their countries, and still the currency of farms that chose them. */
const FORMER = ['BYR', 'MRO', 'STD', 'VEF', 'ZMK'];

export const CURRENCIES: readonly OptionEntry[] = [...new Set([...Object.values(countryToCurrency), ...FORMER])]
  .sort()
  .map((code) => ({ id: code, value: code }));

export const findCurrencies = (query: string) => CURRENCIES.filter(({ id }) => id.includes(query.trim().toUpperCase()));
