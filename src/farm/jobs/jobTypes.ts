import { EquipmentTypeEnum, JobTypeEnum } from '@/core/schema/enums';
import type { RouteName } from '@/ui/navigation';
import { COLOR_BLUE_12, COLOR_MAIN, COLOR_ORANGE_12 } from '@/ui/theme/colors';

/** By name: rules read the table, too, and draw nothing. */
export type JobIconName =
  | 'EditIcon'
  | 'FertigateIcon'
  | 'FertilizeIcon'
  | 'HarvestJobIcon'
  | 'RecordLocationIcon'
  | 'SowPlantIcon'
  | 'SpadeIcon'
  | 'SprayIcon';

type JobTypeTraits = {
  icon: JobIconName;
  color: string;
  /** Fills the circle around the icon. */
  tint?: string;
  /** The wizard's screens after the choice of the type */
  steps: readonly RouteName[];
  equipmentType: EquipmentTypeEnum;
  /** Zones stand in the place of its fields, and of a run. Its steps and its page are its own. */
  hasZones: boolean;
  /** The job names the machine that it is done with. */
  hasEquipment: boolean;
  /** It can't be planned without one. */
  needsEquipment: boolean;
  /** Products are applied, each at a rate. */
  hasTreatments: boolean;
  /** Pests and diseases that it is done against */
  hasCauses: boolean;
  hasGrowthStages: boolean;
  /** What it uses up is computed, and shown in a table. */
  hasConsumption: boolean;
  /** That table tells what goes into one tank, and opens as a calculator. */
  hasTankMix: boolean;
  /** The assignee confirms before he starts that he has read the labels and wears what protects him. */
  hasSafetyChecklist: boolean;
  /** An advisor can be asked to look it over. */
  hasReview: boolean;
  /** It takes place at a time of the day. The others are done on a day. */
  hasStartTime: boolean;
  /** While it runs, the way is recorded. A custom type has a choice of its own. */
  isTracked: boolean;
  canBeDuplicated: boolean;
  /** Advisors send it to the farm as a recommendation. The others they plan for themselves. */
  isRecommended: boolean;
};

const LAST_STEPS = ['ConfigureMembers', 'ConfigureJobDateNew', 'JobPreviewSummaryScreen'] as const;
const TREATMENT_STEPS = ['SelectJobField', 'ConfigureTreatment', 'ConfigureEquipment', ...LAST_STEPS] as const;

/** What holds for a job unless its type says otherwise */
const usual = {
  equipmentType: EquipmentTypeEnum.Other,
  hasZones: false,
  hasEquipment: true,
  needsEquipment: false,
  hasTreatments: true,
  hasCauses: false,
  hasGrowthStages: false,
  hasConsumption: true,
  hasTankMix: false,
  hasSafetyChecklist: false,
  hasReview: false,
  hasStartTime: true,
  isTracked: true,
  canBeDuplicated: true,
  isRecommended: true,
} satisfies Partial<JobTypeTraits>;

