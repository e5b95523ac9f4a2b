import { act, cleanup, fireEvent, screen, waitFor, within } from '@testing-library/react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { makeTreatmentInput } from '@/farm/jobDraft/treatments';
import { switchLocale } from '@/i18n/store';
import { isGrey, press } from '@/lib/testing/press';
import { wait } from '@/lib/values';
import { addDays, dayAt } from '../../../../backend/days';
import { FARMS } from '../../../../backend/features/farms';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { JOBS } from '../../../../backend/features/jobs/records';
import { draftJob } from '../testing';
import { ConfigureTreatmentScreen } from './ConfigureTreatmentScreen';
import { LabelAlertsScreen } from './labelAlerts/LabelAlertsScreen';

const draft = () => useJobStore.getState();
const scab = { id: 'scab', name: 'Apple scab', type: null, description: null, createdAt: null };
const type = async (label: string | RegExp, text: string) =>
  fireEvent.change(await screen.findByLabelText(label), { target: { value: text } });
const canGoOn = () => !screen.getByText('Next').closest('[aria-disabled="true"], :disabled');

test('a rate above the label says so, and can be brought down to what is allowed', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  openScreen(ConfigureTreatmentScreen);
  await type('Quantity', '4,5');
  await screen.findByText('Application rate 4.5 kg/ha exceeds max. allowed 4 kg/ha per application.');
  await press('Change to compliant rate');
  await waitFor(() => expect(screen.queryByText(/exceeds max/)).toBeNull());
  await press('Next');
  expect(draft().treatments).toMatchObject([{ amount: '4', unit: 'KILOGRAM_PER_HECTARE' }]);
});

test('a rate that the tank mix has fitted to the trees shows as it was typed, and is never fitted twice', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Scab stop 70', 'Aphid away'] });
  draft().setCauses([scab]);
  draft().setTreatments([{ ...draft().treatments[0], amount: '0,5' }, draft().treatments[1]]);
  draft().setAdjustedProductsPercentage(200);
  openScreen(ConfigureTreatmentScreen);
  await screen.findByDisplayValue('0.5');
  await press('Next');
  expect(draft().treatments.map(({ amount }) => amount)).toEqual(['0.75', '0.21']); // half as much again, as before
  fireEvent.click(screen.getByLabelText('Delete Aphid away'));
  await type('Quantity', '0.4');
  await press('Next');
  expect(draft()).toMatchObject({ treatments: [{ amount: '0.6' }], adjustedProductsPercentage: 200 });
});

test('a rate is still there after another job was corrected over the step', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  openScreen(ConfigureTreatmentScreen);
  await type('Quantity', '3');
  const planned = draft();
  act(planned.resetStore); // the other one has no treatment
  act(() => useJobStore.setState(planned));
  screen.getByDisplayValue('3');
});

test('whoever plans a spraying for the day on which a field may get the product again is not told to wait', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] }); // every seven days
  const [fieldIds, treatmentId] = [draft().fields.map(({ id }) => id), draft().treatments[0].originalTreatment.id];
  const today = dayAt('Europe/Oslo');
  act(() => draft().setDueDate(addDays(today, 6)));
  const { store, line } = openScreen(ConfigureTreatmentScreen);
  const spray = () => {
    const { id: _, ...done } = store.first(JOBS, { jobStatus: 'COMPLETED', jobType: 'SPRAYING' })!;
    const treatments = [{ ...done.treatments![0], treatmentId }];
    store.add(JOBS, { ...done, fieldIds, fieldCopyIds: null, treatments, completedDate: `${today}T06:00:00` });
  };
  line.meanwhile = { GetProductFieldAlerts: spray };
  await screen.findByText('Application interval not observed on 1 field.');
  act(() => draft().setDueDate(addDays(today, 7)));
  expect(screen.queryByText(/interval not observed/)).toBeNull();
});

test('growth stages stay, though those of another job come once its editor is closed again', async () => {
  await draftJob({ fields: ['Plommehagen'] });
  const other = draft();
  await draftJob({ fields: ['Eplehagen vest'] });
  const planned = draft();
  const { line } = openScreen(ConfigureTreatmentScreen);
  await screen.findByLabelText('Add Apple (MABSD)');
  line.delay = 50;
  act(() => useJobStore.setState(other));
  act(() => useJobStore.setState(planned));
  await act(() => wait(100));
  screen.getByLabelText('Add Apple (MABSD)');
});

