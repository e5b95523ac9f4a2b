import { act, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { JOB_POINTS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { PNG } from '../../../../backend/testing/png';
import { useImageControls } from './data';

test('a photo that has arrived, though its answers got lost, is gone from the server once it is removed', async () => {
  const { id, jobId } = openBackend().store.find(JOB_POINTS)[0];
  const { result, store, line } = await openHook(() => useImageControls(jobId, id, []));
  const countPhotos = () => store.get(JOB_POINTS, id)!.images?.length ?? 0;
  const before = countPhotos();
  const uri = `data:image/png;base64,${Buffer.from(PNG).toString('base64')}`;
  line.losesAnswers = true;
  await act(() => result.current.addPhotos([{ uri, name: 'a.png', type: 'image/png', width: 1, height: 1 }]));
  expect(result.current.images).toMatchObject([{ hasFailed: true }]);
  expect(countPhotos()).toBe(before + 1);
  line.losesAnswers = false;
  await act(() => result.current.deleteImage(result.current.images[0]));
  await waitFor(() => expect(countPhotos()).toBe(before));
});
