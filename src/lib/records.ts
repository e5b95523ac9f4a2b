/** The record with some of its members only */
export const pick = <Data extends object, Name extends keyof Data>(
  record: Data,
  names: readonly Name[],
): Pick<Data, Name> => mapNames(names, (name) => record[name]) as Pick<Data, Name>;

/** A record with one value for each name */
export const mapNames = <Name extends PropertyKey, Value>(
  names: readonly Name[],
  getValue: (name: Name) => Value,
): Record<Name, Value> => Object.fromEntries(names.map((name) => [name, getValue(name)])) as Record<Name, Value>;

/** Without its members that have no value: what a form has emptied, and filters that are not set */
export const withoutEmpty = <Data extends object>(record: Data): Data =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined && value !== '')) as Data;
