import { screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { useFindUnsavedJob } from '@/farm/jobs/points/unsaved';
import { press } from '@/lib/testing/press';
import type { Coords } from '@/lib/geometry';
import { JOBS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { SavedJobPoints } from './SavedJobPoints';

vi.mock('@/farm/fieldMap', async (load) => ({
  ...(await load<object>()),
  FieldMap({ onRegionChange }: { onRegionChange: (center: Coords) => void }) {
    useEffect(() => onRegionChange({ latitude: 60, longitude: 11 }));
    return null; // needs a real browser
  },
}));

test('places that are marked on a job which somebody deletes wait for a new one, and their walker hears it', async () => {
  const { id: jobId } = openBackend().store.first(JOBS, { jobType: 'MULTI_LOCATION', jobStatus: 'NOT_STARTED' })!;
  let findUnsavedJob: ReturnType<typeof useFindUnsavedJob> | undefined;
  function Opener() {
    const readJob = useReadJob();
    const [job, setJob] = useState<Job | null>(null);
    useEffect(() => void readJob(jobId).then(setJob), []);
    findUnsavedJob = useFindUnsavedJob();
    return job && <SavedJobPoints job={job} />;
  }
  const { store, line, went } = openScreen(Opener);
  await screen.findByText('4 locations');
  line.meanwhile.CreateJobPoint = () => store.remove(JOBS, jobId);
  await press('Add location');
  await waitFor(() => expect(went).toEqual([['Jobs', { filters: {} }]]));
  const alerts = [...document.querySelectorAll('dialog')].map(({ textContent }) => textContent);
  expect(alerts).toEqual([expect.stringContaining('Create a new one')]);
  expect(findUnsavedJob!()).toMatchObject({ name: expect.any(String) });
});
