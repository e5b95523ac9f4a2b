import { getAllowedFieldActions } from '@/farm/fields/hazards';
import { useFieldsData } from '@/farm/fields/data';
import { useKeepWaitingDays } from '@/farm/fields/useKeepWaitingDays';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT } from '@/lib/dates';
import { getDayFormat } from '@/lib/farmCalendar';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { Notice } from '@/ui/feedback/Notice';
import { formatWarningMessage } from '@/ui/formatWarningMessage';
import type { HarvestField } from './draft';

/** Tells who picks today on a field that was sprayed lately from when on its harvest may be eaten. */
export function ClosedNotice({ fields }: { fields: readonly HarvestField[] }) {
  const { t, format } = useIntl();
  const { fieldMap } = useFieldsData();
  const today = useCurrentDay();
  useKeepWaitingDays();
  const days = fields.flatMap(({ id }) => {
    const field = fieldMap[id];
    return field?.harvestAllowedDate && !getAllowedFieldActions(field, today).canHarvest
      ? field.harvestAllowedDate
      : [];
  });
  const last = days.sort().at(-1);
  return (
    last && (
      <Notice style={{ marginTop: -12, marginBottom: 24 }}>
        {formatWarningMessage(t('fields.fieldWarnings.harvestWarning'), [
          format(dayFromApiFormat(last), getDayFormat(DISPLAY_DATE_FORMAT)),
        ])}
      </Notice>
    )
  );
}