/** What types of jobs have in common, and what tells them apart. Only what a single type has asks for that by its name. */
export const JOB_TYPES: Record<JobTypeEnum, JobTypeTraits> = {
  [JobTypeEnum.Spraying]: {
    ...usual,
    icon: 'SprayIcon',
    color: '#fb7500',
    tint: 'rgba(251, 117, 0, 0.12)',
    steps: TREATMENT_STEPS,
    equipmentType: EquipmentTypeEnum.SprayTank,
    needsEquipment: true,
    hasCauses: true,
    hasGrowthStages: true,
    hasTankMix: true,
    hasSafetyChecklist: true,
    hasReview: true,
  },
  [JobTypeEnum.Fertilizer]: {
    ...usual,
    icon: 'FertilizeIcon',
    color: '#009688',
    tint: 'rgba(0, 150, 136, 0.12)',
    steps: TREATMENT_STEPS,
    equipmentType: EquipmentTypeEnum.FertilizerSpreader,
    needsEquipment: true,
    hasGrowthStages: true,
    hasTankMix: true,
  },
  [JobTypeEnum.IrrigateFertigate]: {
    ...usual,
    icon: 'FertigateIcon',
    color: '#4285f4',
    tint: COLOR_BLUE_12,
    steps: ['SelectIrrigationZone'],
    hasZones: true,
    isTracked: false,
  },
  // No longer planned anew; old ones can be copied.
  [JobTypeEnum.Fertigate]: {
    ...usual,
    icon: 'FertigateIcon',
    color: '#4285f4',
    tint: COLOR_BLUE_12,
    steps: TREATMENT_STEPS,
  },
  [JobTypeEnum.Harvest]: {
    ...usual,
    icon: 'HarvestJobIcon',
    color: COLOR_MAIN,
    tint: COLOR_ORANGE_12,
    steps: ['SelectJobField', 'ConfigureHarvest', ...LAST_STEPS],
    hasEquipment: false,
    hasTreatments: false,
    hasConsumption: false,
    isTracked: false,
  },
  [JobTypeEnum.MultiLocation]: {
    ...usual,
    icon: 'RecordLocationIcon',
    color: '#b440c6',
    tint: 'rgba(180, 64, 198, 0.12)',
    steps: ['ConfigureMultiLocation', ...LAST_STEPS],
    hasEquipment: false,
    hasTreatments: false,
    hasConsumption: false,
    hasStartTime: false,
    isTracked: false,
    isRecommended: false,
  },
  [JobTypeEnum.Custom]: {
    ...usual,
    icon: 'SpadeIcon',
    color: COLOR_MAIN,
    steps: ['SelectJobField', 'ConfigureEquipment', ...LAST_STEPS],
    hasTreatments: false,
    hasConsumption: false,
    isRecommended: false,
  },
  // Its products belong to the sowing, and are shown and edited with it.
  [JobTypeEnum.SowPlant]: {
    ...usual,
    icon: 'SowPlantIcon',
    color: '#8BC34A',
    tint: 'rgba(139, 195, 74, 0.12)',
    steps: ['SelectJobField', 'ConfigureSowPlant', 'ConfigureFieldDistribution', ...LAST_STEPS],
    hasEquipment: false,
    hasTreatments: false,
    hasStartTime: false,
    canBeDuplicated: false,
  },
};

/** Among the types to choose from, the tile that adds one */
export const CREATE_BUTTON_TYPE = 'CREATE_BUTTON_TYPE';

/** The types that filters and work logs offer beside the farm's own ones */
export const PREDEFINED_JOB_TYPES = [
  JobTypeEnum.Spraying,
  JobTypeEnum.Fertilizer,
  JobTypeEnum.IrrigateFertigate,
  JobTypeEnum.Harvest,
  JobTypeEnum.MultiLocation,
  JobTypeEnum.SowPlant,
] as const;

/** Advisors know neither the farm's machines nor its people. */
const isSkippedByAdvisors = (step: RouteName, jobType: JobTypeEnum) =>
  JOB_TYPES[jobType].hasTreatments && (step === 'ConfigureEquipment' || step === 'ConfigureMembers');

/** The screen that follows in the wizard; undefined after the last one. */
export function getNextStep(jobType: JobTypeEnum, step: RouteName, isAdvisor: boolean): RouteName | undefined {
  const { steps } = JOB_TYPES[jobType];
  return steps.slice(steps.indexOf(step) + 1).find((next) => !isAdvisor || !isSkippedByAdvisors(next, jobType));
}

/** Marked places are planned, and so is what advisors recommend. All else may also be noted once it is done. */
export const isPlannedAhead = (jobType: JobTypeEnum, isAdvisor: boolean): boolean =>
  jobType === JobTypeEnum.MultiLocation || (isAdvisor && JOB_TYPES[jobType].isRecommended);

export const isEquipmentRequiredForJob = (jobType: JobTypeEnum): boolean => JOB_TYPES[jobType].needsEquipment;

export const canShowJobConsumptionTable = (jobType: JobTypeEnum): boolean => JOB_TYPES[jobType].hasConsumption;
