import { getFieldCategoriesIds, getFieldVarieties } from '../fields/crops';
import { hasValidGeometry } from '../fields/geometry';
import type { Field } from '../fields/types';

/** What map and list need to let somebody choose. */
export type FieldChoice = {
  fields: readonly Field[];
  selected: readonly Field[];
  /** Why a field can't be chosen. A press on it says so. */
  getGreyReason: (field: Field) => string | undefined;
  /** What of this stands beside the field: that it grows something else, everybody sees. */
  getDisabledReason?: (field: Field) => string | undefined;
  /** Which fields can be chosen is still being asked. */
  isChecking?: boolean;
  onToggle: (field: Field) => void;
};

export function toggleField(selected: readonly Field[], field: Field, isMultiple: boolean): Field[] {
  if (!isMultiple) return [field];
  const others = selected.filter(({ id }) => id !== field.id);
  return others.length < selected.length ? others : [...selected, field];
}

/** Fields of a record that the picker can't show, without an outline or deleted since, stay with the record. */
export const withHidden = (selected: readonly Field[], former: readonly Field[], shown: readonly Field[]): Field[] => [
  ...former.filter(({ id }) => ![...shown, ...selected].some((field) => field.id === id)),
  ...selected,
];

/** Those of the former fields that somebody has deleted since. One without an outline is never shown, but still there. */
export const findGone = (former: readonly Field[], shown: readonly Field[]): readonly Field[] =>
  former.filter((field) => hasValidGeometry(field) && !shown.some(({ id }) => id === field.id));

/**
 * Tells which fields go with those selected: they share a crop with the first one, and a variety with all of them. As
 * long as the first one has no crop, or there is none, all do.
 */
export function getCompatibility(selected: readonly Field[]): (field: Field) => boolean {
  const categoryIds = selected.length > 0 ? getFieldCategoriesIds(selected[0]) : [];
  if (categoryIds.length === 0) return () => true;
  const [first, ...rest] = selected.map((field) => getFieldVarieties(field));
  const commonNames = first.filter((name) => rest.every((names) => names.includes(name)));
  return (field) =>
    getFieldCategoriesIds(field).some((id) => categoryIds.includes(id)) &&
    getFieldVarieties(field).some((name) => commonNames.includes(name));
}

/** Whether exactly the fields that are shown are selected: then the next press on "Select all" selects none. */
export const isExactly = (selected: readonly Field[], shown: readonly Field[]): boolean =>
  shown.length > 0 &&
  shown.length === selected.length &&
  shown.every((field) => selected.some(({ id }) => id === field.id));
