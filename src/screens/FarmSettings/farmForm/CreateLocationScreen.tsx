import type { ScreenProps } from '@/ui/navigation';
import { FarmInfo } from './FarmInfo';
import { NewFarm } from './NewFarm';

/** Makes another farm, or shows the details of one */
export function CreateLocationScreen({ route: { params = {} } }: ScreenProps<'CreateLocation'>) {
  const { location, isDisableEditing, onCreated } = params;
  return location ? <FarmInfo farm={location} readOnly={isDisableEditing} /> : <NewFarm onCreated={onCreated} />;
}
