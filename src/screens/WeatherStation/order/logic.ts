import type * as Api from '@/core/graphql/api';
import { mapNames } from '@/lib/records';

/** What the buyer types. The product comes from the page that he ordered on. */
export type OrderForm = Omit<Api.OrderWeatherStationInput, 'price' | 'weatherStationName'>;

export const emailRegex = /^[A-Z0-9._%+-]+@[A-Z0-9.-]+\.[A-Z]{2,}$/i;

type Buyer = { firstName?: string | null; lastName?: string | null; email?: string | null };
type Farm = Partial<Pick<Api.LocationFragment, 'businessName' | 'address' | 'zip' | 'city'>>;

/** All that the farm and the buyer's profile know already */
export const makeFirstOrder = (buyer: Buyer, farm: Farm | null | undefined): OrderForm => ({
  fullName: `${buyer.firstName ?? ''} ${buyer.lastName ?? ''}`,
  businessName: farm?.businessName ?? '',
  address: farm?.address ?? '',
  zipCode: farm?.zip ?? '',
  city: farm?.city ?? '',
  email: buyer.email ?? '',
  vatNumber: '',
});

export const findMissing = (form: OrderForm) => ({
  ...mapNames(Object.keys(form) as (keyof OrderForm)[], (name) => !form[name].trim()),
  email: !emailRegex.test(form.email),
});
