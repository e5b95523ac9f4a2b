import type * as Api from '@/core/graphql/api';
import type { Rings } from '@/lib/geometry';

export type FieldVariety = Api.FieldVarietyFragment;
export type VarietyCategory = Api.VarietyCategoryFragment;

/** A field as the lists hold it: those without an outline are left out of them. */
export type Field = Omit<Api.FieldListFragment, 'geometry'> & {
  geometry: NonNullable<Api.FieldListFragment['geometry']>;
};

export type WithOutline = { geometry?: Rings | null };
export type WithVarieties = { varieties: readonly FieldVariety[] };
