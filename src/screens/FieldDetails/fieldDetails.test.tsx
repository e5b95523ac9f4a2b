import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { addHours } from 'date-fns/addHours';
import type { ReactNode } from 'react';
import { beforeAll, expect, test, vi } from 'vitest';
import { useCurrentSeasonStartDate } from '@/core/currentFarm';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { expectFresh } from '@/core/testing/expectFresh';
import { useFieldCost, useFieldWorkLogHours, useFieldProfit, useFieldYields } from '@/farm/fieldEconomics/data';
import { useHasHistory } from '@/farm/fields/changes';
import { useFieldsData } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { useUpdatePurchaseMutation } from '@/farm/stock/data';
import { useDeleteTimesheet } from '@/farm/timesheets/data';
import { click, isGrey, press } from '@/lib/testing/press';
import { FIELDS } from '../../../backend/features/fields/fields';
import { TIMESHEETS } from '../../../backend/features/hours/records';
import { PRODUCTS } from '../../../backend/features/products/records';
import { STOCK_MOVEMENTS } from '../../../backend/features/stock/records';
import type { Store } from '../../../backend/store/store';
import { FieldDetailsScreen } from './FieldDetailsScreen';
import { askWhatChanged } from './menu/askWhatChanged';
import { FieldDetailsOverviewScreen } from './overview/FieldDetailsOverviewScreen';
import { useAmountHoursPerAreaFormatter, useAmountPerAreaFormatter } from './timeline/seasons/perArea';

// A real browser has a map; what lies over it, and lists the fields, is the same.
vi.mock('@/map', async (load) => ({
  ...(await load<object>()),
  MapView: ({ overlay }: { overlay: ReactNode }) => overlay,
}));

let orchard: Field;
beforeAll(async () => {
  const { result } = await openHook(useFieldsData);
  await waitFor(() => expect(result.current.loaded).toBe(true));
  orchard = result.current.fields.find(({ name }) => name === 'Eplehagen øst')!;
  cleanup(); // it would go on asking, in place of the first test
});

const openTab = (name: string) => fireEvent.click(screen.getByRole('tab', { name }));

test.each([
  ['farmer', ['Notes', 'Compliance', 'Jobs', 'Harvest', 'Yield', 'Profit', 'Hours', 'Cost', 'Crop']],
  ['crew', ['Notes', 'Jobs', 'Crop']],
  ['advisor', ['Notes', 'Compliance', 'Jobs']],
])('%s sees what his work needs of a field, and each tab has something to show', async (person, tabs) => {
  openScreen(FieldDetailsScreen, { field: orchard }, { person });
  await screen.findAllByText(/Codling moth counted/);
  expect(screen.getAllByRole('tab').map(({ textContent }) => textContent)).toEqual(tabs);
  const shown: Record<string, RegExp> = {
    Compliance: /^Sulfur$|^Data appears/, // in January
    Jobs: /Mowing between rows|Scab stop|Moth virus/, // what was done last, by season
    Harvest: /Summerred/,
    Yield: /\d t\/daa/,
    Profit: /Revenue|No data to display/,
    Hours: /\d+ hours/,
    Cost: /Total cost for field/,
    Crop: /Summerred \+ Discovery/,
  };
  for (const tab of tabs.slice(1)) {
    openTab(tab);
    await waitFor(() => expect(screen.getAllByText(shown[tab]).length).toBeGreaterThan(0));
  }
});

test('without a signal no tab says that there is nothing, and each can be tried again', async () => {
  const { line } = openScreen(FieldDetailsScreen, { field: orchard });
  await screen.findAllByText(/Codling moth counted/);
  line.isCut = true;
  for (const tab of ['Compliance', 'Jobs', 'Harvest', 'Yield', 'Profit', 'Hours', 'Cost']) {
    openTab(tab);
    await screen.findByText('Retry');
  }
  expect(screen.queryByText(/NOK/)).toBeNull();
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Total cost for field');
});

