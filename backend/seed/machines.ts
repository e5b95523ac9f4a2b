import { EQUIPMENT, REGISTERED_MACHINES, type EquipmentRecord } from '../features/equipment';
import type { Store } from '../store/store';

type Machine = Omit<EquipmentRecord, 'farmId'>;

const own = { isOwnEquipment: true };

const sprayer = (name: string, litres: number, litresPerHectare: number, details?: Partial<Machine>): Machine => ({
  ...own,
  name,
  equipmentType: 'SPRAY_TANK',
  tankSize: { value: String(litres), unit: 'LITER' },
  rate: { value: String(litresPerHectare), unit: 'LITER_PER_HECTARE' },
  ...details,
});

const spreader = (name: string, kilograms: number): Machine => ({
  ...own,
  name,
  equipmentType: 'FERTILIZER_SPREADER',
  tankSize: { value: String(kilograms), unit: 'KILOGRAM' },
});

const other = (name: string, details?: Partial<Machine>): Machine => ({
  ...own,
  name,
  equipmentType: 'OTHER',
  ...details,
});

/** The same sprayer goes through the orchard and the berries at two rates. */
const VALLEY_MACHINES = [
  sprayer('Field sprayer', 3000, 200, { registrationNumber: '104482', inspectionDate: '2025-04-11' }),
  sprayer('Mist blower, orchard', 1500, 500, { inspectionDate: '2025-04-11' }),
  sprayer('Mist blower, berries', 1500, 300, { inspectionDate: '2025-04-11' }),
  sprayer('Contractor sprayer', 4500, 187.5, { isOwnEquipment: false }),
  spreader('Disc spreader', 1800),
  spreader('Lime spreader', 6000),
  other('Tipping trailer'),
  other('Strip tiller'),
  other('Harvest platform', { isOwnEquipment: false }),
];

const VINEYARD_MACHINES = [
  sprayer('Vineyard atomiser', 1000, 350, {
    registrationNumber: '2600417',
    inspectionDate: '2025-03-18',
    externalSource: 'REA',
  }),
  spreader('Row spreader', 600),
];

/** What the register knows of the vineyard; the atomiser is taken over already. */
const REGISTERED = ['2600417', '2600418', '2601093'];

export function addValleyMachines(store: Store, farmId: string): void {
  for (const machine of VALLEY_MACHINES) store.add(EQUIPMENT, { ...machine, farmId });
}

export function addVineyardMachines(store: Store, farmId: string): void {
  for (const machine of VINEYARD_MACHINES) store.add(EQUIPMENT, { ...machine, farmId });
  for (const registrationNumber of REGISTERED) store.add(REGISTERED_MACHINES, { farmId, registrationNumber });
}
