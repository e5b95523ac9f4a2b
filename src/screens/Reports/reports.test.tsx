import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { FARMS } from '../../../backend/features/farms';
import { FIELDS } from '../../../backend/features/fields/fields';
import { REPORT_REQUESTS, SAVED_REPORTS } from '../../../backend/features/reports/records';
import { CreateReportScreen } from './CreateReportScreen';
import { ReportSummaryScreen } from './ReportSummaryScreen';
import { ReportTreatmentsScreen } from './ReportTreatmentsScreen';

const values = { dateFrom: '2026-01-01', dateTo: '2026-12-31' };

test('an address without "@" is asked for before anything is sent, and two presses on a slow line send one report', async () => {
  const { store, line, went } = openScreen<'ReportSummary'>(ReportSummaryScreen, { type: 'SPRAYING', values });
  const address = await screen.findByPlaceholderText<HTMLInputElement>('Send to e-mail');
  const send = () => fireEvent.click(screen.getByText('Send report'));
  fireEvent.change(address, { target: { value: 'Office' } });
  send();
  await screen.findByText('Still missing: Email');
  expect([store.find(REPORT_REQUESTS), went]).toEqual([[], []]);

  fireEvent.change(address, { target: { value: 'Office@farm.example ' } });
  line.delay = 50;
  send();
  send();
  await waitFor(() => expect(went).toEqual([['Reports']]));
  within(await screen.findByRole('alert')).getByText('The report is on its way by email.');
  expect(store.find(REPORT_REQUESTS)).toMatchObject([{ email: 'office@farm.example', format: 'PDF' }]);
});

test('the star keeps the choices of a report, and drops them', async () => {
  const { store } = openScreen<'ReportSummary'>(ReportSummaryScreen, { type: 'YIELD', values });
  const press = async () => fireEvent.click(await screen.findByRole('button', { name: 'Save' }));
  await press();
  await waitFor(() => expect(store.find(SAVED_REPORTS)).toHaveLength(1));
  await screen.findByRole('button', { name: 'Save', pressed: true });
  await press();
  await waitFor(() => expect(store.find(SAVED_REPORTS)).toEqual([]));
});

test('what a search has found and somebody has ticked is not every product', async () => {
  const { went } = openScreen<'ReportTreatments'>(ReportTreatmentsScreen, { values });
  await screen.findByText('Scab stop 70');
  const next = () => fireEvent.click(screen.getByText('Next'));
  const asked = () => (went.at(-1) as [string, { values: { products: string[] } }])[1].values.products;
  fireEvent.click(screen.getByRole('button', { name: 'Search' }));
  fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value: 'scab' } });
  await waitFor(() => expect(screen.queryByText('Leaf calcium')).toBeNull());
  fireEvent.click(screen.getByText('Select all'));
  next();
  expect(asked()).toHaveLength(1);
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  await screen.findByText('Leaf calcium');
  next();
  expect(asked()).toHaveLength(1);
  fireEvent.click(screen.getByText('Select all'));
  next();
  expect(asked()).toEqual([]);
});

test('whoever ticks every field has a report on all, also on those that are gone', async () => {
  const { store, went } = openScreen<'CreateReport'>(CreateReportScreen, { type: 'SPRAYING' });
  const fields = store.find(FIELDS, { farmId: store.find(FARMS)[0].id });
  const choose = async (chosen: typeof fields) => {
    fireEvent.click(await screen.findByText('Next'));
    const [, picker] = went.at(-1) as [string, { actionButton: { onPress: (chosen: unknown) => void } }];
    picker.actionButton.onPress(chosen);
    return (went.at(-1) as [string, { values: { fields: unknown } }])[1].values.fields;
  };
  await waitFor(async () => expect(await choose(fields)).toEqual([]));
  expect(await choose(fields.slice(1))).toHaveLength(fields.length - 1);
});
