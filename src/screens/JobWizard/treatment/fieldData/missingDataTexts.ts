import type { FieldMeasure } from '@/farm/jobDraft/doseBasis';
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

export function getMissingDataTexts(measures: readonly FieldMeasure[]): MissingDataTexts {
  if (measures.length > 1) return LEAF_WALL;
  return measures[0] === 'numberOfPlants' ? TREES : CANOPY;
}
