import { expect, test } from 'vitest';
import { cropName, CROPS } from './crops';

test('each crop has a name in each language of the app', () => {
  const incomplete = CROPS.filter(({ names }) => names.length !== 12 || names.some((name) => !name));
  expect(incomplete).toEqual([]);
});

test.each([
  ['de', 'Weizen', 'Sonstiges'],
  ['nn', 'Hvete', 'Andre'],
  ['pl', 'Pszenica', 'Other'],
  ['ro', 'Grâu', 'Other'],
  ['vi', 'Lúa mì', 'Other'],
  ['fr', 'Blé', 'Autres'],
  ['it', 'Frumento', 'Altro'],
  ['sv', 'Wheat', 'Other'],
  [null, 'Wheat', 'Other'],
])('crops in %s', (locale, wheat, other) => {
  const names = (key: string) => CROPS.find((crop) => crop.key === key)!.names;
  expect(cropName(names('wheat'), locale)).toBe(wheat);
  expect(cropName(names('other'), locale)).toBe(other);
});
