import type { Field } from '../types';
import { makeCategory, makeField, makeVariety } from './makeField';

const names = ['North orchard', 'River meadow', 'Block 7', 'Steinacker', 'Hill', 'Old pasture'];
const crops = [['Gala', 'Elstar'], ['Conference'], ['Braeburn'], []];

/** A farm along bent boundaries, as on real land */
export function makeFields(count: number): Field[] {
  const columns = Math.ceil(Math.sqrt(count));
  const bend = (x: number, y: number) => ({
    x: 9.2 + x * 0.0022 + Math.sin(y * 0.9) * 0.0004,
    y: 48.5 + y * 0.0012 + Math.sin(x * 0.7 + y * 0.2) * 0.0003,
  });
  return Array.from({ length: count }, (_, index) => {
    const [column, row] = [index % columns, Math.floor(index / columns)];
    const steps = [0, 0.25, 0.5, 0.75];
    const ring = [
      ...steps.map((step) => bend(column + 0.02 + step * 0.96, row + 0.03)),
      ...steps.map((step) => bend(column + 0.98, row + 0.03 + step * 0.94)),
      ...steps.map((step) => bend(column + 0.98 - step * 0.96, row + 0.97)),
      ...steps.map((step) => bend(column + 0.02, row + 0.97 - step * 0.94)),
    ];
    const isNew = index % 11 === 5;
    return makeField({
      id: String(index),
      name: `${names[index % names.length]} ${index}`,
      geometry: [[...ring, ring[0]]],
      areaSize: 20_000,
      varieties: crops[index % 4].map((name) =>
        makeVariety(name, { varietyCategory: makeCategory(isNew ? 'Other' : 'Apple') }),
      ),
      reentryAllowedDate: index === 8 ? '2999-01-01' : null,
    });
  });
}
