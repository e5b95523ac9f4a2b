import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { JobRunStatusEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import { canShowJobConsumptionTable } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { NotificationBadge } from '@/ui/feedback/NotificationBadge';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { InfoIcon } from '@/ui/icons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

type JobRunningHeaderProps = { job: Job; isAssignee: boolean };

export function JobRunningHeader({ job, isAssignee }: JobRunningHeaderProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const log = (
    <ActionButton onPress={() => navigation.navigate('HarvestLogs', { jobId: job.id })}>
      {t('jobs.jobRunning.controls.log')}
    </ActionButton>
  );
  const isGoingOn = job.jobStatus === JobStatusEnum.InProgress || job.jobStatus === JobStatusEnum.Paused;
  const isPressed = useJobTrackingStore(({ run }) => !!run && run.status !== JobRunStatusEnum.New);
  const mix = canShowJobConsumptionTable(job.jobType) && <TankMixButton job={job} isAssignee={isAssignee} />;
  return (
    <AppHeader
      isWide
      // "In progress" would tell a driver who has not pressed "Start" yet that he is recorded.
      title={
        isGoingOn || isPressed
          ? t('jobs.jobRunning.title')
          : (job.customJobType?.name ?? t(`jobs.types.${job.jobType}`))
      }
      headerRight={job.jobType === JobTypeEnum.Harvest ? log : mix}
      safeAreaHorizontal
    />
  );
}

/** Marked for whoever is about to fill his tank, until he has looked at the mix */
function TankMixButton({ job, isAssignee }: JobRunningHeaderProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const [isMarked, setMarked] = useState(isAssignee && job.jobStatus === JobStatusEnum.NotStarted);
  const [firstNote] = job.notes ?? [];
  const open = () => {
    setMarked(false);
    navigation.navigate('SprayCalculatorModal', {
      id: job.id,
      jobComment: firstNote?.account?.id === job.author?.id ? firstNote : null,
      productsImages: job.productsImages,
      jobConsumption: job.jobConsumption,
      jobInput: null,
    });
  };
  return (
    <Touchable
      accessibilityLabel={t('jobs.jobSummary.sprayCalculator.title')}
      onPress={open}
      hitSlop={hitSlop(16)}
      style={styles.mix}
    >
      <InfoIcon color={COLOR_BLACK_87} />
      {isMarked && <NotificationBadge style={styles.badge} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  mix: { marginRight: 8 },
  badge: { position: 'absolute', top: -2, right: -2 },
});
