import { getAllowedFieldActions } from '@/farm/fields/hazards';
import type { Field } from '@/farm/fields/types';
import { type TextKey, useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { FieldHazardIcon } from '@/map';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { AppText } from '@/ui/AppText';
import { formatWarningMessage } from '@/ui/formatWarningMessage';
import { InfoTooltip } from '@/ui/overlays/InfoTooltip';

/** Until when nobody may enter or harvest the field; nothing while both are allowed */
export function FieldHazardSign({ field }: { field: Field }) {
  const { t, format } = useIntl();
  const { canEntry, canHarvest } = getAllowedFieldActions(field, useCurrentDay());
  const warnings: [TextKey, string | null | false][] = [
    ['fields.fieldWarnings.reEntryWarning', !canEntry && field.reentryAllowedDate],
    ['fields.fieldWarnings.harvestWarning', !canHarvest && field.harvestAllowedDate],
  ];
  const shown = warnings.flatMap(([text, day]) => (day ? [{ text, day }] : []));
  if (shown.length === 0) return null;
  return (
    <InfoTooltip
      icon={<FieldHazardIcon />}
      placement="top"
      text={shown.map(({ text, day }) => (
        <AppText key={text}>
          {formatWarningMessage(t(text), [format(dayFromApiFormat(day), getDayFormat(DISPLAY_DATE_FORMAT))])}
        </AppText>
      ))}
      style={{ width: 48, height: 40, marginLeft: 'auto' }}
    />
  );
}
