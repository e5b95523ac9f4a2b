import { findGrown, isSameCrop } from '../../../src/lib/crops';
import { isSameProduct } from '../../../src/lib/products';
import type { Store } from '../../store/store';
import { categoryOf } from '../fields/categories';
import { shareOfVarieties, type VarietyRecord } from '../fields/fields';
import { fieldsOfJob, type FieldOfJob } from './fields';
import type { JobRecord, JobTreatmentRecord } from './records';

type Use = Pick<JobTreatmentRecord, 'categoryId' | 'product'>;

const findUsesOfSame = ({ product }: Use, uses: readonly Use[]) =>
  uses.filter((one) => isSameProduct(one.product, product));

/** Whether the job has the product more than once. */
export const isSeveral = (use: Use, uses: readonly Use[]): boolean => findUsesOfSame(use, uses).length > 1;

type CropRule = (use: Pick<Use, 'categoryId'>, grownId: string) => boolean;

export const isFor: CropRule = ({ categoryId }, grownId) =>
  !!categoryId && isSameCrop(categoryOf(grownId), categoryOf(categoryId));

type Land = Pick<FieldOfJob, 'varieties'>;

function shareBy(fits: CropRule, use: Use, uses: readonly Use[]): (field: Land) => number {
  const same = findUsesOfSame(use, uses);
  const isIts = ({ categoryId }: VarietyRecord) => fits(use, categoryId);
  const isAnyones = ({ categoryId }: VarietyRecord) => same.some((one) => fits(one, categoryId));
  return ({ varieties }) => {
    if (!varieties.some(isAnyones)) return use.categoryId === same[0].categoryId ? 1 : 0;
    if (varieties.every((variety) => isIts(variety) || !isAnyones(variety))) return 1;
    return shareOfVarieties(varieties, isIts);
  };
}

/**
 * Tells how much of a field a use of a product goes onto: 1 is all of it. Of several uses of one product a field gets those
 * for what grows there, each on its part of it; where none is for that, those for the crop of the first.
 */
export function shareFor(use: Use, uses: readonly Use[]): (field: Land) => number {
  const getShare = shareBy(isFor, use, uses);
  return ({ varieties }) => getShare({ varieties: findGrown(varieties) });
}

/** Some of a field, with its part of the land, the plants and the leaves */
export const partOf = <Field extends Pick<FieldOfJob, 'areaSize' | 'numberOfPlants'>>(
  field: Field,
  share: number,
): Field => ({
  ...field,
  areaSize: field.areaSize * share,
  numberOfPlants: field.numberOfPlants && field.numberOfPlants * share,
});

/** What a use goes onto of some fields */
export const partsFor = <Field extends FieldOfJob>(fields: Field[], getShare: (field: Field) => number): Field[] =>
  fields.flatMap((field) => (getShare(field) ? partOf(field, getShare(field)) : []));

/**
 * How much of a field a use of a saved job goes onto. Jobs keep the amounts that they were completed with: one of several
 * uses went onto the fields with its crop alone, and onto all where none had it. At first all went onto all, and later still
 * where the crops were of another catalogue.
 */
export function shareIn(job: JobRecord, use: Use, land: Land[]): (field: Land) => number {
  const { jobStatus, usesToldApart, treatments = [] } = job;
  if (jobStatus !== 'COMPLETED' || usesToldApart === 'ALWAYS') return shareFor(use, treatments);
  const fits: CropRule =
    usesToldApart === 'IN_ALL_CATALOGUES'
      ? isFor
      : ({ categoryId }, grownId) => usesToldApart === true && categoryId === grownId;
  const isGrown = ({ varieties }: Land) => varieties.some(({ categoryId }) => fits(use, categoryId));
  if (!isSeveral(use, treatments) || !land.some(isGrown)) return () => 1;
  return (field) => (isGrown(field) ? shareBy(fits, use, treatments)(field) : 0);
}

/**
 * What a record goes by once a field is taken out of it: today's rule, where that gives each what it has got. By the earlier
 * ones, the last field of a crop would leave its dose to the others.
 */
export function renewRule(store: Store, job: JobRecord): JobRecord['usesToldApart'] {
  const { treatments = [], usesToldApart } = job;
  const land = fieldsOfJob(store, job);
  const several = treatments.filter((use) => isSeveral(use, treatments));
  const isKept = (use: Use) =>
    land.every((field) => shareFor(use, treatments)(field) === shareIn(job, use, land)(field));
  return several.length > 0 && several.every(isKept) ? 'ALWAYS' : usesToldApart;
}

/** The land of a job that one of its uses goes onto */
export function landOf(store: Store, job: JobRecord, use: Use): FieldOfJob[] {
  const fields = fieldsOfJob(store, job);
  return partsFor(fields, shareIn(job, use, fields));
}

/** What a job puts onto one of its fields */
export const usesOn = (store: Store, job: JobRecord, fieldId: string): JobTreatmentRecord[] =>
  (job.treatments ?? []).filter(
    (use, _, uses) => !isSeveral(use, uses) || landOf(store, job, use).some(({ id }) => id === fieldId),
  );
