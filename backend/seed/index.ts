/*
 * Builds the whole demo: the people first, then a valley farm, a vineyard, orchards and a
 * neighbour's farm. On each of the first three, members and fields come before what is derived
 * from them, such as the products for the crops grown there. Only the valley farm has a worked
 * history and reacts to `DemoSize`; the others come out the same for any size. Most steps find
 * their data through the store and the farm's id, so the order of the calls matters: a step moved
 * up may look for fields, teams or harvests that are not there yet.
 */
import { MEMBERS } from '../access';
import { type FarmRecord, FARMS, newFarm } from '../features/farms';
import { categoryId } from '../features/fields/categories';
import { addField } from '../features/fields/changes';
import { FIELDS } from '../features/fields/fields';
import { addRegisteredPeople } from '../features/registries/records';
import type { FieldInput } from '../schema/types';
import type { Store } from '../store/store';
import { dayAt } from '../days';
import { addActivity } from './activity';
import { addCauses } from './causes';
import { addNeighbour } from './companies';
import { addFieldHistory } from './economics';
import { addBoxes, addHarvests, addMoreHarvests } from './harvests';
import { addHours, addTeams } from './hours';
import { addIrrigation, addZones } from './irrigation';
import { addValleyMachines, addVineyardMachines } from './machines';
import { addNotes } from './notes';
import { makeOrchards } from './orchards';
import { addPartners } from './partners';
import { addPeople } from './people';
import { addProducts } from './products';
import { addSales } from './sales';
import { addEarlierSeasons, addSeasons } from './season';
import { addMoreMovements, addOrchardStock, addStock, addStorage, addWaste } from './stock';
import { makeFields, VALLEY_FIELDS } from './valley';
import { getVineyardSpec, makeVineyards } from './vineyards';
import { addWeatherStations } from './weather';

/** How large the first farm is, where that is not what a person wants to see. */
export interface DemoSize {
  /**
   * Without `jobCount`, the first farm gets only generated fields, and no seasons, stock or notes.
   * With it, the named valley fields stay and generated ones fill up to this count. 0 is the same
   * as leaving it out.
   */
  fieldCount?: number;
  /**
   * Next to `fieldCount` even 0 counts as given: the farm is then worked, but gets no earlier
   * seasons.
   */
  jobCount?: number;
  movementCount?: number;
  /**
   * Goes on to `addMoreHarvests`, which needs harvests to copy, so it does not go with
   * `fieldCount` alone.
   */
  harvestCount?: number;
  /**
   * Used only where the farm is worked. When it is left out, `addHours` falls back to its own 90.
   */
  timesheetCount?: number;
}

/**
 * Fills an empty store with the demo farms and their people. A benchmark asks for `fieldCount` fields on the first one,
 * where nothing has happened yet, or for so many jobs, movements of its stock, harvests or timesheets there. With fields and
 * jobs there are both.
 */