test('another field on the map takes the place of the first, and the tab stays', async () => {
  const { store } = openScreen(FieldDetailsScreen, { field: orchard, preselectedTab: 'Crops' });
  await screen.findByText('Summerred + Discovery');
  const other = store.first(FIELDS, { name: 'Bringebærfeltet' })!;
  await press('Fields'); // the list of what can be pressed on the map
  fireEvent.click(await screen.findByText(/^Bringebærfeltet .*Glen Ample/));
  await waitFor(() => expect(screen.getAllByText('Bringebærfeltet').length).toBeGreaterThan(0));
  await screen.findAllByText(other.varieties.map(({ name }) => name).join(' + '));
  expect(screen.getByRole('tab', { name: 'Crop' }).getAttribute('aria-selected')).toBe('true');
});

test('until the notes of another field are there, none of the first stand under its name', async () => {
  const { line } = openScreen(FieldDetailsScreen, { field: orchard });
  await screen.findAllByText(/Codling moth counted/);
  line.delay = 1000;
  await press('Fields');
  fireEvent.click(await screen.findByText(/^Bringebærfeltet .*Glen Ample/));
  await waitFor(() => expect(screen.getAllByText('Bringebærfeltet').length).toBeGreaterThan(0));
  expect(screen.queryByText(/Codling moth counted/)).toBeNull();
});

test('the next field is deleted once the first is: until then its menu rests', async () => {
  const { store, line } = openScreen(FieldDetailsScreen, { field: orchard });
  await screen.findAllByText(/Codling moth counted/);
  line.delay = 200;
  const menu = screen.getByRole('button', { name: 'More' });
  click(menu);
  await press('Delete');
  await screen.findByText('All related data will be deleted too');
  await press('Delete');
  await press('Fields');
  fireEvent.click(await screen.findByText(/^Bringebærfeltet .*Glen Ample/));
  expect(isGrey(menu)).toBe(true);
  await waitFor(() => expect(isGrey(menu)).toBe(false));
  expect(store.get(FIELDS, orchard.id)).toBeUndefined();
});

test('a field that a colleague has sprayed meanwhile is closed for whoever looks at it', async () => {
  const { store } = openScreen(FieldDetailsScreen, { field: orchard });
  await screen.findAllByText(/Codling moth counted/);
  const sign = () => screen.queryByRole('button', { name: 'More info' });
  const closeUntil = async (reentryAllowedDate: string, isClosed: boolean) => {
    store.change(FIELDS, orchard.id, { reentryAllowedDate, harvestAllowedDate: reentryAllowedDate });
    act(readAgainInFront);
    await waitFor(() => expect(sign() !== null).toBe(isClosed));
  };
  await closeUntil('2020-01-01', false); // in summer the last spraying may still close it
  await closeUntil('2199-01-01', true);
});

test.each(['GetFields', 'GetWaitingDays'])(
  'so is one that is sprayed while an older answer to %s is on its way',
  async (question) => {
    const { store, line } = openScreen(FieldDetailsScreen, { field: orchard });
    line.delayBack = 100;
    await new Promise((answered) => {
      line.meanwhile[question] = () => setTimeout(answered);
    });
    store.change(FIELDS, orchard.id, { reentryAllowedDate: '2199-01-01' });
    line.delayBack = 0;
    act(readAgainInFront);
    await screen.findByRole('button', { name: 'More info' });
  },
);

test('another season begins with its first products, also one that was looked at before', async () => {
  openScreen(FieldDetailsScreen, { field: orchard, preselectedTab: 'Compliance' });
  const season = new Date().getFullYear() - 1;
  const choose = async (from: number, to: number) => {
    const years = await screen.findAllByText(String(from));
    fireEvent.click(years.at(-1)!);
    await press(String(to));
    await screen.findByText('Treatments'); // its answer is there
  };
  await choose(season + 1, season - 1);
  await choose(season - 1, season);
  await press(/^See all products/);
  await screen.findByText(/^Hide all products/);
  await choose(season, season - 1);
  expect(screen.queryByText(/^Hide all products/)).toBeNull();
});

const SQUARE = [
  [0, 0],
  [0.001, 0],
  [0.001, 0.001],
  [0, 0.001],
  [0, 0],
].map(([east, north]) => ({ longitude: 11 + east, latitude: 60.75 + north }));

