import type { ScreenProps } from '@/ui/navigation';
import { NewJobPoints } from './NewJobPoints';
import { SavedJobPoints } from './SavedJobPoints';

/** Marks the places of a job on the map: dead trees, broken fences, stones. */
export const ConfigureMultiLocationScreen = ({ route: { params } }: ScreenProps<'ConfigureMultiLocation'>) =>
  params.job ? <SavedJobPoints key={params.job.id} job={params.job} /> : <NewJobPoints name={params.name} />;
