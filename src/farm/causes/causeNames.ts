import type { Translate } from '@/i18n';

/** "Causes: Aphids, Mildew" */
export function getTreatmentCausesList(
  causes: readonly { name: string }[] | null | undefined,
  t: Translate,
  withTitle = true,
): string {
  const names = causes?.length ? causes.map(({ name }) => name).join(', ') : t('causes.noCausesFound');
  return withTitle ? `${t('causes.title')}: ${names}` : names;
}
