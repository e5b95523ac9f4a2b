import { categoryId } from '../features/fields/categories';
import type { FieldInput, FieldVarietyInput, GeometryInput } from '../schema/types';
import { fieldBetween, places, toCoordinate, toRing, type Border, type Line, type Place } from './land';

// The farm lies in three strips between the lake and the wood.
export const SHORE = places('-60,55 120,15 260,30 400,0 560,-25 700,-10 860,-40 1010,-20 1180,10 1400,0');
export const STREAM = places(
  '-60,345 70,318 130,340 210,322 290,345 350,330 430,352 500,338 580,300 650,312 730,285 800,296 880,268 960,282 1040,262 1130,275 1220,250 1400,262',
);
export const ROAD = places('-60,600 200,640 420,655 640,640 860,600 1080,565 1400,550');
export const WOOD = places(
  '-60,880 110,930 230,915 340,950 480,965 600,940 760,930 900,890 1050,900 1180,860 1400,870',
);

export const GROVE = places('440,790 462,778 490,784 503,806 494,831 466,838 443,820');
const GREENHOUSE = places('598,452 664,438 670,464 604,478');

const polygon = (...rings: Place[][]): GeometryInput => ({ polygon: rings.map(toRing) });

const byTheLake = (west: Border, east: Border) => polygon(fieldBetween(SHORE, STREAM, west, east, [5, 7]));
const byTheStream = (west: Border, east: Border) => polygon(fieldBetween(STREAM, ROAD, west, east, [7, 6]));
const byTheWood = (west: Border, east: Border, ...holes: Place[][]) =>
  polygon(fieldBetween(ROAD, WOOD, west, east, [6, 3]), ...holes);

const today = new Date();
const LAST_SPRING = today.getMonth() < 5 ? today.getFullYear() - 1 : today.getFullYear();

/** A crop, what share of the field each of its varieties has in per cent, and the year of planting. */
function grows(crop: string, shares: Record<string, number>, year = LAST_SPRING): FieldVarietyInput[] {
  const planted = { categoryId: categoryId('GLOBAL', crop), sowDate: `${year}-05-04T00:00:00Z` };
  return Object.entries(shares).map(([name, percentage]) => ({ ...planted, name, percentage }));
}

/** A bed in the greenhouse. */
function bed(identifier: string, crop: string, name: string): FieldVarietyInput {
  const [{ categoryId, sowDate }] = grows(crop, { [name]: 100 });
  return { identifier, name, categoryId, sowDate, rows: 4, length: 60, width: 6 };
}

type Details = Partial<FieldInput>;

const arable = (name: string, geometryInput: GeometryInput, varieties: FieldVarietyInput[], details?: Details) =>
  ({ fieldType: 'FIELD', productionMethod: 'IPM', name, geometryInput, varieties, ...details }) satisfies FieldInput;

const planted = (name: string, geometryInput: GeometryInput, varieties: FieldVarietyInput[], details: Details) =>
  ({ fieldType: 'ROWS', productionMethod: 'IPM', name, geometryInput, varieties, ...details }) satisfies FieldInput;

const ORCHARD = {
  rootstock: 'M9',
  treeSupplier: 'Planteskolen Nes',
  averageDistanceBetweenRows: 3.5,
  averageDistanceBetweenTreesInRows: 1,
  plantHeight: 2.8,
};

// Borders that two neighbours share.
const [LAKE_1, LAKE_2, LAKE_3]: Border[] = [
  [255, 285, 8],
  [470, 455, -10],
  [760, 790],
];
const [ORCHARD_1, ORCHARD_2, BERRIES_1, BERRIES_2]: Border[] = [
  [230, 210, -6],
  [420, 440],
  [905, 880, 9],
  [1120, 1140, -7],
];
const [WOOD_1, WOOD_2, WOOD_3]: Border[] = [
  [310, 270, 14],
  [620, 655, -9],
  [930, 905, 6],
];

