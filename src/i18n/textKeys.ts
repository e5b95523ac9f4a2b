import type { english } from './dictionaries/en';
import type { unlistedTexts } from './unlistedTexts';

type PluralGroup = { zero: string; one: string; other: string };

/** The keys of all texts below a group, and the groups that are asked for with a `count`. */
type KeysIn<Group> = {
  [Name in keyof Group & string]: Group[Name] extends string
    ? Name
    : `${Name}.${KeysIn<Group[Name]>}` | (Group[Name] extends PluralGroup ? Name : never);
}[keyof Group & string];

/** The key of a text, such as "labels.save". Country names stand under "countries." and their code. */
export type TextKey = KeysIn<typeof english> | keyof typeof unlistedTexts | `countries.${string}`;
