import { CORNER, fieldBetween, places, type Line, type Place } from '../../seed/land';
import { GROVE, ROAD, SHORE, STREAM, VALLEY_FIELDS, WOOD } from '../../seed/valley';
import { drawFields } from './farmFields';
import { box, crops, makeHouse, type Scene, type Thing } from './scene';

const [WEST, EAST, SOUTH, NORTH] = [-950, 2250, -1300, 2450];

/** The farm's own lines go on beyond it. */
const shore = [...places('-950,120 -700,60 -480,95 -260,40'), ...SHORE, ...places('1620,-40 1800,30 2010,10 2250,90')];
const stream = [
  ...places('-950,300 -760,330 -560,290 -330,345 -190,322'),
  ...STREAM,
  ...places('1560,300 1750,270 1960,330 2250,300'),
];
const road = [...places('-950,520 -640,575 -330,560'), ...ROAD, ...places('1700,560 1960,610 2250,590')];
const wood = [
  ...places('-950,800 -760,850 -590,800 -420,905 -230,850'),
  ...WOOD,
  ...places('1570,830 1760,900 1930,850 2250,930'),
];

/** Land of the neighbours, from west to east. `borders` lists where each meets the line south and the line north of it. */
function neighbours(south: Line, north: Line, borders: string, growing: string): Thing[] {
  const edges = places(borders);
  return crops(growing).map((crop, index) => ({
    kind: 'parcel',
    crop,
    rings: [fieldBetween(south, north, edges[index], edges[index + 1], [9, 8])],
  }));
}

const [RED, SLATE, TILES, TIN] = ['#8a4335', '#4b4e50', '#8f5a41', '#9a9d9b'];

const yard: Thing[] = [
  { kind: 'meadow', ring: places('582,505 690,500 692,628 580,632'), color: '#62733f' },
  { kind: 'meadow', ring: places('596,492 684,486 686,556 660,572 640,640 628,640 626,570 598,562'), color: '#9c917a' },
  { kind: 'trees', line: places('588,640 585,500'), trees: ['birch', 'oak'], gap: 9, spread: 1 },
  { kind: 'trees', line: places('668,628 688,600 690,575'), trees: ['birch', 'oak', 'bush'], gap: 9, spread: 3 },
  makeHouse([606, 594], [17, 10], SLATE, 0.1),
  makeHouse([662, 540], [36, 14], RED, 1.5),
  makeHouse([616, 510], [30, 13], TIN, -0.05),
  makeHouse([651, 499], [15, 8], RED, -0.05),
  makeHouse([660, 592], [11, 8], TILES, 0.3),
];

const church: Thing[] = [
  { kind: 'meadow', ring: places('-150,652 -72,664 -78,742 -156,730'), color: '#66773f' },
  makeHouse([-112, 698], [26, 11], SLATE, -0.1),
  makeHouse([-129, 696], [8, 8], '#3c4143', -0.1),
  { kind: 'trees', line: places('-150,652 -72,664 -78,742 -156,730 -150,652'), trees: ['oak', 'birch'], gap: 13 },
];

const hamlet = ([east, north]: Place, turn: number): Thing[] => [
  { kind: 'meadow', ring: box(east - 44, north - 30, east + 46, north + 32), color: '#667440' },
  makeHouse([east - 18, north + 8], [16, 10], TILES, turn),
  makeHouse([east + 20, north - 6], [28, 13], RED, turn + 1.5),
  { kind: 'trees', line: box(east - 42, north - 28, east + 42, north + 30), gap: 14, spread: 4 },
];

/** Open land in the wood, its edge broken by single trees */
const glade = (ring: Place[]): Thing[] => [
  { kind: 'glade', ring },
  { kind: 'trees', line: [...ring, ring[0]], trees: ['spruce', 'spruce', 'pine', 'birch'], gap: 2.2, spread: 11 },
];

const glades: Thing[] = [
  ...glade(places('930,1250 1060,1210 1190,1245 1240,1350 1150,1440 1010,1420 900,1360')),
  { kind: 'water', ring: places('985,1290 1040,1262 1110,1275 1165,1315 1150,1370 1080,1392 1010,1368 975,1330') },
  ...glade(places('-420,1120 -180,1060 -40,1130 -60,1290 -190,1290 -230,1420 -400,1370 -490,1240')),
  ...glade(places('100,1480 270,1500 400,1420 560,1500 500,1620 380,1600 290,1720 120,1640')),
  ...glade(places('1480,1620 1660,1560 1800,1680 1740,1850 1600,1800 1500,1880 1420,1760')),
  ...glade(places('620,2010 800,1960 900,2080 820,2210 700,2160 600,2180')),
  ...hamlet([-250, 1160], 0.3),
  {
    kind: 'road',
    line: places('930,592 915,880 880,1010 700,1130 480,1180 250,1150 40,1210 -150,1190'),
    width: 3.4,
    surface: 'gravel',
  },
];

const along = (line: Line, up: number): Line => line.map(([east, north]) => [east, north + up]);

/** All land from a line to the edge of the picture. Named twice, a place stays a corner where rings are round otherwise. */
const beyond = (line: Line, edge: number): Place[] => [
  ...line,
  ...places(`${EAST},${edge} ${EAST},${edge} ${WEST},${edge} ${WEST},${edge}`),
];

/** The demo farm in Norway: three strips of fields between a lake and a wood */
export const VALLEY: Scene = {
  corner: CORNER,
  bounds: [WEST, SOUTH, EAST, NORTH],
  focus: [-40, -50, 1310, 970],
  ground: '#56673a',
  things: [
    ...neighbours(road, wood, '-940,-940 -610,-640 -390,-370 -170,-180', 'pasture wheat pasture'),
    ...neighbours(stream, road, '-940,-940 -720,-700 -470,-500 -260,-230 -34,-12', 'oats pasture potato grassland'),
    ...neighbours(shore, stream, '-940,-940 -650,-690 -390,-350 -200,-190 -32,-52', 'pasture barley grassland pasture'),
    ...neighbours(road, wood, '1296,1256 1500,1540 1850,1820 2240,2240', 'pasture oats pasture'),
    ...neighbours(stream, road, '1306,1290 1600,1570 1900,1880 2240,2240', 'pasture barley grassland'),
    ...neighbours(shore, stream, '1300,1310 1530,1500 1790,1820 2240,2240', 'grassland potato pasture'),
    ...drawFields(VALLEY_FIELDS, CORNER),
    { kind: 'water', ring: beyond(along(shore, -7), SOUTH) },
    { kind: 'trees', line: along(shore, -2), trees: ['willow', 'bush', 'bush', 'birch'], gap: 17, spread: 2.5 },
    { kind: 'stream', line: stream, width: 3.6 },
    { kind: 'trees', line: along(stream, 3), trees: ['willow', 'bush', 'bush'], gap: 12, spread: 1.5 },
    { kind: 'road', line: road, width: 5.5, surface: 'asphalt' },
    { kind: 'wood', ring: beyond(along(wood, 7), NORTH) },
    ...glades,
    { kind: 'wood', ring: GROVE, trees: ['oak', 'birch'], gap: 6 },
    ...yard,
    { kind: 'road', line: places('634,640 634,575 640,530'), width: 4, surface: 'gravel' },
    ...church,
    ...hamlet([-560, 620], 0.1),
    ...hamlet([1680, 620], -0.1),
  ],
};
