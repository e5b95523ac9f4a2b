import { StyleSheet } from 'react-native';
import { JobStatusEnum } from '@/core/schema/enums';
import type { Field } from '@/farm/fields/types';
import { JobItem } from '@/farm/jobs/JobItem';
import { useJobsList } from '@/farm/jobs/lists';
import { useJobNavigator } from '@/farm/jobs/useJobNavigator';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { useAddToField } from './addToField';
import { EmptyTab } from './EmptyTab';
import { TabList } from './TabList';

/** What was done on the field, the latest first */
export function JobsTab({ field }: { field: Field }) {
  const { t } = useIntl();
  const list = useJobsList({ fieldIds: [field.id], jobStatuses: [JobStatusEnum.Completed] });
  const openJob = useJobNavigator(useAppNavigation());
  const { addJob } = useAddToField(field);
  return (
    <TabList
      list={list}
      add={addJob && { label: 'fields.timeline.buttons.addJob', onPress: addJob }}
      loadingText={t('jobs.loadingText')}
      empty={<EmptyTab of="jobs" onPress={addJob} />}
      renderRow={(job) => <JobItem job={job} skipFields onSelect={openJob} style={styles.row} />}
    />
  );
}

const styles = StyleSheet.create({ row: { marginBottom: 8 } });