test('where people write 1,5, a proposed rate of "1.125" would be more than a thousand; what is typed stays', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  draft().setTreatments([{ ...draft().treatments[0], amount: '1.125' }]);
  openScreen(ConfigureTreatmentScreen);
  const input = await screen.findByDisplayValue<HTMLInputElement>('1.125');
  onTestFinished(() => act(() => switchLocale('en')));
  await act(() => switchLocale('de'));
  expect(input.value).toBe('1,125');
  for (const [text, amount] of [
    ['1,12', 1.12],
    ['1.5', 1.5],
    ['1.500', 1.5],
    ['1,125', 1.125],
  ] as const) {
    fireEvent.change(input, { target: { value: text } });
    expect(input.value).toBe(text);
    fireEvent.click(screen.getByText('Weiter'));
    expect(makeTreatmentInput(draft().treatments[0]).amount).toBe(amount);
  }
});

test('a product that was picked for two crops goes onto every field twice', async () => {
  await draftJob({ fields: ['Eplehagen vest', 'Jordbærbakken'], products: ['Spray sulfur 80'] });
  const [forApples] = draft().treatments; // 4 kg/ha at the most
  const originalTreatment = { ...forApples.originalTreatment, id: 'for strawberries' };
  draft().setTreatments([forApples, { ...forApples, id: 'another', originalTreatment }]);
  openScreen(ConfigureTreatmentScreen);
  await screen.findByText('Application rate 8 kg/ha exceeds max. allowed 4 kg/ha per application.');
  expect(screen.queryByText('Change to compliant rate')).toBeNull(); // one of them has to go
});

test('the alerts of a label, field by field', async () => {
  await draftJob({ fields: ['Eplehagen vest', 'Plommehagen'], products: ['Aphid away'] });
  const onAdjustAmount = vi.fn();
  const { went } = openScreen(LabelAlertsScreen, {
    treatmentId: draft().treatments[0].originalTreatment.id,
    applicationRate: 2800,
    applicationRateUnit: 'GRAM_PER_HECTARE',
    fieldIds: [draft().fields[0].id],
    onAdjustAmount,
  });
  await screen.findByText('2.8 / 0.14 kg/ha'); // in the unit of the label
  await screen.findByText('Eplehagen vest');
  expect(screen.queryByText('Plommehagen')).toBeNull(); // another use of the product is for the plums
  await press('Change to compliant rate');
  expect(onAdjustAmount).toHaveBeenCalledExactlyOnceWith('140'); // in that of the row
  expect(went).toEqual(['back']);
});

