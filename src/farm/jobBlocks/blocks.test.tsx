import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test } from 'vitest';
import { LocationContext, type LocationContextValue } from '@/core/currentFarm';
import { type Profile, ProfileContext } from '@/core/profile/ProfileProvider';
import { DateTimeSummary } from '@/ui/summary/DateSummary';
import { DemoFarm } from '../fields/testing/DemoFarm';
import { AccountSummary } from '../members/AccountSummary';
import { EquipmentSummary } from './EquipmentSummary';
import { FieldsSummary } from './FieldsSummary';
import { sortJobPoints } from './MultiLocationSummary';
import { SowPlantSummary } from './sowPlant/SowPlantSummary';
import { getCompassDirection } from './weather/compass';
import { JobWeather } from './weather/JobWeather';

function show(block: ReactElement, isImperialUnitSystem = false): string {
  const farm = { userLocation: { id: '1', relation: 'FARMER', isImperialUnitSystem } } as LocationContextValue;
  const { container } = render(
    <DemoFarm>
      <LocationContext value={farm}>
        <ProfileContext value={{ id: 'me' } as Profile}>{block}</ProfileContext>
      </LocationContext>
    </DemoFarm>,
  );
  return container.textContent!.replaceAll('\u00a0', ' ');
}

const square = (id: string, areaSize: number, ...names: string[]) => ({
  id,
  areaSize,
  geometry: [[{ x: 9, y: 48 }]],
  varieties: names.map((name) => ({ name })),
});

test('fields are summed up, and their map opens when asked for', () => {
  const fields = [square('1', 10_000, 'Gala'), square('2', 5000, 'Gala', '', 'Fuji')];
  expect(show(<FieldsSummary fields={fields} />)).toContain('2 fields · Gala, Fuji · Total area: 1.50 ha');
  expect(screen.getByRole('button', { name: 'View more' }).getAttribute('aria-expanded')).toBe('false');
});

test('without fields there is no map', () => {
  expect(show(<FieldsSummary fields={[]} />)).toBe('Field No fields ·  · Total area: 0.00 ha');
});

const sprayer = {
  id: '1',
  name: 'Sprayer',
  equipmentType: 'SPRAY_TANK' as const,
  tankSize: { value: '2000', unit: 'LITER' as const },
  rate: { value: '200', unit: 'LITER_PER_HECTARE' as const },
};
test.each([
  [() => <EquipmentSummary equipment={sprayer} />, 'Equipment Sprayer (2 000 l)200 l/ha'],
  [() => <EquipmentSummary equipment={sprayer} overrideRate={250} />, 'Equipment Sprayer (2 000 l)250 l/ha'],
  [() => <EquipmentSummary equipment={{ ...sprayer, equipmentType: 'OTHER' }} />, 'Equipment Sprayer'],
  [() => <EquipmentSummary equipment={null} />, 'Equipment Nothing added'],
  [() => <DateTimeSummary label="Start" date={null} />, 'Start Not set'],
  [() => <DateTimeSummary label="Start" date={null} placeholder="" />, 'Start '],
  [() => <AccountSummary label="By" account={{ id: '9', firstName: null, email: 'a@b.example' }} />, 'By a@b.example'],
  [
    () => <AccountSummary label="By" account={{ id: '9', assignedAccountId: 'me', firstName: 'Ann' }} />,
    'By AAnn (you)',
  ],
  [() => <AccountSummary label="By" account={null} />, ''],
])('a block reads %#', (block, text) => {
  expect(show(block())).toBe(text);
});

const wind = { windSpeed: 3, windDeg: 0 };
test.each([
  [{ temp: 273.15, rain: 0, ...wind }, false, 'Weather 0°CTemp3.0 m/sWind (N)0.0 mmPrecipitation'],
  [{ temp: 273, rain: 25.4, ...wind }, true, 'Weather 32°FTemp6.7 mphWind (N)1.0 inPrecipitation'],
  [{ temp: 274, windSpeed: 0 }, false, 'Weather 1°CTemp0.0 m/sWind ()0 mmPrecipitation'],
  [null, false, 'Weather n/aTempn/aWind ()n/aPrecipitation'],
])('the weather %j', (weather, isImperial, text) => {
  const unknown = { temp: null, windSpeed: null, windDeg: null, rain: null };
  const whole = weather && Object.assign(unknown, weather);
  expect(show(<JobWeather weather={whole} />, isImperial)).toBe(text);
});

test('the compass', () => {
  expect([0, 22.5, 350, 360, 200].map((degrees) => getCompassDirection(degrees))).toEqual(['N', 'NE', 'N', 'N', 'S']);
  expect([22.5, 200, 359].map((degrees) => getCompassDirection(degrees, true))).toEqual(['N-NE', 'S-SW', 'N']);
  expect(getCompassDirection(NaN)).toBeUndefined();
});

test('places that are done come first, then the latest', () => {
  const point = (id: string, completed: boolean) => ({ id, completed }) as Parameters<typeof sortJobPoints>[0][number];
  const points = [point('3', false), point('7', true), point('12', true)];
  expect(sortJobPoints(points).map(({ id }) => id)).toEqual(['12', '7', '3']);
});

test('what is sown goes by its own name as long as no crop is known, and every part has its pencil', () => {
  let edits = 0;
  const seed = { amount: 1.5, unit: 'KG_PER_HECTARE' as const, name: 'Rye', batchNumber: 'B7' };
  const text = show(
    <SowPlantSummary
      seed={seed}
      varieties={[{ name: 'Old' }, { name: 'Dukato', isNew: true }]}
      treatments={[]}
      newFieldType="FIELD"
      onEdit={() => (edits += 1)}
    />,
  );
  expect(text).toContain('Rye • Dukato1.5kg/ha');
  expect(text).toContain('Rye · Dukato · 1.5 kg/haBatch number: B7');
  screen.getAllByRole('button', { name: /^Edit/ }).forEach((pencil) => fireEvent.click(pencil));
  expect(edits).toBe(2);
});
