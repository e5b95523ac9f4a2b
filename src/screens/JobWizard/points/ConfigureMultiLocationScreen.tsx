import { JobStatusEnum } from '@/core/schema/enums';
import { useAreUnsavedPointsRead } from '@/farm/jobs/points/unsaved';
import type { ScreenProps } from '@/ui/navigation';
import { useKeptJob } from '../useKeptJob';
import { NewJobPoints } from './NewJobPoints';
import { SavedJobPoints } from './SavedJobPoints';

/** Marks the places of a job on the map: dead trees, broken fences, stones. */
export function ConfigureMultiLocationScreen({ route: { params } }: ScreenProps<'ConfigureMultiLocation'>) {
  const { job, name } = params;
  useKeptJob(!job || job.jobStatus === JobStatusEnum.Draft);
  if (!useAreUnsavedPointsRead()) return null; // an app that was closed here opens here
  return job ? <SavedJobPoints key={job.id} job={job} /> : <NewJobPoints name={name} />;
}
