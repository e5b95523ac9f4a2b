import countryToCurrency from 'country-to-currency';
import { useLocationQuery } from './data';
import { useLocationsContext } from './LocationProvider';

/** Two letters, such as "NO". */
export const useLocationCountry = (): string | null => useLocationsContext()?.userLocation?.country || null;

/** The code of the farm's own currency, else of its country's. */
export function useLocationCurrency(): string | null {
  const hasFarm = useLocationsContext()?.userLocation !== undefined;
  const { data } = useLocationQuery({ skip: !hasFarm });
  const country = useLocationCountry() as keyof typeof countryToCurrency | null;
  return data?.location?.currency || (country && countryToCurrency[country]) || null;
}
