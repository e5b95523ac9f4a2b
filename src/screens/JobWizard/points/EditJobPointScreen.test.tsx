import { act, screen, waitFor } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { expect, test, vi } from 'vitest';
import { openScreen } from '@/core/testing/openScreen';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { press } from '@/lib/testing/press';
import type { MarkerDragEvent } from '@/map';
import type { ScreenProps } from '@/ui/navigation';
import { FIELDS } from '../../../../backend/features/fields/fields';
import { JOB_POINTS, JOBS } from '../../../../backend/features/jobs/records';
import { openBackend } from '../../../../backend/testing/openBackend';
import { EditJobPointScreen } from './EditJobPointScreen';

const marker = vi.hoisted(() => ({}) as { drop: (event: MarkerDragEvent) => void });
vi.mock('@/farm/fieldMap', () => ({ FieldMap: ({ children }: React.PropsWithChildren) => children })); // needs a real browser
vi.mock('@/farm/jobs/points/JobPointMarker', () => ({
  JobPointMarker: ({ onDragEnd }: { onDragEnd: typeof marker.drop }) => {
    marker.drop = onDragEnd;
    return null;
  },
}));

test('a place that was moved to another field is saved again after a lost answer: nobody else was faster', async () => {
  const { id: jobId } = openBackend().store.first(JOBS, { jobType: 'MULTI_LOCATION', jobStatus: 'NOT_STARTED' })!;
  function Opener(props: ScreenProps<'EditJobPoint'>) {
    const readJob = useReadJob();
    const [job, setJob] = useState<Job | null>(null);
    useEffect(() => void readJob(jobId).then(setJob), []);
    const jobPoint = job?.multiLocationJobType?.jobPoints?.[0];
    return jobPoint ? <EditJobPointScreen {...props} route={{ ...props.route, params: { job, jobPoint } }} /> : null;
  }
  const { store, line, went } = openScreen(Opener);
  const [{ id, farmId, fieldId }] = store.find(JOB_POINTS, { jobId });
  const other = store.find(FIELDS, { farmId }).find((field) => field.id !== fieldId)!;
  const [a, , c] = other.geometry[0];
  await screen.findByLabelText('Comment');
  // Until the fields are there. Not Testing Library's: it looks again after each change on screen, and here it makes one.
  await vi.waitFor(() => {
    act(() =>
      marker.drop({ coordinate: { longitude: (a.x + c.x) / 2, latitude: (a.y + c.y) / 2 } } as MarkerDragEvent),
    );
    expect(screen.queryByText(other.name)).toBeTruthy();
  });
  line.meanwhile.EditJobPoint = () => (line.losesAnswers = true);
  await press('Save');
  await screen.findByText('Unable to edit location');
  await press('OK');
  line.losesAnswers = false;
  await press('Save');
  await waitFor(() => expect(went).toEqual(['back']));
  expect(store.get(JOB_POINTS, id)).toMatchObject({ fieldId: other.id });
});
