import { useLocationCountry } from '@/core/currentFarm';
import type { CustomerDraft } from './draft';

/** Most buyers are from the farm's country. One that was chosen or stored stays. */
export function useCustomerDefaults(draft: CustomerDraft): CustomerDraft {
  const farmCountry = useLocationCountry();
  return { ...draft, country: draft.country || (farmCountry ?? '') };
}
