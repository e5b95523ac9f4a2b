import { cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { dayAt, toMoment } from '../../../../backend/days';
import { FARMS } from '../../../../backend/features/farms';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { useFieldProfit } from '@/farm/fieldEconomics/data';
import { useFieldsData } from '@/farm/fields/data';
import type { Field } from '@/farm/fields/types';
import { separateNumber } from '@/lib/numbers';
import { press } from '@/lib/testing/press';
import { FieldProfitabilityScreen } from './FieldProfitabilityScreen';

const year = Number(dayAt('Europe/Oslo').slice(0, 4));

async function findField(name: string): Promise<Field> {
  const { result } = await openHook(useFieldsData);
  await waitFor(() => expect(result.current.loaded).toBe(true));
  return result.current.fields.find((field) => field.name === name)!;
}

async function findTotals(field: Field, season: number): Promise<string[]> {
  const { result } = await openHook(() => useFieldProfit(field.id, String(season)));
  await waitFor(() => expect(result.current.totals).toBeDefined());
  const { revenue, cost, profit } = result.current.totals!;
  return [revenue, cost, profit].map((total) => `${separateNumber(total, 0)} NOK`);
}

const getLegends = () => screen.getAllByRole('button', { name: /NOK$/ });
const expectTotals = ([revenue, cost, profit]: string[]) =>
  waitFor(() =>
    expect(getLegends().map(({ textContent }) => textContent!.replace(/\s/g, ' '))).toEqual([
      `Revenue${revenue}`,
      `Cost${cost}`,
      `Profit${profit}`,
    ]),
  );

test('each season has its own totals, and a press on one takes it out of the chart', async () => {
  const field = await findField('Eplehagen øst');
  const [current, previous] = [await findTotals(field, year), await findTotals(field, year - 1)];
  expect(previous).not.toEqual(current);
  openScreen(FieldProfitabilityScreen, { field });
  await expectTotals(current);
  fireEvent.click(getLegends()[1]);
  expect(getLegends().map((legend) => legend.getAttribute('aria-pressed'))).toEqual(['true', 'false', 'true']);
  await press(String(year));
  await press(String(year - 1));
  await expectTotals(previous);
});

test('a farm that is new has the figures of the season before, once its papers were entered', async () => {
  const field = await findField('Eplehagen øst');
  const previous = await findTotals(field, year - 1);
  cleanup(); // else the farm is known as it was
  const { store } = openScreen(FieldProfitabilityScreen, { field });
  for (const farm of store.find(FARMS)) store.replace(FARMS, farm.id, { ...farm, createdAt: toMoment() });
  await press(String(year));
  await press(String(year - 1));
  await expectTotals(previous);
});

test('what can not be read is no loss and no profit, and can be tried again', async () => {
  const field = await findField('Eplehagen øst');
  const { line } = openScreen(FieldProfitabilityScreen, { field });
  line.meanwhile.GetFieldProfitability = () => (line.isCut = true);
  await screen.findByText('Retry');
  expect(screen.queryByText(/NOK|No data/)).toBeNull();
  line.isCut = false;
  await press('Retry');
  await waitFor(() => expect(getLegends()).toHaveLength(3));
});

test('a field without sales and costs says so', async () => {
  const field = { ...(await findField('Eplehagen øst')), id: '0' };
  openScreen(FieldProfitabilityScreen, { field });
  await screen.findByText('No data to display');
  await expectTotals(['0 NOK', '0 NOK', '0 NOK']);
});
