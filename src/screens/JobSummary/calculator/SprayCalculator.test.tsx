import { act, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { readAgainInFront } from '@/core/graphql/useKeepFresh';
import { openFarm } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { GET_JOB } from '@/farm/jobs/graphql/documents';
import { FILES } from '../../../../backend/features/files';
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

test('a product that was taken out of the mix leaves the others as they were', async () => {
  const jobs = openBackend().store.find(JOBS, { jobType: 'SPRAYING' });
  const { id, treatments } = jobs.find((job) => job.treatments?.length === 2)!;
  const { name } = treatments![1].product;
  const { store } = openScreen(SprayCalculatorScreen, { id });
  const getRow = () => screen.getByText(name).parentElement!.textContent;
  await screen.findByText(name);
  const [row, page] = [getRow(), document.body.textContent];
  store.change(JOBS, id, { treatments: treatments!.slice(1) });
  act(readAgainInFront);
  await waitFor(() => expect(document.body.textContent).not.toBe(page));
  expect(getRow()).toBe(row);
});

test('crew who come back to the tank mix can remove their own photos of batch numbers, and no others', async () => {
  const { client, store, context } = openFarm('crew');
  const { id, farmId } = store.first(JOBS, { jobType: 'SPRAYING' })!;
  const productImages = [context.callerId, 'a colleague'].map((accountId, index) => ({
    fileId: store.find(FILES)[index].id,
    accountId,
  }));
  store.change(JOBS, id, { productImages });
  const { data } = await client.query({ query: GET_JOB, variables: { locationId: farmId, jobId: id } });
  openScreen(SprayCalculatorScreen, { id, productsImages: data?.job?.productsImages }, { person: 'crew' });
  expect(await screen.findAllByLabelText('Photo')).toHaveLength(2);
  expect(screen.getAllByLabelText('Delete')).toHaveLength(1);
});
