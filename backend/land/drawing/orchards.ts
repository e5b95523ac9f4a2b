import { places, type Place } from '../../seed/land';
import { CORNER, makeOrchards } from '../../seed/orchards';
import { drawFields } from './farmFields';
import { box, crops, makeHouse, type Scene, type Thing } from './scene';

const [WEST, EAST, SOUTH, NORTH] = [-520, 1120, -560, 1330];
const DYKE = 690;

/** All land here lies in long strips, which lean to the east. A ditch runs between two of them. */
const strips = (growing: string, [west, south]: Place, width: number, length: number): Thing[] =>
  crops(growing).map((crop, index) => {
    const start = west + index * width;
    const ring = box(start, south, start + width - 5, south + length);
    return { kind: 'parcel', crop, rings: [ring.map(([east, north]) => [east + north * 0.11, north])] };
  });

const homestead = (east: number, index: number): Thing[] => [
  { kind: 'meadow', ring: box(east - 24, -72, east + 26, -20), color: '#66763f' },
  makeHouse([east - 4, -42], [24, 13], index % 2 ? '#87492f' : '#6f4a35', 1.57),
  makeHouse([east + 14 - (index % 3) * 4, -62], [15, 9], '#7b7f80'),
  { kind: 'trees', line: places(`${east - 22},-70 ${east - 22},-24`), trees: ['oak', 'birch'], gap: 12 },
];

/** The demo farm in Germany: orchards between a village street and the dyke of a river */
export const ORCHARDS: Scene = {
  corner: CORNER,
  bounds: [WEST, SOUTH, EAST, NORTH],
  focus: [-1, -1, 1040, 641], // with the neighbour's fields
  ground: '#56673a',
  things: [
    ...strips('apple pasture apple sweetCherry apple plum apple pasture', [-580, 0], 72, 640),
    ...strips('pasture apple wheat apple grassland apple apple plum', [526, 0], 74, 640),
    ...strips('apple wheat apple pasture apple sweetCherry barley apple grassland apple', [-560, -560], 82, 480),
    ...strips('wheat apple pasture apple plum apple apple pasture apple apple apple', [260, -560], 82, 480),
    ...drawFields(makeOrchards(), CORNER),
    { kind: 'road', line: places(`${WEST},-12 -100,-10 300,-13 ${EAST},-10`), width: 5.5, surface: 'asphalt' },
    ...[-430, -330, -215, -120, 10, 95, 240, 330, 460, 590, 680, 810, 930, 1050].flatMap(homestead),
    { kind: 'meadow', ring: box(WEST, DYKE - 22, EAST, DYKE + 22), color: '#6d8045' },
    { kind: 'meadow', ring: box(WEST, DYKE - 20, EAST, DYKE - 4), color: '#4f6136' },
    { kind: 'road', line: places(`${WEST},${DYKE} 300,${DYKE} ${EAST},${DYKE}`), width: 3, surface: 'asphalt' },
    { kind: 'water', ring: places('-900,1900 -900,800 -260,818 20,792 330,812 640,830 900,804 1500,816 1500,1900') },
    { kind: 'trees', line: places('-520,788 20,778 330,794 1120,792'), trees: ['willow', 'bush'], gap: 16, spread: 7 },
  ],
};