test.each([
  ['a polygon', { polygon: SQUARE, circle: null }, null],
  ['a circle', { polygon: null, circle: { center: SQUARE[0], radius: 40 } }, { circleRadius: 40 }],
])(
  'a field is drawn anew as %s, and what others have changed of it meanwhile stays',
  async (_, drawn, geometryHint) => {
    const { store, went } = openScreen(FieldDetailsScreen, { field: orchard });
    await screen.findAllByText(/Codling moth counted/);
    fireEvent.click(screen.getByRole('button', { name: 'More' }));
    await press('Edit map');
    await waitFor(() => expect(went).toHaveLength(1));
    const [, params] = went[0] as [string, { onGeometrySave: (geometry: object) => Promise<unknown> }];
    store.change(FIELDS, orchard.id, { comment: 'Wet at the lake', rootstock: 'M9' });
    const saving = act(() => params.onGeometrySave(drawn));
    await press('It has changed');
    await saving;
    const saved = store.get(FIELDS, orchard.id)!;
    expect(saved).toMatchObject({ comment: 'Wet at the lake', rootstock: 'M9' });
    expect(saved.geometryHint ?? null).toEqual(geometryHint && expect.objectContaining(geometryHint));
    expect(saved.areaSize).toBeLessThan(orchard.areaSize);
    expect(saved.formerAreas).toMatchObject([{ areaSize: orchard.areaSize }]);
    expect(went.at(-1)).toMatchObject(['FieldDetails', { field: { areaSize: saved.areaSize } }]);
  },
);

test('who draws a field that a colleague has drawn since hears it before that outline is gone', async () => {
  const { store, went } = openScreen(FieldDetailsScreen, { field: orchard });
  await screen.findAllByText(/Codling moth counted/);
  fireEvent.click(screen.getByRole('button', { name: 'More' }));
  await press('Edit map');
  await waitFor(() => expect(went).toHaveLength(1));
  const [, { onGeometrySave }] = went[0] as [string, { onGeometrySave: (geometry: object) => Promise<unknown> }];
  const [ring] = orchard.geometry;
  const theirs = [[ring[0], { x: ring[1].x + 0.0001, y: ring[1].y }, ...ring.slice(2)]];
  store.change(FIELDS, orchard.id, { geometry: theirs });
  const draw = async () => {
    const saving = onGeometrySave({ polygon: SQUARE, circle: null });
    await press('It has changed');
    await saving;
  };
  await act(() => expect(draw()).rejects.toThrow('errors.recordHasChanged.message'));
  expect(store.get(FIELDS, orchard.id)!.geometry).toEqual(theirs);
  await act(draw);
  expect(store.get(FIELDS, orchard.id)!.areaSize).toBeLessThan(orchard.areaSize);
});

test('a new field that is drawn anew was drawn wrong: nobody is asked whether the land has changed', async () => {
  const { result, store } = await openHook(useHasHistory);
  expect(await result.current(orchard.id)).toBe(true);
  const { id: _, ...held } = store.get(FIELDS, orchard.id)!;
  const { id } = store.add(FIELDS, held);
  const drawn = { polygon: SQUARE, circle: null };
  expect(await askWhatChanged({ ...orchard, id, numberOfPlants: null }, drawn, result.current)).toEqual({
    wasDrawnWrong: true,
  });
});

test('one row of the details is changed, and nothing else; what was typed stays until it is stored', async () => {
  const { store, line } = openScreen(FieldDetailsOverviewScreen, { field: orchard });
  store.change(FIELDS, orchard.id, { averageDistanceBetweenTreesInRows: null, plantHeight: 2.834 });
  const before = store.get(FIELDS, orchard.id)!;
  fireEvent.click(await screen.findByRole('button', { name: 'Edit Rootstock' }));
  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'Antonovka' } });
  line.isCut = true;
  await press('Save');
  await screen.findByText('Unable to update the field.');
  expect((screen.getByRole('textbox') as HTMLInputElement).value).toBe('Antonovka');
  line.isCut = false;
  await press('Save');
  await waitFor(() => expect(store.get(FIELDS, orchard.id)).toMatchObject({ ...before, rootstock: 'Antonovka' }));
  await waitFor(() => expect(screen.queryByRole('textbox')).toBeNull());
  await screen.findByText('Antonovka');
});

test('what was typed in a row that was left for another one is not saved with that', async () => {
  const { store } = openScreen(FieldDetailsOverviewScreen, { field: orchard });
  const before = store.get(FIELDS, orchard.id)!;
  const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  fireEvent.click(await screen.findByRole('button', { name: 'Edit Rootstock' }));
  type('Antonovka');
  fireEvent.click(screen.getByRole('button', { name: 'Edit Comment' }));
  type('Wet at the lake');
  await press('Save');
  await waitFor(() => expect(store.get(FIELDS, orchard.id)).toMatchObject({ ...before, comment: 'Wet at the lake' }));
});

