import { JobTypeEnum } from '@/core/schema/enums';
import { type TextKey, useIntl } from '@/i18n';

/** What hours are spent on: one of these, or the name of one of the farm's own job types */
export const WorkTypeEnum = {
  Spray: 'Spray',
  Fertilize: 'Fertilize',
  Fertigate: 'Fertigate',
  Irrigate: 'Irrigate/Fertigate',
  MultiLocation: 'Multi-location',
  Harvest: 'Harvest',
  Other: 'Other',
} as const;
export type WorkTypeEnum = (typeof WorkTypeEnum)[keyof typeof WorkTypeEnum];

const JOB_TYPE_TO_WORK_TYPE_TRANSFORM: Partial<Record<JobTypeEnum, WorkTypeEnum>> = {
  [JobTypeEnum.Spraying]: WorkTypeEnum.Spray,
  [JobTypeEnum.Fertilizer]: WorkTypeEnum.Fertilize,
  [JobTypeEnum.Fertigate]: WorkTypeEnum.Fertigate,
  [JobTypeEnum.IrrigateFertigate]: WorkTypeEnum.Irrigate,
  [JobTypeEnum.MultiLocation]: WorkTypeEnum.MultiLocation,
  [JobTypeEnum.Harvest]: WorkTypeEnum.Harvest,
  [JobTypeEnum.SowPlant]: WorkTypeEnum.Other,
};

const WORK_TYPE_TO_TEXT: Record<WorkTypeEnum, TextKey> = {
  [WorkTypeEnum.Spray]: 'jobs.types.SPRAYING',
  [WorkTypeEnum.Fertilize]: 'jobs.types.FERTILIZER',
  [WorkTypeEnum.Fertigate]: 'jobs.types.FERTIGATE',
  [WorkTypeEnum.Irrigate]: 'jobs.types.IRRIGATE_FERTIGATE',
  [WorkTypeEnum.MultiLocation]: 'jobs.types.MULTI_LOCATION',
  [WorkTypeEnum.Harvest]: 'jobs.types.HARVEST',
  [WorkTypeEnum.Other]: 'timesheets.submitTimesheet.workLogPicker.remainderWorkType',
};

/**
 * The names under which hours may be stored: that of the server, and those of the app's languages. Kept apart from the
 * dictionaries, because stored hours keep their names when a translation is mended.
 */
export const WORK_TYPE_TRANSFORM_SET: Record<WorkTypeEnum, readonly string[]> = {
  [WorkTypeEnum.Spray]: [
    'Spray',
    'Пръскане',
    'Pflanzenschutz',
    'Pulverización',
    'Pulvérisation',
    'Polverizzazione',
    'Sprøyte',
    'Plantenbescherming',
    'Rozpylanie',
    'Pulverizare',
    'Опрыскивание',
    'Phun',
  ],
  [WorkTypeEnum.Fertilize]: [
    'Fertilize',
    'Торене',
    'Düngung',
    'Fertilización',
    'Fertilisation',
    'Concima',
    'Gjødsle',
    'Bemesting',
    'Oprysk',
    'Fertilizare',
    'Удобрение',
    'Thụ phấn',
  ],
  [WorkTypeEnum.Fertigate]: [
    'Fertigate',
    'Фертигация',
    'Fertigation',
    'Fertirrigación',
    'Fertirrigation',
    'Fertirrigazione',
    'Gjødselvanning',
    'Nawożenia i nawadnianie',
    'Irigare și fertilizare',
    'Удобрение с орошением',
    'Thụ phấn',
  ],
  [WorkTypeEnum.Irrigate]: [
    'Irrigate/Fertigate',
    'Bewässerung/Fertigation',
    'Regar/Fertirrigar',
    'Irrigation/Fertirrigation',
    'Irrigazione/fertirrigazione',
    'Vanning / gjødselvanning',
    'Irrigatie/Fertigatie',
  ],
  [WorkTypeEnum.MultiLocation]: [
    'Multi-location',
    'Много местоположения',
    'Multi Standort',
    'Multi-ubicación',
    'Plusieurs emplacements',
    'Multi-posizione',
    'Lokasjonsbasert',
    'Multilocatie',
    'Wiele lokalizacji',
    'Mai multe locații',
    'Локации',
    'Nhiều vị trí',
  ],
  [WorkTypeEnum.Harvest]: [
    'Harvest',
    'Реколта',
    'Ernte',
    'Cosecha',
    'Récolte',
    'Raccolto',
    'Høsting',
    'Oogst',
    'Zbiory',
    'Recoltă',
    'Сбор урожая',
    'Vụ thu hoạch',
  ],
  [WorkTypeEnum.Other]: [
    'Other',
    'Друго',
    'Sonstiges',
    'Otro',
    'Autre',
    'Altro',
    'Annet',
    'Andere',
    'Inne',
    'Altele',
    'Другое',
    'Khác',
  ],
};

/** The work type behind a stored name in any language. The name of a farm's own job type stays as it is. */
export const translatedToRealWorkType = (name: string): string =>
  Object.values(WorkTypeEnum).find((type) => WORK_TYPE_TRANSFORM_SET[type].includes(name)) ?? name;

/** Whether a farm's own job type has a name that means what everybody calls "Other" */
export const isOtherWork = (name: string): boolean => WORK_TYPE_TRANSFORM_SET[WorkTypeEnum.Other].includes(name);

type JobKind = { jobType?: JobTypeEnum | null; customJobType?: { name: string } | null };

export const jobTypeToWorkType = ({ jobType, customJobType }: JobKind): string =>
  customJobType?.name ?? (jobType && JOB_TYPE_TO_WORK_TYPE_TRANSFORM[jobType]) ?? WorkTypeEnum.Other;

/** Gives the name of a stored work type in the user's language. */
export function useWorkTypeNameGetter() {
  const { t } = useIntl();
  const getWorkTypeName = (name: string): string => {
    const text = WORK_TYPE_TO_TEXT[translatedToRealWorkType(name) as WorkTypeEnum];
    return text ? t(text) : name;
  };
  return { getWorkTypeName };
}
