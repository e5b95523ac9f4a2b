import { useAreaFormatter } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { getVarietiesSeparatedByCategory } from '../fields/crops';
import { getAllowedFieldActions } from '../fields/hazards';
import type { Field } from '../fields/types';

/** "Apple (MABSD) · Gala, Elstar | Pear · Conference" */
const printCrops = (field: Field): string =>
  Object.entries(getVarietiesSeparatedByCategory(field))
    .map(([category, names]) => `${category} · ${names.join(', ')}`)
    .join(' | ');

/** What a row says about a field, and what the signs on the map say to who can't see them. */
export function useFieldWords() {
  const { t, format } = useIntl();
  const formatArea = useAreaFormatter();
  const today = useCurrentDay();
  const withDay = (text: string, day: string) =>
    text.replace(':value:', format(dayFromApiFormat(day), getDayFormat(DISPLAY_DATE_FORMAT)));
  return (field: Field) => {
    const { reentryAllowedDate: entry, harvestAllowedDate: harvest } = field;
    const { canEntry, canHarvest } = getAllowedFieldActions(field, today);
    const hazards = [
      !canEntry && withDay(t('fields.fieldWarnings.reEntryWarning'), entry!),
      !canHarvest && withDay(t('fields.fieldWarnings.harvestWarning'), harvest!),
    ];
    return {
      name: `${field.name} (${formatArea(field.areaSize)})`,
      crops: printCrops(field),
      hazards: hazards.filter(Boolean).join(', '),
    };
  };
}
