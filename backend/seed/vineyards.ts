import { findRegisteredFarms, readRegisteredFields } from '../features/registries/spanishRegister';
import type { LocationSpanishSpec } from '../schema/types';

const REGION = 'La Rioja';
/** The demo farm in Spain is the one of its region that is taken over already. */
const [{ isTaken: _, ...IDS }] = findRegisteredFarms(REGION, '');

export const getVineyardSpec = (synchronizedAt: string): LocationSpanishSpec => ({
  ...IDS,
  siexRegion: REGION,
  synchronizedAt,
});

/** Its fields, as the register had them when it was imported. */
export const makeVineyards = () => readRegisteredFields(IDS.reaLocationId, { isUpToDate: false });
