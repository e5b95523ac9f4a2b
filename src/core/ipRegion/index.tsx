import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { DEFAULT_REGION, makeRegion, type Region } from '@/lib/geometry';
import { noop } from '@/lib/values';
import { IP_LOOKUP_URL, IPDATA_CO_API_KEY } from '@/platform/settings';

type IpGeolocation = {
  region: Region;
  /** The country's name, once known */
  country?: string;
};

export const IpGeolocationContext = createContext<IpGeolocation>({ region: DEFAULT_REGION });

/** Where a map without anything to frame opens: over the country in which the device seems to be. */
export const useIpBasedRegion = (): Region => use(IpGeolocationContext).region;

async function lookUp(): Promise<IpGeolocation | null> {
  const fields = 'latitude,longitude,country_name,country_code';
  const response = await fetch(`${IP_LOOKUP_URL}?api-key=${IPDATA_CO_API_KEY}&fields=${fields}`);
  const { latitude, longitude, country_name: country } = await response.json();
  return latitude && longitude ? { region: makeRegion({ latitude, longitude }), country } : null;
}

/** Asks once, by the device's IP address; a failure leaves the region as it is. */
export function IpGeolocationProvider({ children }: { children: ReactNode }) {
  const [place, setPlace] = useState<IpGeolocation>({ region: DEFAULT_REGION });
  useEffect(() => void lookUp().then((found) => found && setPlace(found), noop), []);
  return <IpGeolocationContext value={place}>{children}</IpGeolocationContext>;
}
