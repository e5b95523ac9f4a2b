import { act, screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { openHook } from '@/core/testing/openFarm';
import { openScreen } from '@/core/testing/openScreen';
import { type Job, useJobBasedOnRole, useReadJob } from '@/farm/jobs/data';
import { useAreUnsavedPointsRead, useFindUnsavedJob } from '@/farm/jobs/points/unsaved';
import { press } from '@/lib/testing/press';
import type { Coords } from '@/lib/geometry';
import { JOB_POINTS, JOBS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { SavedJobPoints } from './SavedJobPoints';
import { useSavedPoints } from './useSavedPoints';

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

test('a job has the places that are on its map: one stays there while it is saved, and can be taken away by then', async () => {
  const { id: jobId } = openBackend().store.first(JOBS, { jobType: 'MULTI_LOCATION', jobStatus: 'NOT_STARTED' })!;
  const shown: number[] = [];
  const { result, store, line } = await openHook(() => {
    const { job } = useJobBasedOnRole(jobId);
    const saved = useSavedPoints(jobId, job);
    shown.push(saved.points.length);
    return useAreUnsavedPointsRead() && job ? saved : undefined;
  });
  const mark = (x: number) => act(() => result.current!.add({ point: { x, y: 60 }, completed: false }));
  const getLast = () => result.current!.points.at(-1)!;
  mark(11);
  await waitFor(() => expect(getLast()).toMatchObject({ point: { x: 11 }, id: expect.stringMatching(/^\d+$/) }));
  expect(shown).toEqual([...shown].sort((a, b) => a - b));

  line.delay = 20;
  mark(12);
  await act(() => result.current!.remove(getLast()));

  line.meanwhile.CreateJobPoint = () => (line.meanwhile.GetJob = () => (line.isCut = true)); // saved, and not read yet
  mark(13);
  await waitFor(() => expect(line.isCut).toBe(true));
  line.isCut = false;
  await act(() => result.current!.remove(getLast()));
  expect(store.find(JOB_POINTS, { jobId }).at(-1)).toMatchObject({ point: { x: 11 } });
});
