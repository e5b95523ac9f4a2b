import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { LocationContext, type LocationContextValue, type UserLocation } from '@/core/currentFarm';
import { HarvestStatsCards } from './HarvestStatsCards';

test.each([
  [true, 5600, '12 346', 'lbs'],
  [false, 1_234_500, '1 234.5', 't'],
])('large weights are whole, and have their unit (pounds: %s)', (isImperialUnitSystem, totalWeight, weight, unit) => {
  const userLocation = { isImperialUnitSystem } as UserLocation;
  render(
    <LocationContext value={{ userLocation } as LocationContextValue}>
      <HarvestStatsCards data={{ count: 3, totalWeight, totalBoxes: 0, totalPieces: 0 }} />
    </LocationContext>,
  );
  expect(screen.getByText(weight)).toBeTruthy();
  expect(screen.getByText(unit)).toBeTruthy();
});
