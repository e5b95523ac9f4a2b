import { CORNER, readSwissFields } from '../../features/registries/switzerland';
import { places, type Place } from '../../seed/land';
import { drawFields } from './farmFields';
import { box, crops, makeHouse, type Scene, type Thing } from './scene';

const row = (growing: string, [west, south]: Place, width: number, height: number): Thing[] =>
  crops(growing).map((crop, index) => ({
    kind: 'parcel',
    crop,
    rings: [box(west + index * width, south, west + (index + 1) * width - 6, south + height)],
  }));

/** The land that the Swiss register hands out: meadows along a road, between woods on the hills and a stream */
export const HILLS: Scene = {
  corner: CORNER,
  bounds: [-360, -520, 1190, 620],
  focus: [-1, -1, 822, 135],
  ground: '#5f7340',
  things: [
    ...row('pasture grassland wheat grassland barley pasture grassland', [-360, 160], 224, 170),
    ...row('grassland pasture apple grassland pasture grassland potato', [-360, -240], 224, 190),
    ...row('pasture', [-360, 0], 350, 134),
    ...row('grassland', [832, 0], 360, 134),
    ...drawFields(readSwissFields(), CORNER),
    { kind: 'wood', ring: places('-360,620 -360,420 -120,350 160,400 420,345 700,390 960,350 1190,400 1190,620') },
    { kind: 'wood', ring: places('-360,-520 -360,-400 0,-360 340,-410 720,-350 1190,-410 1190,-520') },
    { kind: 'stream', line: places('-360,-300 -60,-270 240,-300 560,-268 860,-292 1190,-270'), width: 7 },
    { kind: 'road', line: places('-360,-24 120,-20 460,-26 820,-20 1190,-24'), width: 5, surface: 'asphalt' },
    makeHouse([300, -52], [26, 15], '#7d4a33', 0.1),
    makeHouse([336, -62], [18, 12], '#8a5a3f'),
    makeHouse([610, -50], [24, 14], '#744634', -0.1),
    { kind: 'trees', line: places('280,-38 360,-40'), trees: ['oak', 'birch'], gap: 14 },
  ],
};
