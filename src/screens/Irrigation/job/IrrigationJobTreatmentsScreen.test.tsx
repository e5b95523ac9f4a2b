import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { FARMS } from '../../../../backend/features/farms';
import { PRODUCTS } from '../../../../backend/features/products/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { IrrigationJobTreatmentsScreen } from './IrrigationJobTreatmentsScreen';

test('what an advisor has chosen is not offered once more as the copy of the farm', async () => {
  const { store } = openBackend();
  const products = store.find(PRODUCTS, { farmId: store.find(FARMS)[0].id }).filter(({ takenFromId }) => takenFromId);
  const [{ name, takenFromId }] = [...products].sort((a, b) => a.name.localeCompare(b.name)); // within the first page
  const originalProduct = { id: 'of the advisor', name, takenFromId };
  const advised = { id: '1', amount: 2, originalProduct, originalTreatment: { id: '2' } };
  openScreen(IrrigationJobTreatmentsScreen, { treatments: [advised] });
  await screen.findByText(/optional/);
  fireEvent.click(screen.getByText(name)); // fails where there are two
  await waitFor(() => expect(screen.queryByText('Selected')).toBeNull());
  screen.getByText(name);
});
