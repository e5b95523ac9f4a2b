import { SpainRegistryMark } from '@/ui/brand/illustrations';
import type { ScreenProps } from '@/ui/navigation';
import { NewFarmPage } from '../farmImport/NewFarmPage';

export const CreateLocationSpainScreen = ({ route }: ScreenProps<'CreateLocationSpain'>) => (
  <NewFarmPage
    texts="spain.location"
    Picture={SpainRegistryMark}
    importRoute="ImportFromRea"
    note="spain.location.helperText"
    hasBackButton={route.params?.backButton}
  />
);
