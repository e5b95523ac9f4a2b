import { mapNames } from '@/lib/records';

/** What a form shows, and how its inputs change it */
export type Form<Values> = { values: Values; change: (changes: Partial<Values>) => void };

/** For a form's rule that names what is missing: its inputs mark that, and nothing is sent until all of it is there. */
export const isComplete = (missing: object): boolean => !Object.values(missing).includes(true);

type NameOf<Values, Value> = { [Name in keyof Values]-?: Values[Name] extends Value ? Name : never }[keyof Values];

/** What a text input needs to know of one value */
export const textField = <Values extends object>(
  { values, change }: Form<Values>,
  name: NameOf<Values, string | null | undefined>,
) => ({
  value: (values[name] ?? '') as string,
  onChangeText: (text: string) => change({ [name]: text } as Partial<Values>),
});

/** What a picker needs to know of one value */
export const choiceField = <Values extends object, Name extends keyof Values>(
  { values, change }: Form<Values>,
  name: Name,
) => ({
  value: values[name],
  onChange: (choice: string) => change({ [name]: choice } as Partial<Values>),
});

export const isFilled = (value: unknown): boolean => value !== undefined && value !== null && value !== '';

export const emptied = <Values extends object>(names: readonly (keyof Values)[]): Partial<Values> =>
  mapNames(names, () => undefined) as Partial<Values>;