test('a rate by plant waits for the number of plants, which is kept with the field and changes nothing else of it', async () => {
  await draftJob({ fields: ['Eplehagen vest', 'Jordbærbakken'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  draft().setTreatments([{ ...draft().treatments[0], amount: '1', unit: 'GRAM_PER_PLANT' }]);
  const { store, line } = openScreen(ConfigureTreatmentScreen);
  await screen.findByText('(1 out of 2) fields have no number of plants specified.');
  expect(canGoOn()).toBe(false);
  const before = store.first(FIELDS, { name: 'Jordbærbakken' })!;

  await press(/^Click here to fix/);
  await type('Total number of plants, Jordbærbakken', '11 999,5');
  expect(isGrey(screen.getByRole('button', { name: 'Save' }))).toBe(true); // there is no half plant
  await type('Total number of plants, Jordbærbakken', '12 000');
  expect(screen.queryByLabelText('Total number of plants, Eplehagen vest')).toBeNull();
  line.isCut = true;
  await press('Save');
  await screen.findByText('Unable to update the field.');
  await press(/^ok$/i);
  line.isCut = false;
  await press('Save');
  await waitFor(() => expect(canGoOn()).toBe(true));
  expect(screen.queryByText(/no number of plants/)).toBeNull();
  expect(store.first(FIELDS, { name: 'Jordbærbakken' })).toMatchObject({ ...before, numberOfPlants: 12000 });
});

test('a rate by plant asks for the plants of its own crop alone, where another rate is for the others', async () => {
  await draftJob({ fields: ['Eplehagen vest', 'Jordbærbakken'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  const [forApples] = draft().treatments;
  const { varietyCategory } = draft().fields[1].varieties[0];
  draft().setTreatments([
    { ...forApples, amount: '1', unit: 'GRAM_PER_PLANT' },
    { ...forApples, id: 'another', originalTreatment: { id: 'for strawberries', varietyCategory } },
  ]);
  openScreen(ConfigureTreatmentScreen);
  await screen.findByText('Next');
  expect(canGoOn()).toBe(true);
});

test('a growth stage that was asked for has to be chosen, or dropped', async () => {
  await draftJob({ fields: ['Eplehagen vest', 'Plommehagen'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  openScreen(ConfigureTreatmentScreen);
  fireEvent.click(await screen.findByLabelText('Add Apple (MABSD)'));
  fireEvent.click(screen.getByLabelText('Add Plum (PRNDO)'));
  expect(canGoOn()).toBe(false);
  fireEvent.click(screen.getByLabelText('Delete Plum (PRNDO)'));
  fireEvent.keyDown(screen.getByRole('slider'), { key: 'ArrowRight' });
  await press('Select stage');
  await press(/^10 - /);
  expect(canGoOn()).toBe(true);
  await press('Next');
  expect(draft().bbchStages).toMatchObject([{ categoryName: 'Apple (MABSD)', bbchCode: 10, groupCode: 1 }]);
});

test('as an editor it hands over its share of the job, and then ends', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  draft().setIsNewJob(false);
  const onEdit = vi.fn();
  draft().changeOnEdit(onEdit);
  const { went } = openScreen(ConfigureTreatmentScreen);
  await type('Quantity', '40,5');
  await press('Save');
  expect(onEdit.mock.calls[0]).toEqual([
    {
      causeIds: ['scab'],
      treatments: [
        { amount: 40.5, unit: 'KILOGRAM_PER_HECTARE', originalTreatmentId: draft().treatments[0].originalTreatment.id },
      ],
      adjustedProductsPercentage: 100,
      justificationIds: [],
      bbchStages: [],
    },
  ]);
  await waitFor(() => expect(went).toEqual(['back']));
});

test('who corrects a job of a farm that counts in acres by now keeps its dose by the hectare', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setCauses([scab]);
  draft().setIsNewJob(false);
  const onEdit = vi.fn();
  draft().changeOnEdit(onEdit);
  const { store } = openScreen(ConfigureTreatmentScreen);
  store.change(FARMS, store.first(FARMS, { country: 'NO' })!.id, { areaUnit: 'ACRES' });
  await press('Save');
  expect(onEdit.mock.calls[0]).toMatchObject([{ treatments: [{ amount: 4, unit: 'KILOGRAM_PER_HECTARE' }] }]);
});

test('a unit that the type of job does not allow keeps the step from going on', async () => {
  await draftJob({ jobType: 'FERTILIZER', fields: ['Eplehagen vest'], products: ['Leaf calcium'] });
  openScreen(ConfigureTreatmentScreen);
  await screen.findByText('Leaf calcium has wrong unit for this job type');
  expect(canGoOn()).toBe(false);
  await press('l/ha');
  fireEvent.click(within(await screen.findByRole('dialog')).getByText('kg/ha'));
  await waitFor(() => expect(canGoOn()).toBe(true));
});

test('the cross asks before it throws away what this step holds', async () => {
  await draftJob({ fields: ['Eplehagen vest'] });
  const { went } = openScreen(ConfigureTreatmentScreen);
  draft().setTreatments([]);
  await screen.findByText('Add cause');
  fireEvent.click(screen.getByLabelText('Close'));
  expect(went).toHaveLength(1); // there was nothing to lose
  cleanup();

  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  const second = openScreen(ConfigureTreatmentScreen);
  await type('Quantity', '3');
  fireEvent.click(screen.getByLabelText('Close'));
  await press('Continue planning');
  expect(second.went).toEqual([]);
  await screen.findByDisplayValue('3');
  fireEvent.click(screen.getByLabelText('Close'));
  await press('Discard');
  expect(second.went).toHaveLength(1);
  expect(draft().treatments).toEqual([]);
});
