import { compareNames } from '@/i18n';

/** The names that a note can be labelled with, each once: also those that the list has lost meanwhile */
export const getOfferedNames = (...lists: (readonly string[] | null | undefined)[]): string[] =>
  [...new Set(lists.flatMap((list) => list ?? []))].sort(compareNames);

export const toggleName = (chosen: readonly string[], name: string): string[] =>
  chosen.includes(name) ? chosen.filter((one) => one !== name) : [...chosen, name];

/** Whether the typed name is one of them already. Notes know labels by their exact names. */
export const isTaken = (typed: string, names: readonly string[]): boolean =>
  names.some((name) => name.trim() === typed.trim());

/** The new name of a label, or null while there is none to save */
export const readNewName = (typed: string, others: readonly string[]): string | null =>
  typed.trim().length > 1 && !isTaken(typed, others) ? typed.trim() : null;
