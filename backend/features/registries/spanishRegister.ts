import { pickParcels } from '../../parcels';
import type { FieldInput } from '../../schema/types';
import { readTable } from '../../tables';
import { categoryId } from '../fields/categories';

/** The tile of the parcel registry in which all registered farms lie. */
export const TILE = [16122, 20673] as const;

// Code, region, and whether it hands out the farms of its register.
const REGION_TABLE = `
  01 | Andalucía            | yes
  02 | Aragón               | yes
  03 | Asturias             | no
  04 | Islas Baleares       | no
  05 | Canarias             | no
  06 | Cantabria            | no
  07 | Castilla y León      | yes
  08 | Castilla-La Mancha   | yes
  09 | Cataluña             | yes
  10 | Comunidad Valenciana | yes
  11 | Extremadura          | yes
  12 | Galicia              | no
  13 | Madrid               | no
  14 | Región de Murcia     | yes
  15 | Navarra              | yes
  16 | País Vasco           | no
  17 | La Rioja             | yes
`;

export const REGIONS = readTable(REGION_TABLE).map(([code, name, isActive]) => ({
  code,
  name,
  active: isActive === 'yes',
}));

/** Its farms are open only to those who have signed in there: see `regionalLogin.ts`. */
export const REGION_WITH_LOGIN = 'Castilla y León';

/** Nobody has registered a farm under this number. */
const UNKNOWN_PERSONAL_ID = '00000000T';

/** A farm as the register lists it */
export interface RegisteredFarm {
  reaLocationId: string;
  siexLocationId: string;
  siexCommunityId: string;
  /** Taken over before this backend kept records */
  isTaken: boolean;
}

export interface RegisteredPerson {
  personalId: string;
  firstName?: string;
  lastName?: string;
  email?: string;
  mobilePhone?: string;
}

/** The farms of a region that are registered under a personal id: the same three, whoever asks. */
export function findRegisteredFarms(region: string, personalId: string): RegisteredFarm[] {
  const code = REGIONS.find(({ name, active }) => active && name === region)?.code;
  if (!code || personalId.trim().toUpperCase() === UNKNOWN_PERSONAL_ID) return [];
  return [1, 2, 3].map((number) => ({
    reaLocationId: `${code}-071-000${number}`,
    siexLocationId: `${code}07100${number}`,
    siexCommunityId: code,
    isTaken: number === 1,
  }));
}

// ---------------------------------------------------------------- land

// Last digit of the farm's id, parcel by its place in the tile, what its owner calls it, what grows there, and since when.
const LAND = `
  1 | 0  | La Solana      | grape  | Tempranillo | 1998
  1 | 1  | El Cerrillo    | grape  | Garnacha    | 2004
  1 | 2  | Los Almendros  | almond | Guara       | 2011
  1 | 4  | Viña Vieja     | grape  | Graciano    | 1986
  1 | 5  | El Olivar      | olive  | Arbequina   | 2009
  1 | 8  | Camino Real    | wheat  | Nogal       | 2025
  1 | 9  | La Umbría      | grape  | Viura       | 2013
  1 | 6  | El Majuelo     | grape  | Mazuelo     | 2024
  2 | 10 | Valdehierro    | grape  | Tempranillo | 2001
  2 | 11 | Las Olivillas  | olive  | Picual      | 1995
  2 | 12 | La Almendrera  | almond | Lauranne    | 2016
  3 | 13 | El Llano       | wheat  | Nogal       | 2025
  3 | 14 | Viña del Cura  | grape  | Garnacha    | 1979
  3 | 3  | Olivar de Abajo | olive | Arbequina   | 2012
`;

/** What has happened since the demo farm was imported: one field was bought, another lost its end to a road. */
const BOUGHT = 'El Majuelo';
const CUT = 'Camino Real';
const LEFT_BY_THE_ROAD = 0.85;

type Parcel = ReturnType<typeof pickParcels>[number];

/** Its eastern end is gone. */
function cutParcel({ geometry: [ring], spanishSpec, ...rest }: Parcel): Parcel {
  const west = Math.min(...ring.map(({ x }) => x));
  const cut = ring.map(({ x, y }) => ({ x: west + (x - west) * LEFT_BY_THE_ROAD, y }));
  return {
    ...rest,
    geometry: [cut],
    spanishSpec: { ...spanishSpec, surfaceArea: spanishSpec.surfaceArea! * LEFT_BY_THE_ROAD },
  };
}

/** The fields of a farm as the register has them now, or as it had them when the demo farm was imported. */
export function readRegisteredFields(reaLocationId: string, { isUpToDate = true } = {}): FieldInput[] {
  const parcels = pickParcels(...TILE);
  const rows = readTable(LAND).filter(
    ([farm, , name]) => reaLocationId.endsWith(farm) && (isUpToDate || name !== BOUGHT),
  );
  return rows.map(([, place, name, crop, variety, year]) => {
    const parcel = parcels[Number(place)];
    const { geometry, spanishSpec, registrationNumber } = isUpToDate && name === CUT ? cutParcel(parcel) : parcel;
    return {
      name,
      registrationNumber,
      spanishSpec: { ...spanishSpec, reaDgcId: `${spanishSpec.sigpacFieldId}01` },
      fieldType: crop === 'wheat' ? 'FIELD' : 'ROWS',
      geometryInput: { polygon: geometry },
      varieties: [
        { name: variety, percentage: 100, categoryId: categoryId('SIEX', crop), sowDate: `${year}-03-10T00:00:00Z` },
      ],
    };
  });
}

// ---------------------------------------------------------------- people and machines

/** Filed with every farm. One has no address: he can't be invited before the register knows one. */
export const REGISTERED_PEOPLE: RegisteredPerson[] = [
  { personalId: '16789012B', firstName: 'Lucía', lastName: 'Ferrer', email: 'lucia@tillora.example' },
  { personalId: '72345678M', firstName: 'Mateo', lastName: 'Sáinz' },
  { personalId: '45678901G', firstName: 'Carmen', lastName: 'Ruiz Ortega', email: 'carmen@tillora.example' },
];

/** The registration numbers of a farm's machines */
export const getRegisteredMachines = ({ siexLocationId }: RegisteredFarm): string[] =>
  ['1', '2'].map((machine) => siexLocationId + machine);
