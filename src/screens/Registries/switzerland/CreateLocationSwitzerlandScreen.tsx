import { MountainFarmPicture } from '@/ui/brand/illustrations';
import type { ScreenProps } from '@/ui/navigation';
import { NewFarmPage } from '../farmImport/NewFarmPage';

export const CreateLocationSwitzerlandScreen = ({ route }: ScreenProps<'CreateLocationSwitzerland'>) => (
  <NewFarmPage
    texts="switzerland.location"
    Picture={MountainFarmPicture}
    importRoute="ImportFromSwiss"
    hasBackButton={route.params?.backButton}
  />
);
