import { t } from '@/i18n';

/** What a form or a choice still needs, by the names that its screen has for it; `false` stands for what is there. */
export type Missing = readonly (string | false | undefined)[];

/** "Still missing: Crop, Variety", or nothing where nothing is */
export function tellMissing(names: Missing): string | undefined {
  const missing = [...new Set(names.filter(Boolean))];
  return missing.length > 0 ? t('labels.isMissing', { names: missing.join(', ') }) : undefined;
}