export function seed(store: Store, size: DemoSize = {}): void {
  const { fieldCount, jobCount, movementCount, harvestCount, timesheetCount } = size;
  // One farm is enough to leave the store as it is, so a second call adds nothing.
  if (store.find(FARMS).length) return;
  // Taken from the date in Oslo, so that around New Year the time zone of the machine makes no
  // difference.
  const year = Number(dayAt('Europe/Oslo').slice(0, 4));
  const createdAt = `${year - 1}-01-02T08:00:00`; // before the first work that `season.ts` tells of
  const soldSince = `${year - 2}-01-02T08:00:00`; // nothing can be sold that was harvested before
  store.atomic(() => {
    // Memberships, teams and the advisor's causes need these ids.
    const people = addPeople(store);
    const { farmer, manager, crew, advisor } = people;
    const advisorsCrops = [categoryId('GLOBAL', 'apple'), categoryId('GLOBAL', 'strawberry')];
    addPartners(store);

    const valley = store.add(FARMS, {
      createdAt,
      ...newFarm({ name: 'Solberg gård', country: 'NO', areaUnit: 'DECARE', currency: 'NOK' }, soldSince),
      address: 'Sundvegen 112',
      zip: '2350',
      city: 'Nes på Hedmarken',
      timeZone: 'Europe/Oslo',
      productionMethods: ['IPM', 'ORGANIC'],
      hideProductInventoryPopup: true, // it has kept its stock for years
    });
    store.add(MEMBERS, { farmId: valley.id, accountId: farmer, role: 'FARMER' });
    store.add(MEMBERS, { farmId: valley.id, accountId: manager, role: 'MANAGER' });
    store.add(MEMBERS, { farmId: valley.id, accountId: crew, role: 'DRIVER' });
    store.add(MEMBERS, { farmId: valley.id, accountId: advisor, role: 'ADVISOR', categoryIds: advisorsCrops });
    // Has to come before the harvests and the hours, which look the teams up in the store.
    addTeams(store, valley.id, people);
    // Work needs the fields that its calendar names.
    const isWorked = !fieldCount || jobCount !== undefined;
    // Never below zero: whoever asks for fewer fields than the valley has, with jobs, still gets
    // all the valley fields, because the calendar names them.
    const moreCount = Math.max(0, (fieldCount ?? 0) - VALLEY_FIELDS.length);
    addFields(store, valley.id, isWorked ? [...VALLEY_FIELDS, ...makeFields(moreCount, true)] : makeFields(fieldCount));
    addValleyMachines(store, valley.id);
    addWeatherStations(store, valley.id);
    addBoxes(store, valley.id);
    addCauses(store, { farmId: valley.id });
    addCauses(store, { accountId: advisor });
    // Must follow the fields, because `cropsOf` reads the crops from their varieties.
    addProducts(store, { farmId: valley.id }, valley, cropsOf(store, valley.id));
    if (isWorked) {
      addNotes(store, valley.id, people);
      addZones(store, valley.id);
      // The planner that comes back is used again for the activity, the irrigation and the field
      // history, so these three cannot move above it.
      const plan = addSeasons(store, valley.id, people);
      addHarvests(store, valley.id, people);
      addHours(store, valley.id, timesheetCount);
      addStock(store, valley.id);
      addStorage(store, valley.id, people);
      addSales(store, valley.id, people);
      addWaste(store, valley.id);
      addActivity(store, valley.id, people, plan);
      addIrrigation(store, people, plan);
      addFieldHistory(store, valley.id, people, plan);
    }
    if (jobCount) addEarlierSeasons(store, valley.id, jobCount);
    if (movementCount) addMoreMovements(store, valley.id, movementCount);
    // After `addHarvests`, whose records it multiplies.
    if (harvestCount) addMoreHarvests(store, valley.id, harvestCount);

    // `withCuaderno` goes around `newFarm` because it appends to the feature flags that are there
    // instead of replacing them.
    const vineyard = store.add(FARMS, {
      createdAt,
      ...withCuaderno(
        newFarm({ name: 'Viña Solberg', country: 'ES', areaUnit: 'HECTARE', currency: 'EUR' }, soldSince),
      ),
      type: 'SIEX',
      city: 'Haro',
      timeZone: 'Europe/Madrid',
      spanishSpec: getVineyardSpec(createdAt),
    });
    store.add(MEMBERS, { farmId: vineyard.id, accountId: farmer, role: 'FARMER' });
    store.add(MEMBERS, { farmId: vineyard.id, accountId: manager, role: 'MANAGER' });
    addFields(store, vineyard.id, makeVineyards());
    addVineyardMachines(store, vineyard.id);
    addRegisteredPeople(store, vineyard.id);
    addCauses(store, { farmId: vineyard.id });
    addProducts(store, { farmId: vineyard.id }, vineyard, cropsOf(store, vineyard.id));

    const orchards = store.add(FARMS, {
      createdAt,
      ...newFarm({ name: 'Solberg Obsthof', country: 'DE', areaUnit: 'HECTARE', currency: 'EUR' }, soldSince),
      city: 'Jork',
      timeZone: 'Europe/Berlin',
    });
    store.add(MEMBERS, { farmId: orchards.id, accountId: farmer, role: 'FARMER' });
    store.add(MEMBERS, { farmId: orchards.id, accountId: manager, role: 'MANAGER' });
    store.add(MEMBERS, { farmId: orchards.id, accountId: advisor, role: 'ADVISOR', categoryIds: advisorsCrops });
    addFields(store, orchards.id, makeOrchards());
    addValleyMachines(store, orchards.id);
    addCauses(store, { farmId: orchards.id });
    addProducts(store, { farmId: orchards.id }, orchards, cropsOf(store, orchards.id));
    addOrchardStock(store, orchards.id);
    // These belong to the advisor's account and not to a farm, so they take his two crops rather
    // than those found on the fields.
    addProducts(store, { accountId: advisor }, orchards, advisorsCrops);
    addNeighbour(store, people);
  });
}

/** A farm that reports its work to the Spanish authorities */
const withCuaderno = (farm: FarmRecord): FarmRecord => ({
  ...farm,
  featureFlags: [...farm.featureFlags, { name: 'CUADERNO_DIGITAL', active: true }],
});

/**
 * Several fields can share a crop. The set keeps each category once, in the order in which it is
 * first met.
 */
const cropsOf = (store: Store, farmId: string) => [
  ...new Set(store.find(FIELDS, { farmId }).flatMap(({ varieties }) => varieties.map((one) => one.categoryId))),
];

/**
 * Goes through `addField` for each one, as the neighbour's strips do, and not straight to the
 * store.
 */
const addFields = (store: Store, farmId: string, fields: FieldInput[]) => {
  for (const field of fields) addField(store, farmId, field);
};
