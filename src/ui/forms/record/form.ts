import { mapNames } from '@/lib/records';

/** What a form shows, and how its inputs change it */
export type Form<Values> = {
  values: Values;
  change: (changes: Partial<Values>) => void;
  /** What its rule finds missing, by the names of the values: `textField` and `choiceField` mark it. */
  missing?: { readonly [Name in keyof Values]?: boolean };
};

/** Whether the rule of a form, which names what is missing, finds nothing */
export const isComplete = (missing: object): boolean => !Object.values(missing).includes(true);

type NameOf<Values, Value> = { [Name in keyof Values]-?: Values[Name] extends Value ? Name : never }[keyof Values];

/** What a text input needs to know of one value */
export const textField = <Values extends object>(
  { values, change, missing }: Form<Values>,
  name: NameOf<Values, string | null | undefined>,
) => ({
  value: (values[name] ?? '') as string,
  ...(missing && { warning: missing[name] }),
  onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
});

/** What a picker needs to know of one value */
export const choiceField = <Values extends object, Name extends keyof Values>(
  { values, change, missing }: Form<Values>,
  name: Name,
) => ({
  value: values[name],
  ...(missing && { warning: missing[name] }),
  onChange: (choice: string) => change({ [name]: choice } as Partial<Values>),
});

export const isFilled = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

export const emptied = <Values extends object>(names: readonly (keyof Values)[]): Partial<Values> =>
  mapNames(names, () => undefined) as Partial<Values>;
