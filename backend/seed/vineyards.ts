import { categoryId } from '../features/fields/categories';
import type { FieldInput } from '../schema/types';
import { pickParcels } from '../parcels';

/** The registry's tile that the Spanish farm lies in. */
export const TILE = [16122, 20673] as const;

/** Parcels by their place in the tile, and what grows there. */
const PLANTED: [parcel: number, name: string, crop: string, variety: string, year: number][] = [
  [0, 'La Solana', 'grape', 'Tempranillo', 1998],
  [1, 'El Cerrillo', 'grape', 'Garnacha', 2004],
  [2, 'Los Almendros', 'almond', 'Guara', 2011],
  [4, 'Viña Vieja', 'grape', 'Graciano', 1986],
  [5, 'El Olivar', 'olive', 'Arbequina', 2009],
  [8, 'Camino Real', 'wheat', 'Nogal', 2025],
  [9, 'La Umbría', 'grape', 'Viura', 2013],
];

/** The fields of the demo farm in Spain, as the registry knows them. */
export function makeVineyards(): FieldInput[] {
  const parcels = pickParcels(...TILE);
  return PLANTED.map(([parcel, name, crop, variety, year]) => {
    const { geometry, ...codes } = parcels[parcel];
    return {
      ...codes,
      name,
      fieldType: crop === 'wheat' ? 'FIELD' : 'ROWS',
      geometryInput: { polygon: geometry },
      varieties: [
        { name: variety, percentage: 100, categoryId: categoryId('SIEX', crop), sowDate: `${year}-03-10T00:00:00Z` },
      ],
    };
  });
}
