import { useFieldWorkLogHours } from '@/farm/fieldEconomics/data';
import type { Field } from '@/farm/fields/types';
import { useWorkTypeNameGetter } from '@/farm/timesheets/workTypes';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { TabIntro } from '../EmptyTab';
import { TabList, wholeList } from '../TabList';
import { useAmountHoursPerAreaFormatter } from './perArea';
import { SeasonCard } from './SeasonCard';

const writeHours = (hours: number) => separateNumber(hours, 0);

/** The work that went into the field, season by season */
export function WorkLogHoursTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const { seasons, ...query } = useFieldWorkLogHours(field.id);
  const writePerArea = useAmountHoursPerAreaFormatter();
  const { getWorkTypeName } = useWorkTypeNameGetter();
  return (
    <TabList
      list={wholeList(
        query,
        seasons?.map((season) => ({ ...season, id: season.firstDay })),
      )}
      loadingText={t('fields.timeline.hours.loadingText')}
      empty={<TabIntro title="timesheets.intro.title" description="timesheets.intro.description" feature="hours" />}
      renderRow={(season) => (
        <SeasonCard
          key={season.id} // another season would be open in its place
          season={season}
          writeTotal={(amount) => t('labels.hoursFull', { value: writeHours(amount) })}
          writePart={(amount) => t('fields.meta.hours', { value: writeHours(amount) })}
          writePerArea={(amount) => writePerArea(amount, season.areaSize)}
          writeName={getWorkTypeName}
          partsLabel="labels.breakdown"
        />
      )}
    />
  );
}
