import { MEMBERS } from '../access';
import { addIdentity } from '../auth/identities';
import { ACCOUNTS } from '../features/accounts';
import { FARMS } from '../features/farms';
import type { Store } from '../store/store';

/** Fills an empty store with the demo farms and their people. */
export function seed(store: Store): void {
  if (store.find(FARMS).length) return;
  store.atomic(() => {
    const farmer = store.add(ACCOUNTS, {
      email: 'farmer@demo.farm',
      firstName: 'Ingrid',
      lastName: 'Solberg',
      isEmailVerified: true,
    });
    const manager = store.add(ACCOUNTS, {
      email: 'manager@demo.farm',
      firstName: 'Jonas',
      lastName: 'Moen',
      isEmailVerified: true,
    });
    const farm = store.add(FARMS, {
      name: 'Solberg',
      type: 'GLOBAL',
      country: 'NO',
      areaUnit: 'HECTARE',
      featureFlags: [],
    });
    store.add(MEMBERS, { farmId: farm.id, accountId: farmer.id, role: 'FARMER' });
    store.add(MEMBERS, { farmId: farm.id, accountId: manager.id, role: 'MANAGER' });
    addIdentity(store, farmer.email, farmer.id, 'Ingrid Solberg, farmer');
    addIdentity(store, manager.email, manager.id, 'Jonas Moen, manager');
  });
}
