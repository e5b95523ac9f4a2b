import { TILE } from '../../features/registries/spanishRegister';
import { parcelsOfTile } from '../../parcels';
import { places, type Place } from '../../seed/land';
import { makeVineyards } from '../../seed/vineyards';
import { drawFields } from './farmFields';
import { box, makeHouse, type Crop, type Scene, type Thing } from './scene';

const CROPS: Record<string, Crop> = { VI: 'grape', TA: 'fallow', OV: 'olive', FY: 'almond', PS: 'grassland' };
const [COLUMN, ROW] = TILE;
const fields = makeVineyards();
const [[CORNER]] = fields[0].geometryInput.polygon!;

/** The registry counts in metres that are too long, the more so the further north. */
const scale = Math.cos((CORNER.y * Math.PI) / 180);
const [originEast, originNorth] = parcelsOfTile(COLUMN, ROW)!.features[0].geometry.coordinates[0][0];
const readRing = (ring: [x: number, y: number][]) =>
  ring.map(([x, y]): Place => [(x - originEast) * scale, (y - originNorth) * scale]);

/** Every parcel that the registry knows around here, and the ponds in them */
const around = [-1, 0, 1].flatMap((up) =>
  [-1, 0, 1].flatMap((right) => parcelsOfTile(COLUMN + right, ROW + up)!.features),
);
const parcels = around.flatMap(({ properties, geometry }): Thing[] => {
  const [outline, ...ponds] = geometry.coordinates.map(readRing);
  return [
    { kind: 'parcel', rings: [outline], crop: CROPS[properties.uso_sigpac] },
    ...ponds.map((ring): Thing => ({ kind: 'water', ring, shore: 6 })),
  ];
});

/** The demo farm in Spain: vines, olives and almonds between dusty tracks */
export const VINEYARDS: Scene = {
  corner: CORNER,
  bounds: [-560, -600, 1400, 1500],
  focus: [-1, -1, 902, 902], // all that can be taken over from the register
  ground: '#a38e67',
  things: [
    ...parcels,
    ...drawFields(fields, CORNER),
    { kind: 'meadow', ring: box(800, 372, 886, 428), color: '#a8946f' },
    makeHouse([838, 404], [38, 16], '#a5654a'),
    makeHouse([872, 392], [12, 24], '#9c6048'),
    { kind: 'trees', line: places('796,370 796,430 884,432'), trees: ['pine', 'oak'], gap: 12, spread: 2 },
    { kind: 'trees', line: places('-560,246 1400,246'), trees: ['bush', 'bush', 'pine'], gap: 26, spread: 3 },
    { kind: 'trees', line: places('-560,702 1400,702'), trees: ['bush', 'bush', 'oak'], gap: 30, spread: 3 },
  ],
};
