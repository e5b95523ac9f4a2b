/*
 * Sets up a farmer with an account, an identity and a farm of four fields, and ties two companies
 * to that farm: one by a pending request, one by an active access. The account comes first, since
 * the identity, the membership and the notice use its id. The farm comes next, since fields and
 * accesses hang on its id. The companies are not made here but looked up by name, so they have to
 * be in the store before.
 */
import { MEMBERS } from '../access';
import { addIdentity } from '../auth/identities';
import { FARMS, newFarm } from '../features/farms';
import { categoryId } from '../features/fields/categories';
import { addField } from '../features/fields/changes';
import { ACCOUNTS } from '../features/people/accounts';
import { COMPANIES } from '../features/products/libraries';
import { COMPANY_ACCESSES, COMPANY_USERS, type CompanyUserRecord } from '../features/registries/records';
import { notify } from '../notices';
import type { Store } from '../store/store';
import { toCoordinate, type Place } from './land';
import { CORNER } from './orchards';
import type { People } from './people';

/** The strips east of the demo farm in Germany: metres from its corner, name, crop, variety. */
const STRIPS: [west: number, name: string, crop: string, variety: string][] = [
  [600, 'Apfelhof', 'apple', 'Holsteiner Cox'],
  [674, 'Langer Acker', 'wheat', 'Asory'],
  [748, 'Neue Reihen', 'apple', 'Elstar'],
  [896, 'Zwetschenstück', 'plum', 'Hauszwetsche'],
];
/**
 * Strips that lie side by side start 74 metres apart and are 69 wide, which leaves 5 between them.
 * Before the last one a place stays free: 896 is 148 further than 748.
 */
const [WIDTH, LENGTH, LEAN] = [69, 640, 70];

/**
 * The far end is shifted by `LEAN`, and the first corner comes again to close the ring: 600 gives
 * (600, 0), (669, 0), (739, 640), (670, 640), (600, 0).
 */
const outlineFrom = (west: number): Place[] => [
  [west, 0],
  [west + WIDTH, 0],
  [west + WIDTH + LEAN, LENGTH],
  [west + LEAN, LENGTH],
  [west, 0],
];

/**
 * A neighbour whose data two companies are interested in: one asks for access, the other has it. She has a farm of her own,
 * for a request is the first thing that a farmer sees.
 */
export function addNeighbour(store: Store, { advisor }: People): void {
  const email = 'neighbour@tillora.example';
  const hanna = store.add(ACCOUNTS, {
    email,
    firstName: 'Hanna',
    lastName: 'Petersen',
    locale: 'en',
    isEmailVerified: true,
  });
  addIdentity(store, { email, accountId: hanna.id, name: 'Hanna Petersen', about: 'A company asks for her data' });
  const farm = store.add(FARMS, {
    ...newFarm({ name: 'Petersenhof', country: 'DE', areaUnit: 'HECTARE', currency: 'EUR' }),
    city: 'Jork',
    timeZone: 'Europe/Berlin',
  });
  store.add(MEMBERS, { farmId: farm.id, accountId: hanna.id, role: 'FARMER' });
  for (const [west, name, crop, variety] of STRIPS)
    addField(store, farm.id, {
      name,
      fieldType: crop === 'wheat' ? 'FIELD' : 'ROWS',
      geometryInput: { polygon: [outlineFrom(west).map((place) => toCoordinate(place, CORNER))] },
      varieties: [{ name: variety, percentage: 100, categoryId: categoryId('GLOBAL', crop) }],
    });

  // The order of the names decides who asks and who is connected. The `!` checks nothing: with a
  // name that no company has, reading `id` fails.
  const [asking, connected] = ['Mjøsa Fruit Growers', 'Agrolab Nord'].map(
    (name) => store.first(COMPANIES, { name })!.id,
  );
  const addPerson = (companyId: string, person: Omit<CompanyUserRecord, 'companyId'>) =>
    store.add(COMPANY_USERS, { ...person, companyId });
  addPerson(asking, { firstName: 'Tor', lastName: 'Haugen', email: 'tor@mjosa.example', companyRole: 'OWNER' });
  addPerson(asking, {
    accountId: advisor,
    firstName: 'Kari',
    lastName: 'Lunde',
    email: 'advisor@tillora.example',
    companyRole: 'MEMBER',
  });
  addPerson(connected, { email: 'lab@agrolab.example', companyRole: 'MEMBER' });
  addPerson(connected, { firstName: 'Ida', lastName: 'Voss', email: 'ida@agrolab.example', companyRole: 'ADMIN' });
  addPerson(connected, { lastName: 'Brandt', companyRole: 'OWNER' });

  // Kept in a variable because the notice at the end points to it by id.
  const request = store.add(COMPANY_ACCESSES, {
    farmId: farm.id,
    companyId: asking,
    status: 'PENDING',
    categoryIds: [],
  });
  store.add(COMPANY_ACCESSES, {
    farmId: farm.id,
    companyId: connected,
    status: 'ACTIVE',
    categoryIds: [categoryId('GLOBAL', 'apple')],
    fields: true,
    jobs: true,
    employees: true,
  });
  notify(store, [hanna.id], {
    farmId: farm.id,
    type: 'COMPANY_LOCATION_INVITE',
    entityId: request.id,
    createdById: advisor,
  });
}
