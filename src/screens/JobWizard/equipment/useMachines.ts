import { useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useEquipment } from '@/farm/equipment/data';
import type { Equipment } from '@/farm/equipment/logic';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { compareNames } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';

/** The farm's machines that the job can be done with, by name, and the way to a new one */
export function useMachines(onCreated: (machine: Equipment) => void) {
  const navigation = useAppNavigation();
  const { equipmentType } = JOB_TYPES[useJobStore((draft) => draft.jobType)];
  const { isManager } = useUserData();
  const { data, loading, error, refetch } = useEquipment();
  useKeepFresh(async () => isManager && refetch(), { atOnce: true }); // the mix is reckoned with a machine's rate
  const create = () =>
    navigation.navigate('CreateEquipmentModal', {
      equipmentType,
      onCreated(machine) {
        onCreated(machine);
        navigation.goBack();
      },
    });
  return {
    machines: (data?.getEquipmentList ?? [])
      .filter((machine) => machine.equipmentType === equipmentType)
      .sort((a, b) => compareNames(a.name, b.name)),
    isLoading: loading && !data,
    error: data ? undefined : error,
    refetch,
    create,
  };
}
