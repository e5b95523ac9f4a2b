import type { Page } from '@playwright/test';
import { FARMS } from '../backend/features/farms';
import { categoryId } from '../backend/features/fields/categories';
import { addField } from '../backend/features/fields/changes';
import { FIELDS, type FieldRecord } from '../backend/features/fields/fields';
import { readCovers } from '../backend/features/irrigation/covers';
import { VALVES, ZONES } from '../backend/features/irrigation/records';
import { JOBS } from '../backend/features/jobs/records';
import { STOCK_MOVEMENTS } from '../backend/features/stock/records';
import { areaOf, readOutline } from '../backend/geometry';
import { toCoordinate, toRing, type Place } from '../backend/seed/land';
import type { GeometryInput } from '../backend/schema/types';
import type { Store, Stored } from '../backend/store/store';
import { expect, test } from './fixtures';
import { leadMap, pressMap } from './map';

/** East of the farm, as many hectares as it is said to have */
function addLand(store: Store, name: string, hectares: number, west: number, [width, height]: Place) {
  const corners: Place[] = [
    [west, 0],
    [west + width, 0],
    [west + width, height],
    [west, height],
  ];
  const field = addField(store, store.find(FARMS)[0].id, {
    name,
    fieldType: 'ROWS',
    geometryInput: { polygon: [toRing(corners)] },
    varieties: [{ categoryId: categoryId('GLOBAL', 'apple'), name: 'Aroma', percentage: 100 }],
  });
  return store.change(FIELDS, field.id, { areaSize: hectares * 10_000 });
}

/** With a valve of its own, of so many litres an hour */
function addZone(store: Store, field: Stored<FieldRecord>, name: string, flowRate: number, area: GeometryInput): void {
  const { farmId, geometry } = field;
  const flow = { flowRate, flowRateUnit: 'LITER_PER_HOUR' as const };
  const { id: valveId } = store.add(VALVES, { farmId, name, position: geometry[0][0], ...flow });
  const geometries = [readOutline(area)];
  const covers = readCovers(geometries, [field]);
  store.add(ZONES, { farmId, name, type: area.circle ? 'PIVOT' : 'DRIP', valveId, geometries, covers });
}

/** A press finds what lies on top: screens come after those below them. */
const getTools = (page: Page) => ({
  button: (name: string | RegExp) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last(),
  input: (name: string) => page.getByLabel(name, { exact: true }).filter({ visible: true }).last(),
  text: (name: string) => page.getByText(name, { exact: true }).filter({ visible: true }).last(),
});

test('a drip zone is made of a field, with a new valve', async ({ page, signIn, server: { store } }) => {
  const { button, input, text } = getTools(page);
  addLand(store, 'Two hectares', 2, 1500, [200, 100]);
  await signIn('farmer@tillora.example');
  await button('Farm settings').click();
  await button(/^Irrigation zones/).click();
  await button('Add').click();
  await button('Drip').click();
  await pressMap(page, toCoordinate([1600, 50]));
  await button('Next').click();
  await input('Name').fill('Night drip');
  await button('Next').click();
  await button('Add valve').click();
  await button('Add valve').click();
  await button('Save').click();
  await input('Name').fill('Tap');
  await input('Flow rate (L/hr)').fill('900');
  await button('Save').click();
  await expect(page.getByRole('radio', { name: /^Tap/ })).toBeChecked();
  await button('Save').click();
  await expect(text('Night drip')).toBeVisible();
  expect(store.first(ZONES, { name: 'Night drip' })!.covers).toEqual([{ fieldId: expect.any(String), share: 1 }]);
});

test('a night of watering says what went where, and takes it out of the stock', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { button, input, text } = getTools(page);
  const small = addLand(store, 'Two hectares', 2, 1500, [200, 100]);
  addZone(store, small, 'Night drip', 900, { polygon: small.geometry });
  const large = addLand(store, 'Four hectares', 4, 1750, [200, 200]);
  const radius = Math.sqrt(areaOf(large) / 4 / Math.PI);
  addZone(store, large, 'Night pivot', 6000, { circle: { center: toCoordinate([1850, 100]), radius } });
  await signIn('farmer@tillora.example');

  await button('Add or create').click();
  await text('Create job').click();
  await text('Irrigate/Fertigate').click();
  await button('Search fields').click();
  await leadMap(page, () => page.getByPlaceholder('Search fields').last().fill('night')); // to the two zones
  await expect(button('Next')).toBeDisabled();
  await pressMap(page, toCoordinate([1520, 15]));
  await pressMap(page, toCoordinate([1830, 80]));
  await button('Next').click();
  for (const [zone, minutes] of [
    ['Night drip', '40'],
    ['Night pivot', '70'],
  ]) {
    await text(zone).click();
    await input('Duration').fill(minutes);
    await button('Save').click();
  }
  await button('Next').click();
  await page.getByRole('checkbox', { name: /^Calcium nitrate/ }).dblclick(); // by an impatient thumb
  await button('Next').click();
  await input('Quantity').fill('50');
  await button('Next').click();
  await button('Next').click();
  await button('Save').click();
  await expect(text('7 600 L')).toBeVisible();
  await expect(text('01:50 h')).toBeVisible();
  await expect(text('150 kg')).toBeVisible();

  await button('Completed').click();
  await expect(page.getByRole('tab', { name: 'Jobs', selected: true })).toBeVisible();
  const job = store.find(JOBS, { jobType: 'IRRIGATE_FERTIGATE' }).at(-1)!;
  expect(job.jobStatus).toBe('COMPLETED');
  expect(store.find(STOCK_MOVEMENTS, { jobId: job.id })).toMatchObject([
    { type: 'CONSUMPTION', unit: 'KILOGRAM', amount: expect.closeTo(150, 2) },
  ]);
});
