import { categoryId } from '../features/fields/categories';
import type { FieldInput } from '../schema/types';
import { toCoordinate, type Place } from './land';

/** Behind the dyke of a river, where the land lies in long strips. */
export const CORNER = { x: 9.6712, y: 53.5381 };
const LENGTH = 640;

/** From west to east: how wide a strip is in metres, and what grows there. */
const STRIPS: [width: number, name: string, crop: string, variety: string, year: number][] = [
  [62, 'Deichstück', 'apple', 'Elstar', 2014],
  [58, 'Alte Hufe', 'apple', 'Jonagold', 2009],
  [66, 'Neue Hufe', 'apple', 'Braeburn', 2019],
  [44, 'Kirschhof', 'sweetCherry', 'Kordia', 2012],
  [40, 'Pflaumenstück', 'plum', 'Hauszwetsche', 2011],
  [70, 'Erdbeerfeld', 'strawberry', 'Sonata', 2025],
  [96, 'Weizenschlag', 'wheat', 'Asory', 2025],
  [84, 'Kartoffelacker', 'potato', 'Linda', 2025],
];

const ORCHARD = {
  fieldType: 'ROWS',
  plantHeight: 3,
  averageDistanceBetweenRows: 3.4,
  averageDistanceBetweenTreesInRows: 1.1,
} as const;

const isOrchard = (crop: string) => ['apple', 'sweetCherry', 'plum'].includes(crop);

/** The fields of the demo farm in Germany. */
export function makeOrchards(): FieldInput[] {
  let west = 0;
  return STRIPS.map(([width, name, crop, variety, year]) => {
    const east = west + width - 5; // a ditch runs between two strips
    const corners: Place[] = [
      [west, 0],
      [east, 0],
      [east + 70, LENGTH],
      [west + 70, LENGTH],
      [west, 0],
    ];
    west += width;
    return {
      name,
      ...(isOrchard(crop) ? ORCHARD : { fieldType: 'FIELD' }),
      productionMethod: 'IPM',
      geometryInput: { polygon: [corners.map((corner) => toCoordinate(corner, CORNER))] },
      varieties: [
        { name: variety, percentage: 100, categoryId: categoryId('GLOBAL', crop), sowDate: `${year}-03-20T00:00:00Z` },
      ],
    };
  });
}
