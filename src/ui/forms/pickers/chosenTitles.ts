import type { ReactNode } from 'react';
import { compareNames } from '@/i18n';
import type { OptionEntry } from '../options/options';

/** What a filter chip says about several choices. The title of an option that is not loaded yet is its id. */
export const getChosenTitles = (options: readonly OptionEntry[], ids: string[]): string =>
  ids
    .map((id) => String(getChosenTitle(options, id) || id))
    .sort(compareNames)
    .join(', ');

/** What it says about one choice: the title, also that of the option for all entries, whose id is empty. */
export const getChosenTitle = (options: readonly OptionEntry[], chosen?: string | null): ReactNode =>
  options.find(({ id }) => id === chosen)?.value ?? chosen;
