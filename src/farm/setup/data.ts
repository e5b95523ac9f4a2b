import { useCuadernoDigitalEnabled, useLocationType } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIsEquipmentExist } from '../equipment/data';
import { useHasLocationFields, useHasLocationNotModifiedFields } from '../fields/data';
import { useIsJobExist } from '../jobs/lists';
import { useHasMembers } from '../members/data';
import { type FarmSetupStep, type FarmSetupValues, listSteps } from './steps';

const SPRAYINGS = { jobTypes: [JobTypeEnum.Spraying] };

/** A colleague may have been the first to spray, since this was read. */
function useHasSprayed(): boolean | undefined {
  const { isJobExist, refetch } = useIsJobExist({ filterBy: SPRAYINGS });
  useKeepFresh(async () => isJobExist || refetch(), { atOnce: true });
  return isJobExist;
}

/** How far each step has come, as the farm's own records tell */
const useFarmSetupValues = (): FarmSetupValues => ({
  FARM: true,
  FIELDS: useHasLocationFields().hasLocationFields,
  MODIFY_FIELDS: !useHasLocationNotModifiedFields(),
  EQUIPMENT: useIsEquipmentExist().isEquipmentExist,
  SPRAY_JOB: useHasSprayed(),
  CUADERNO: useCuadernoDigitalEnabled(),
  MEMBERS: useHasMembers(),
  REPORT: false, // nobody keeps whether one was downloaded
});

/** The steps of the current farm's setup */
export const useFarmSetupList = (): FarmSetupStep[] => listSteps(useLocationType(), useFarmSetupValues());