test('"Reset" brings back what is stored by now, also where the row had opened with something older', async () => {
  const { store } = openScreen(FieldDetailsOverviewScreen, { field: orchard });
  const edit = await screen.findByRole('button', { name: 'Edit Field layout' });
  store.change(FIELDS, orchard.id, { plantHeight: 3.33 });
  fireEvent.click(edit);
  fireEvent.change(await screen.findByDisplayValue('333'), { target: { value: '3' } });
  await press('Reset');
  await press('Save');
  await waitFor(() => expect(screen.queryByText('Reset')).toBeNull());
  expect(store.get(FIELDS, orchard.id)).toMatchObject({ plantHeight: 3.33 });
});

test.each<[string, () => (change: { store: Store }) => Promise<unknown>]>([
  [
    'a purchase got another price',
    () => {
      const update = useUpdatePurchaseMutation();
      return ({ store }) =>
        update({
          logId: store.first(STOCK_MOVEMENTS, {
            type: 'PURCHASE',
            productId: store.first(PRODUCTS, { name: 'Calcium nitrate' })!.id,
          })!.id,
          packagePrice: 999,
        });
    },
  ],
  [
    'hours were deleted',
    () => {
      const remove = useDeleteTimesheet();
      return ({ store }) =>
        remove({ timesheetId: store.find(TIMESHEETS).find(({ fieldIds }) => fieldIds!.includes(orchard.id))!.id });
    },
  ],
])('the page of a field shows nothing old once %s', async (_, useChange) => {
  const farm = await openHook(() => ({
    cost: useFieldCost(orchard.id),
    hours: useFieldWorkLogHours(orchard.id),
    profit: useFieldProfit(orchard.id, String(new Date().getFullYear())),
    yields: useFieldYields(orchard.id),
    change: useChange(),
  }));
  const { result, client } = farm;
  await waitFor(() => expect([result.current.cost.data, result.current.profit.months]).not.toContain(undefined));
  const before = JSON.stringify(result.current.cost.data);
  await act(async () => void (await result.current.change(farm)));
  await expectFresh(client);
  expect(JSON.stringify(result.current.cost.data)).not.toBe(before);
});

test('work on the first day of a season counts for no other one', async () => {
  const { result, store } = await openHook(() => ({
    cost: useFieldCost(orchard.id),
    start: useCurrentSeasonStartDate(),
  }));
  const read = () => result.current.cost.data!;
  await waitFor(() => expect(read()).toBeDefined());
  const before = read();
  const { id: _, ...held } = store.find(TIMESHEETS).find(({ fieldIds }) => fieldIds!.includes(orchard.id))!;
  const [startTime, endTime] = [8, 12].map((hour) => addHours(result.current.start, hour).toISOString());
  store.add(TIMESHEETS, { ...held, startTime, endTime, workLogs: [] });
  await act(() => result.current.cost.refetch());
  expect(read().currentSeasonHours).not.toEqual(before.currentSeasonHours);
  expect(read().previousSeasonHours).toEqual(before.previousSeasonHours);
});

test('what comes to an area of a field is exact, also of a small one', async () => {
  const { result } = await openHook(() => ({
    writeHours: useAmountHoursPerAreaFormatter(),
    writeYield: useAmountPerAreaFormatter(),
  }));
  const { writeHours, writeYield } = result.current; // the farm measures in decares
  expect([8.99, 10, 0.5].map((hours) => writeHours(hours, hours === 10 ? 4000 : 3000))).toEqual(['3h/daa', '2h 30m/daa', '0h 10m/daa']); // prettier-ignore
  expect(writeYield(100, 149)).toBe('671.1 kg/daa');
  expect(writeYield(2400, 1500)).toBe('1.6 t/daa');
  expect([writeYield(1200, 2000), writeYield(2600, 20_000), writeYield(1200, 300_000)]).toEqual(['0.6 t/daa', '0.13 t/daa', '0.004 t/daa']); // prettier-ignore
  expect([writeYield(100, 0), writeHours(1, 0)]).toEqual([null, null]);
});
