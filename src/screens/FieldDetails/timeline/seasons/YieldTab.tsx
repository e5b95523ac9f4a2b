import { useWeightFormatter } from '@/core/currentFarm';
import { useFieldYields } from '@/farm/fieldEconomics/data';
import type { Field } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { TON_IN_KILOGRAMS } from '@/lib/units';
import { useAddToField } from '../addToField';
import { TabIntro } from '../EmptyTab';
import { TabList, wholeList } from '../TabList';
import { useAmountPerAreaFormatter } from './perArea';
import { SeasonCard } from './SeasonCard';

/** What the field has yielded, season by season */
export function YieldTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const { seasons, ...query } = useFieldYields(field.id);
  const { addHarvest } = useAddToField(field);
  const writeWeight = useWeightFormatter({ limitKg: TON_IN_KILOGRAMS });
  const writePerArea = useAmountPerAreaFormatter();
  return (
    <TabList
      list={wholeList(
        query,
        seasons?.map((season) => ({ ...season, id: season.firstDay })),
      )}
      add={{ label: 'fields.timeline.buttons.addHarvest', onPress: addHarvest }}
      loadingText={t('harvest.loadingText')}
      empty={
        <TabIntro
          title="fields.timeline.tabs.intro.title"
          description="fields.timeline.tabs.intro.description"
          feature="harvest"
        />
      }
      renderRow={(season) => (
        <SeasonCard
          key={season.id} // another season would be open in its place
          season={season}
          writeTotal={writeWeight}
          writePart={writeWeight}
          writePerArea={(amount) => writePerArea(amount, season.areaSize)}
          partsLabel="fields.meta.varieties"
        />
      )}
    />
  );
}
