import { useIntl } from '@/i18n';
import { ALL_DIGITS } from '@/lib/numbers';
import { useCategoriesMapById } from '../../fields/data';
import type { DraftSeed } from '../../jobDraft/types';
import { getVarietyDisplayParts } from './cropNames';

/** Of the job that is being written, or of a saved one */
export type SownVariety = {
  name?: string | null;
  categoryId?: string;
  varietyCategory?: { id: string } | null;
  isNew?: boolean;
};

export type Seed = Pick<DraftSeed, 'unit' | 'registrationNumber' | 'batchNumber'> & {
  amount?: number | null;
  name?: string | null;
};

export type SeedsPlantsRow = {
  name: string;
  eppoCode?: string;
  varietyName?: string;
  amount: string;
  unit: string;
};

/** What is sown or planted, as one row at most: the crop if it is known, else what the bag is called. */
export function useSowPlantSeedsPlants(
  seed: Seed | null | undefined,
  varieties: readonly SownVariety[] | null | undefined,
): SeedsPlantsRow[] {
  const { t, toNumber } = useIntl();
  const { categoriesMap } = useCategoriesMapById();
  if (!seed || !varieties) return [];
  const variety = varieties.find(({ isNew }) => isNew) ?? varieties[0];
  const categoryId = variety?.categoryId ?? variety?.varietyCategory?.id;
  const { categoryName, eppoCode, varietyName } = getVarietyDisplayParts(
    categoryId ? categoriesMap[categoryId] : undefined,
    variety?.name,
  );
  return [
    {
      name: categoryId ? categoryName : seed.name || t('labels.unnamed'),
      eppoCode,
      varietyName,
      amount: toNumber(seed.amount ?? 0, ALL_DIGITS),
      unit: seed.unit ? t(`jobs.sowPlant.units.${seed.unit}`) : '',
    },
  ];
}
