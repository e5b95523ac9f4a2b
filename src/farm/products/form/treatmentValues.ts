import type * as Api from '@/core/graphql/api';
import { inputToNumber } from '@/lib/numbers';
import { mapNames, pick, withoutEmpty } from '@/lib/records';
import { getPlantMilestones, RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS } from '../developmentStages';
import { numberToText, textToDecimal, textToWhole } from './texts';

/** Days and numbers of applications */
export const WHOLE_NUMBERS = [
  'withholdingPeriod',
  'maxApplicationsVegetation',
  'maxApplicationsCategory',
  'maxApplicationsCause',
  'applicationInterval',
] as const;

export const DECIMAL_NUMBERS = ['waterMin', 'waterMax', 'maxVolume', 'maxVolumePerSeason'] as const;

/** Held as the server has them. No input shows some of them: they go back as they came. */
const COPIED = [
  'unit',
  'waterUnit',
  'maxVolumeUnit',
  'maxVolumePerSeasonUnit',
  'treatmentCauses',
  'registrationNumber',
  'licenseExpirationDate',
  'areaOfApplication',
  'cultivationType',
  'regulations',
  'governmentTreatmentId',
] as const;

type NumberName = (typeof WHOLE_NUMBERS | typeof DECIMAL_NUMBERS)[number];

/** A treatment in its form. Numbers are the texts that were typed. */
export interface TreatmentFormValues
  extends Partial<Pick<Api.TreatmentProductFragment, (typeof COPIED)[number]>>, Partial<Record<NumberName, string>> {
  categoryId: string;
  /** The rate */
  amount: string;
  plantMilestonesFrom?: Api.PlantMilestoneTypeEnum;
  plantMilestonesTo?: Api.PlantMilestoneTypeEnum;
  /** The crop of a stored treatment, which the farm may no longer grow */
  treatmentCategory?: Api.VarietyCategoryFragment | null;
}

/** A figure means nothing without its unit. */
const MEASURES: (keyof TreatmentFormValues)[][] = [
  ['amount', 'unit'],
  ['waterMin', 'waterMax', 'waterUnit'],
  ['maxVolume', 'maxVolumeUnit'],
  ['maxVolumePerSeason', 'maxVolumePerSeasonUnit'],
];

/** Changes with all that belongs to them: if somebody else takes grams meanwhile, 3 kg must not become 3 g. */
export function completeMeasures(
  values: TreatmentFormValues,
  changes: Partial<TreatmentFormValues>,
): Partial<TreatmentFormValues> {
  const touched = MEASURES.filter((names) => names.some((name) => name in changes));
  return { ...pick(values, touched.flat()), ...changes };
}

export function treatmentsToStoreValue(treatment: Api.TreatmentProductFragment): TreatmentFormValues {
  const { amount, varietyCategory, plantMilestones } = treatment;
  const stages = RELEVANT_DEVELOPMENT_STAGE_DATA_KEYS.filter((stage) => plantMilestones?.includes(stage));
  return {
    ...pick(treatment, COPIED),
    ...mapNames([...WHOLE_NUMBERS, ...DECIMAL_NUMBERS], (name) => numberToText(treatment[name])),
    categoryId: varietyCategory?.id ?? '',
    treatmentCategory: varietyCategory,
    amount: numberToText(amount) ?? '',
    plantMilestonesFrom: stages[0],
    plantMilestonesTo: stages.at(-1),
  };
}

export function treatmentsToApiValue(values: TreatmentFormValues): Api.ProductTreatmentInput {
  const { treatmentCauses, ...copied } = pick(values, COPIED);
  return withoutEmpty({
    ...copied,
    ...mapNames(WHOLE_NUMBERS, (name) => textToWhole(values[name])),
    ...mapNames(DECIMAL_NUMBERS, (name) => textToDecimal(values[name])),
    categoryId: values.categoryId,
    amount: inputToNumber(values.amount),
    maxVolumeUnit: values.maxVolume ? values.maxVolumeUnit : undefined,
    maxVolumePerSeasonUnit: values.maxVolumePerSeason ? values.maxVolumePerSeasonUnit : undefined,
    causeIds: treatmentCauses?.map(({ id }) => id),
    plantMilestones: getPlantMilestones(values.plantMilestonesFrom, values.plantMilestonesTo),
  });
}
