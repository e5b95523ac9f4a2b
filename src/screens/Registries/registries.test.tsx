import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { press } from '@/lib/testing/press';
import { storage } from '@/platform/storage';
import { FARMS } from '../../../backend/features/farms';
import { openBackend } from '../../../backend/testing/openBackend';
import { GovernmentCausesScreen } from './causes/GovernmentCausesScreen';
import { ImportReaEquipmentScreen } from './machines/ImportReaEquipmentScreen';

const { id: farmId } = openBackend().store.first(FARMS, { name: 'Viña Solberg' })!;

beforeEach(() => storage.set('@currentLocationId', farmId));

test('registered machines that could not be read can be read again, and each can be set up once', async () => {
  const { line, went } = openScreen(ImportReaEquipmentScreen);
  line.meanwhile = { GetSiexEquipments: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  fireEvent.click(await screen.findByText('ROMA: 2600417')); // the farm has it
  expect(went).toEqual([]);
  await press('ROMA: 2600418');
  await press('Save');
  expect(went).toMatchObject([['CreateEquipment', { registrationNumber: '2600418' }], ['Main']]);
});

test('the official causes are found by name, and a lost signal is not an empty catalogue', async () => {
  const { line, sent } = openScreen(GovernmentCausesScreen);
  line.meanwhile = { GetGovernmentCauses: () => (line.isCut = true) };
  await screen.findByText('Could not load data');
  line.isCut = false;
  await press('Retry');
  await screen.findByText('Abolladura');
  const asked = sent.length;
  for (const value of ['c', 'ca', 'carpo'])
    fireEvent.change(screen.getByPlaceholderText('Search'), { target: { value } });
  await screen.findByText('Carpocapsa');
  await waitFor(() => expect(screen.queryByText('Abolladura')).toBeNull());
  expect(sent.length - asked).toBeLessThanOrEqual(2); // once typing has paused
});

test('a farm of no register has no official causes', async () => {
  await storage.remove('@currentLocationId');
  const { sent } = openScreen(GovernmentCausesScreen);
  await screen.findByText('No causes found');
  expect(sent).not.toContain('GetGovernmentCauses');
});