/** The fields of the demo farm in Norway. */
export const VALLEY_FIELDS: FieldInput[] = [
  arable('Strandjordet', byTheLake([20, -25, 12], LAKE_1), grows('wheat', { Mirakel: 100 })),
  arable('Bekkeåkeren', byTheLake(LAKE_1, LAKE_2), grows('barley', { Salome: 100 })),
  arable('Potetlandet', byTheLake(LAKE_2, LAKE_3), grows('potato', { Asterix: 70, Mandel: 30 }), {
    comment: 'Wet along the stream until June',
  }),
  arable('Låvejordet', byTheLake(LAKE_3, [1010, 1000, -12]), grows('oats', { Haga: 100 })),
  arable(
    'Rundingen',
    { circle: { center: toCoordinate([1150, 128]), radius: 115 } },
    grows('carrot', { Romance: 100 }),
  ),

  planted('Eplehagen vest', byTheStream([-20, 5], ORCHARD_1), grows('apple', { Aroma: 60, Discovery: 40 }, 2016), {
    ...ORCHARD,
    numberOfPlants: 17800,
  }),
  planted('Eplehagen øst', byTheStream(ORCHARD_1, ORCHARD_2), grows('apple', { Summerred: 85, Discovery: 15 }, 2019), {
    ...ORCHARD,
    numberOfPlants: 17600,
  }),
  planted('Plommehagen', byTheStream(ORCHARD_2, [560, 575]), grows('plum', { Opal: 50, Victoria: 50 }, 2018), {
    ...ORCHARD,
    rootstock: 'St. Julien A',
    numberOfPlants: 11700,
  }),
  {
    name: 'Drivhuset',
    fieldType: 'GREEN_HOUSE',
    geometryInput: polygon(GREENHOUSE),
    varieties: [bed('A1', 'tomato', 'Piccolo'), bed('A2', 'tomato', 'Piccolo'), bed('B1', 'cucumber', 'Euphoria')],
  },
  planted('Jordbærbakken', byTheStream([690, 700], BERRIES_1), grows('strawberry', { Sonata: 55, Korona: 45 }, 2024), {
    productionMethod: 'ORGANIC',
    averageDistanceBetweenRows: 1.2,
    averageDistanceBetweenTreesInRows: 0.3,
    plantHeight: 0.3,
  }),
  planted('Bringebærfeltet', byTheStream(BERRIES_1, BERRIES_2), grows('raspberry', { 'Glen Ample': 100 }, 2022), {
    averageDistanceBetweenRows: 3,
    averageDistanceBetweenTreesInRows: 0.5,
    plantHeight: 1.7,
  }),
  arable('Løkka', byTheStream(BERRIES_2, [1290, 1275, 10]), grows('onion', { Hystar: 100 })),

  arable('Kirkejordet', byTheWood([5, -30, -8], WOOD_1), grows('barley', { Brage: 100 })),
  arable('Storåkeren', byTheWood(WOOD_1, WOOD_2, GROVE), grows('wheat', { Zebra: 100 }), {
    comment: 'The grove in the middle stays',
  }),
  arable('Utsikten', byTheWood(WOOD_2, WOOD_3), grows('rapeseed', { Mosaik: 100 })),
  arable('Skogkanten', byTheWood(WOOD_3, [1285, 1240, 15]), grows('grassland', { 'Flower meadow': 100 }, 2021), {
    fieldType: 'ECO_ZONE',
  }),
];

/** Rows of fields that would lie in the valley itself */
const ROWS_OF_VALLEY = 5;

/** As many fields as a benchmark asks for, on land of the same kind: in place of the valley's, or behind its wood. */
export function makeFields(count: number, isBehind = false): FieldInput[] {
  const columns = Math.ceil(Math.sqrt(count));
  const wave = (a: number, b: number) => Math.sin(a * 12.9898 + b * 78.233);
  const line = (row: number): Line =>
    Array.from({ length: columns * 4 + 2 }, (_, step) => [step * 60, row * 240 + 20 * wave(row, step)]);
  return Array.from({ length: count }, (_, index) => {
    const row = Math.floor(index / columns) + (isBehind ? ROWS_OF_VALLEY : 0);
    const column = index % columns;
    const border = (at: number): Border => [at * 230 + 40 + 35 * wave(at, row), at * 230 + 40 + 35 * wave(row, at)];
    const outline = fieldBetween(line(row), line(row + 1), border(column), border(column + 1));
    const crop = index % 2 ? grows('wheat', { Mirakel: 100 }) : grows('barley', { Salome: 100 });
    return arable(`Field ${index + 1}`, polygon(outline), crop);
  });
}
