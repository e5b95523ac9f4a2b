import type * as Api from '@/core/graphql/api';
import { compareNames, type Translate } from '@/i18n';

/** Those whom one can sell to, by name, and archived ones that are still named by what is on screen */
export const getListedCustomers = (
  customers: readonly Api.CustomerFragment[],
  named: readonly (string | undefined)[] = [],
): Api.CustomerFragment[] =>
  customers.filter(({ id, archived }) => !archived || named.includes(id)).sort((a, b) => compareNames(a.name, b.name));

/** "Norway, Hamar" */
export const writePlace = ({ country, city }: Pick<Api.CustomerFragment, 'country' | 'city'>, t: Translate): string =>
  [country && t(`countries.${country}`, { defaultValue: country }), city].filter(Boolean).join(', ');

/** A stored customer as he is written back, with a change or two */
export const makeCustomerInput = ({
  name,
  archived,
  country,
  city,
  zip,
  address,
  image,
}: Api.CustomerFragment): Api.CustomerInput => ({
  name,
  archived,
  country,
  city,
  zip,
  address,
  imageName: image?.filename ?? null,
});
