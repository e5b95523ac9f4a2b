import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openScreen } from '@/core/testing/openScreen';
import { JOBS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { SprayCalculatorScreen } from './SprayCalculatorScreen';

test('whoever fills his tank sees that the dose was corrected meanwhile, and what it was', async () => {
  const job = openBackend()
    .store.find(JOBS, { jobType: 'SPRAYING', jobStatus: 'NOT_STARTED' })
    .find(({ treatments }) => treatments?.some(({ product }) => product.name === 'Spray sulfur 80'))!;
  const { store } = openScreen(SprayCalculatorScreen, { id: job.id });
  const old = (await screen.findByText('Spray sulfur 80')).parentElement!.textContent!.replaceAll('\u00a0', ' ');
  const [treatment, ...others] = job.treatments!;
  store.change(JOBS, job.id, { treatments: [{ ...treatment, amount: treatment.amount / 2 }, ...others] });
  act(readAgainInFront);
  const getRow = () => screen.getByText('Spray sulfur 80').parentElement!.textContent!.replaceAll('\u00a0', ' ');
  await waitFor(() => expect(getRow()).not.toBe(old));
  expect(old).toContain('25.06 kg');
  expect(getRow()).toContain('12.53 kg\n25.06 kg');
});
