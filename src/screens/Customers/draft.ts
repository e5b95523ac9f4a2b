import type * as Api from '@/core/graphql/api';
import type { Customer } from '@/farm/customers/data';

/** What the form asks of a customer. Texts are as they were typed. */
export type CustomerDraft = Record<'name' | 'country' | 'address' | 'zip' | 'city', string>;

export const EMPTY_CUSTOMER: CustomerDraft = { name: '', country: '', address: '', zip: '', city: '' };

export const toCustomerDraft = ({ name, country, address, zip, city }: Customer): CustomerDraft => ({
  name,
  country: country ?? '',
  address: address ?? '',
  zip: zip ?? '',
  city: city ?? '',
});

export const makeDraftInput = (
  { country, zip, ...texts }: CustomerDraft,
  image: { filename: string | null } | null | undefined,
): Api.CustomerInput => ({
  ...texts,
  country: country || null,
  ...(zip && { zip }),
  imageName: image?.filename ?? null,
});
