/**
 * Words an amount of things in three forms. Only `other` has a placeholder: 3 fields give "3
 * fields", while 1 and 0 use the fixed "1 field" and "No fields". Russian also uses its `one` form
 * for 21 or 31, where a fixed 1 would be wrong; `../deviations.ts` names several of these keys for
 * it, so a group renamed here must be renamed there too.
 */
export const countables = {
  fields: {
    one: '1 field',
    other: '{{count}} fields',
    zero: 'No fields',
  },
  irrigationZone: {
    one: '1 irrigation zone',
    other: '{{count}} irrigation zones',
    zero: 'No irrigation zones',
  },
  boxes: {
    one: '1 unit',
    other: '{{count}} units',
    zero: 'No units',
  },
  pieces: {
    one: '1 piece',
    other: '{{count}} pieces',
    zero: 'No pieces',
  },
  locations: {
    one: '1 location',
    other: '{{count}} locations',
    zero: 'No locations',
  },
  members: {
    one: '1 member',
    other: '{{count}} members',
    zero: 'No members',
  },
  logs: {
    one: '1 log',
    other: '{{count}} logs',
    zero: 'No logs',
  },
  batches: {
    one: '1 batch',
    other: '{{count}} batches',
    zero: 'No batches',
  },
  entries: {
    one: '1 entry',
    other: '{{count}} entries',
    zero: 'No entries',
  },
};
