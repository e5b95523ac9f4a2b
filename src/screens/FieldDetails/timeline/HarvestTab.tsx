import { StyleSheet } from 'react-native';
import { useSeasonLabelsInjector } from '@/core/currentFarm';
import type { Field } from '@/farm/fields/types';
import { type Harvest, useHarvestPaginated } from '@/farm/harvests/data';
import { HarvestItem } from '@/farm/harvests/HarvestItem';
import { useIntl } from '@/i18n';
import { withSeasonLabels } from '@/ui/feedback/SeasonLabel';
import { useAppNavigation } from '@/ui/navigation';
import { useAddToField } from './addToField';
import { EmptyTab } from './EmptyTab';
import { TabList } from './TabList';

/** What was picked on the field, the latest first, under the season of each */
export function HarvestTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const list = useHarvestPaginated({ fieldIds: [field.id] });
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { addHarvest } = useAddToField(field);
  return (
    <TabList
      list={{ ...list, rows }}
      add={{ label: 'fields.timeline.buttons.addHarvest', onPress: addHarvest }}
      loadingText={t('harvest.loadingText')}
      empty={<EmptyTab of="harvest" onPress={addHarvest} />}
      {...withSeasonLabels((harvest: Harvest) => (
        <HarvestItem
          harvest={harvest}
          onPress={() => navigation.navigate('HarvestSummary', { harvest })}
          style={styles.row}
        />
      ))}
    />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 8 } });
