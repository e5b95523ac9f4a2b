import { areVarietiesListValid, isAtLeastOneCategoryExist, type VarietiesByCategory } from '../fields/varieties';

type FieldToSave = { name: string; varieties: VarietiesByCategory; isVarietiesBalanced: boolean };

/** A field has a name and at least one crop, whose varieties are named, planted on some day, and fill the field. */
export const isFieldComplete = ({ name, varieties, isVarietiesBalanced }: FieldToSave): boolean =>
  name !== '' && isAtLeastOneCategoryExist(varieties) && areVarietiesListValid(varieties) && isVarietiesBalanced;
