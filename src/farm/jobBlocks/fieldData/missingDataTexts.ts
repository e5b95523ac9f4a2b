import type { ProductUnitEnum } from '@/core/schema/enums';
import { isCanopyBasedUnit, isPlantBasedUnit } from '@/farm/products/units';
import type { TextKey } from '@/i18n';

type MissingDataTexts = {
  title: TextKey;
  description: TextKey;
  allMissing: TextKey;
  someMissing: TextKey;
  /** The name of the number of fields in `someMissing` */
  count: string;
};

const TREES: MissingDataTexts = {
  title: 'jobs.jobSummary.sprayCalculator.specifyTreesCount.title',
  description: 'jobs.jobSummary.sprayCalculator.specifyCanopyHeight.description',
  allMissing: 'jobs.jobSummary.sprayCalculator.allFieldsMissingNumberOfPlants',
  someMissing: 'jobs.jobSummary.sprayCalculator.someFieldsMissingNumberOfPlants',
  count: 'noPlantsFieldCount',
};
const CANOPY: MissingDataTexts = {
  title: 'jobs.jobSummary.sprayCalculator.specifyCanopyHeight.title',
  description: 'jobs.jobSummary.sprayCalculator.specifyCanopyHeight.description',
  allMissing: 'jobs.jobSummary.sprayCalculator.allFieldsMissingCanopyHeight',
  someMissing: 'jobs.jobSummary.sprayCalculator.someFieldsMissingCanopyHeight',
  count: 'noCanopyHeightFieldCount',
};
const LEAF_WALL: MissingDataTexts = {
  title: 'jobs.jobSummary.sprayCalculator.specifyLeafWallArea.title',
  description: 'jobs.jobSummary.sprayCalculator.specifyLeafWallArea.description',
  allMissing: 'jobs.jobSummary.sprayCalculator.allFieldsMissingLeafWallArea',
  someMissing: 'jobs.jobSummary.sprayCalculator.someFieldsMissingLeafWallArea',
  count: 'noLeafWallAreaFieldCount',
};

/** For a rate in this unit */
export function getMissingDataTexts(unit: ProductUnitEnum | null): MissingDataTexts {
  if (isPlantBasedUnit(unit)) return TREES;
  return isCanopyBasedUnit(unit) ? CANOPY : LEAF_WALL;
}
