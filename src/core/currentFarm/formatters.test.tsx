import { renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, test } from 'vitest';
import { LocationContext, type LocationContextValue, type UserLocation } from '.';
import { useAreaFormatter } from './useAreaFormatter';
import { useWeightFormatter } from './useWeightFormatter';

/** The hook's function, as a screen of a farm with these units gets it. */
const onFarm = <Result,>(userLocation: Partial<UserLocation>, useFormatter: () => Result): Result =>
  renderHook(useFormatter, {
    wrapper: ({ children }: PropsWithChildren) => (
      <LocationContext value={{ userLocation } as LocationContextValue}>{children}</LocationContext>
    ),
  }).result.current;

test.each([
  [1500, 1, '1.5 t'],
  [999.94, 1, '999.9 kg'],
  [12_345_678, 1, '12 345.7 t'],
  [2500, 0, '2.5 t'],
  [950.6, 0, '951 kg'],
])('%s kg to %i decimals is written %s', (kilograms, precision, text) => {
  const format = onFarm({}, () => useWeightFormatter({ limitKg: 1000 }));
  expect(format(kilograms, precision)).toBe(text);
});

test('tons are for those who asked for them, and pounds for farms that measure in acres', () => {
  expect(onFarm({}, useWeightFormatter)(12_345)).toBe('12 345 kg');
  expect(onFarm({}, () => useWeightFormatter({ limitKg: 1000 }))(1000)).toBe('1 t');
  expect(onFarm({ isImperialUnitSystem: true }, () => useWeightFormatter({ limitKg: 100 }))(1000)).toBe('2 204.6 lbs');
});

test.each([
  ['HECTARE', '1.23 ha'],
  ['ACRES', '3.05 ac.'],
  ['SQUARE_METERS', '12 345 m²'],
] as const)('an area in %s reads %s', (areaUnit, text) =>
  expect(onFarm({ areaUnit }, useAreaFormatter)(12_345)).toBe(text),
);
