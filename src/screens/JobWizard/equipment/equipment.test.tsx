import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { useJobStore } from '@/farm/jobDraft/store';
import { press } from '@/lib/testing/press';
import { draftJob } from '../testing';
import { ConfigureEquipmentScreen } from './ConfigureEquipmentScreen';
import { isEquipmentReady } from './logic';

const draft = () => useJobStore.getState();
const typeRate = (value: string) => fireEvent.change(screen.getByLabelText('Application rate'), { target: { value } });
const canGoOn = () => !screen.getByText('Next').closest('[aria-disabled="true"], :disabled');
const times = (sent: string[], name: string) => sent.filter((one) => one === name).length;

test.each([
  ['SPRAYING', undefined, undefined, false],
  ['SPRAYING', '2000', '12,5', true],
  ['SPRAYING', '2000', '0', false],
  ['SPRAYING', '2000', 'fast', false],
  ['SPRAYING', '', '300', false],
  ['FERTILIZER', '1800', undefined, true],
  ['FERTILIZER', undefined, '100', false],
  ['CUSTOM', undefined, undefined, true],
] as const)('a job of type %s with a tank of %s and a rate of %s', (jobType, size, rate, isReady) => {
  const equipment =
    size === undefined && rate === undefined
      ? undefined
      : { id: '1', tankSize: { value: size }, rate: { value: rate } };
  expect(isEquipmentReady(jobType, equipment)).toBe(isReady);
});

test('the tank mix follows the rate, asks once, and shows no amounts that are not those of the job', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  const { sent, line } = openScreen(ConfigureEquipmentScreen);
  await screen.findByText('Mist blower, berries (1500 liters)');
  expect(screen.queryByText(/Disc spreader/)).toBeNull();
  expect(canGoOn()).toBe(false);
  await press('Mist blower, berries (1500 liters)');
  await screen.findByText('1 891 l'); // 6.305 ha at 300 l
  expect(canGoOn()).toBe(true);

  const before = times(sent, 'ComputeJobConsumption');
  for (const text of ['3', '31', '312', '312,', '312,5']) typeRate(text);
  screen.getByText('Calculating tank mix...');
  await screen.findByText('1 970 l');
  expect(times(sent, 'ComputeJobConsumption')).toBe(before + 1);

  line.isCut = true;
  typeRate('400');
  await screen.findByText('Could not load data');
  expect(screen.queryByText('1 970 l')).toBeNull();
  line.isCut = false;
  await press('Retry');
  await screen.findByText('2 522 l');
  await press('Next');
  expect(draft().createJobInput(false).equipment).toMatchObject({
    rate: { value: '400' },
    tankSize: { value: '1500' },
  });
});

test('what the adjusted mix shows is what the job gets: the rate that was typed, fitted to the trees', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  const [treatment] = draft().treatments; // 4 kg/ha in the library
  const { id } = treatment.originalTreatment;
  draft().setTreatments([{ ...treatment, amount: '3500', unit: 'GRAM_PER_HECTARE' }]);
  openScreen(ConfigureEquipmentScreen);
  await press('Mist blower, berries (1500 liters)');
  await screen.findByText('22.07 kg'); // 3.5 kg on 6.305 ha
  await press('Adjust');
  const slider = await screen.findByRole('slider');
  expect(screen.getAllByText('22.07 kg')).toHaveLength(2); // as typed, as long as nothing is adjusted
  for (let steps = 0; steps < 5; steps += 1) fireEvent.keyDown(slider, { key: 'ArrowRight' });
  await screen.findByText('27.58 kg'); // 150 %: a quarter more
  await press('Every 2nd row');
  await press('Apply');
  await waitFor(() => expect(screen.getAllByText('27.58 kg')).toHaveLength(1));
  expect(draft().treatments[0].amount).toBe('3500');
  await press('Next');
  expect(draft().createJobInput(false)).toMatchObject({
    treatments: [{ amount: 4375, unit: 'GRAM_PER_HECTARE', originalTreatmentId: id }],
    adjustedProductsPercentage: 150,
    adjustedWaterPercentage: 50,
  });
});

test('what is in the water is held against the label once the sprayer says how much water there is', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Scab stop 70'] }); // 0.75 kg/ha
  draft().setTreatments([{ ...draft().treatments[0], amount: '200', unit: 'GRAM_PER_100_LITER' }]);
  openScreen(ConfigureEquipmentScreen);
  await press('Mist blower, orchard (1500 liters)');
  await screen.findByText(/^Scab stop 70: Application rate 1 kg\/ha exceeds max. allowed 0.75 kg\/ha/);
  typeRate('375');
  await waitFor(() => expect(screen.queryByText(/exceeds max/)).toBeNull());
});

test('a saved job loses its machine when "No equipment" is chosen, and offers no adjusting', async () => {
  await draftJob({ jobType: 'CUSTOM', fields: ['Eplehagen vest'] });
  draft().setEquipment({ id: 'copy', equipmentId: '1', name: 'Strip tiller', equipmentType: 'OTHER' });
  const onEdit = vi.fn();
  draft().changeOnEdit(onEdit);
  openScreen(ConfigureEquipmentScreen);
  await press('Strip tiller');
  await press('No equipment');
  await press('Save');
  expect(onEdit).toHaveBeenCalledWith({ equipment: null });
});

test('another sprayer drives between all rows, until somebody says otherwise', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setAdjustedProductsPercentage(150);
  draft().setAdjustedWaterPercentage(50);
  openScreen(ConfigureEquipmentScreen);
  await press('Mist blower, berries (1500 liters)');
  await screen.findAllByText('946 l'); // half of 300 l on 6.305 ha
  screen.getByText('Every 2nd row · Tree volume 150%');
  await press('Mist blower, berries');
  await screen.findByText('Mist blower, orchard (1500 l)');
  expect(screen.queryByText('No equipment')).toBeNull(); // nobody sprays without a machine
  await press('Mist blower, orchard (1500 l)');
  await waitFor(() => expect(screen.queryByText(/Every 2nd row/)).toBeNull());
  await screen.findByText('25.22 kg'); // 4 kg on each of them
  await press('Next');
  expect(draft()).toMatchObject({ adjustedProductsPercentage: 100, adjustedWaterPercentage: 100 });
  expect(draft().treatments[0].amount).toBe('4');
});

test('a record that is corrected to another sprayer keeps the dose', async () => {
  await draftJob({ fields: ['Eplehagen vest'], products: ['Spray sulfur 80'] });
  draft().setAdjustedProductsPercentage(150);
  useJobStore.setState({ isNewJob: false, completedDate: '2026-05-03T10:00:00' });
  const onEdit = vi.fn();
  draft().changeOnEdit(onEdit);
  openScreen(ConfigureEquipmentScreen);
  await press('Mist blower, berries (1500 liters)');
  await press('Mist blower, berries');
  await press('Mist blower, orchard (1500 l)');
  await press('Save');
  expect(onEdit).toHaveBeenCalledWith({ equipment: expect.objectContaining({ rate: expect.anything() }) });
});
