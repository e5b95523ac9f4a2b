import { useCuadernoDigitalEnabled, useLocationType } from '@/core/currentFarm';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIsEquipmentExist } from '../equipment/data';
import { useHasLocationFields, useHasLocationNotModifiedFields } from '../fields/data';
import { useIsJobExist } from '../jobs/lists';
import { useHasMembers } from '../members/data';
import { type FarmSetupStep, type FarmSetupValues, listSteps } from './steps';

const SPRAYINGS = { jobTypes: [JobTypeEnum.Spraying] };

/** How far each step has come, as the farm's own records tell */
const useFarmSetupValues = (): FarmSetupValues => ({
  FARM: true,
  FIELDS: useHasLocationFields().hasLocationFields,
  MODIFY_FIELDS: !useHasLocationNotModifiedFields(),
  EQUIPMENT: useIsEquipmentExist().isEquipmentExist,
  SPRAY_JOB: useIsJobExist({ filterBy: SPRAYINGS }).isJobExist,
  CUADERNO: useCuadernoDigitalEnabled(),
  MEMBERS: useHasMembers(),
  REPORT: false, // nobody keeps whether one was downloaded
});

/** The steps of the current farm's setup */
export const useFarmSetupList = (): FarmSetupStep[] => listSteps(useLocationType(), useFarmSetupValues());
