import { StyleSheet } from 'react-native';
import { JobRunStatusEnum, JobStatusEnum } from '@/core/schema/enums';
import { useFieldsData } from '@/farm/fields/data';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { useJobFields } from '@/farm/jobs/fieldJobs';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_WHITE, elevation } from '@/ui/theme';

/** Whoever registers what he picked is at work: the run goes on with it. */
export function AddHarvestButton({ job }: { job: Job }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { fieldMap } = useFieldsData();
  // The job doesn't tell since when something grows there: others may have sown behind the combine.
  const fieldsPreselected = useJobFields(job).map((field) => fieldMap[field.id] ?? field);
  const isLoaded = useJobTrackingStore((held) => held.job !== null);
  const register = async () => {
    const { run, startJobRun } = useJobTrackingStore.getState();
    if (job.jobStatus === JobStatusEnum.NotStarted || run?.status === JobRunStatusEnum.Paused) await startJobRun();
    navigation.navigate('RegisterHarvest', {
      fieldsPreselected,
      countingUnit: job.harvestJobType?.countingUnit,
      attachToJob: job.id,
      onDone: () => navigation.navigate('JobRunning', { job }),
    });
  };
  return (
    isLoaded && (
      <AddButton onPress={() => void register()} style={styles.button}>
        {t('jobs.jobRunning.controls.addHarvest')}
      </AddButton>
    )
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-end',
    minHeight: 48,
    borderRadius: 24,
    marginRight: 12,
    marginBottom: 80, // above the button that finds the driver
    backgroundColor: COLOR_WHITE,
    ...elevation(6),
  },
});
