import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useProfile } from '@/core/profile';
import { JobStatusEnum } from '@/core/schema/enums';
import { JobMenu } from '@/farm/jobBlocks/JobMenu';
import { type Job, useIrrigationJobBasedOnRole, useJobDriver } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { useMarkJobAsSeen } from '@/notifications/useMarkJobAsSeen';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useScreenRest } from '@/ui/savingScreen';
import { getJobDay } from './logic';
import {
  IrrigationJobCommentPallet,
  IrrigationJobDatePallet,
  IrrigationJobDurationPallet,
  IrrigationJobMembersPallet,
  IrrigationJobProductsPallet,
  IrrigationJobSequencePallet,
  IrrigationJobWaterPallet,
  IrrigationJobZonePallet,
} from './pallets';
import { useIrrigationActions, useIrrigationEditors } from './useIrrigationActions';

/** All that is known of an irrigation job. A tapped message brings another one to the page that is open. */
export const IrrigationJobSummaryScreen = ({ route: { params }, navigation }: ScreenProps<'IrrigationJobSummary'>) => (
  <IrrigationJob key={params.jobId} jobId={params.jobId} navigation={navigation} />
);

type Navigation = Pick<ScreenProps<'IrrigationJobSummary'>, 'navigation'>;

function IrrigationJob({ jobId, ...rest }: { jobId: string } & Navigation) {
  const { t } = useIntl();
  const { job, loading, error, refetch } = useIrrigationJobBasedOnRole(jobId);
  useKeepFresh(refetch);
  useMarkJobAsSeen(job);
  if (job) return <LoadedJob {...rest} job={job} readJob={refetch} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('jobs.types.IRRIGATE_FERTIGATE')} />
      {loading || error ? (
        <ScreenLoader title={t('jobs.loadingText')} error={error} onRetry={refetch} />
      ) : (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      )}
    </SafeScreenContainer>
  );
}

function LoadedJob({ job, readJob, navigation }: Navigation & { job: Job; readJob: () => Promise<Job | null> }) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { isAdvisor } = useUserData();
  const profileId = useProfile().id;
  const { isCurrentUserAssigned } = useJobDriver(job);
  const editors = useIrrigationEditors(job, readJob);
  const ifManaged = (edit: () => void) => (canManageFarm ? edit : undefined);
  const canComment = isCurrentUserAssigned || isAdvisor || job.author?.id === profileId;
  const canChange = canManageFarm && job.jobStatus !== JobStatusEnum.InProgress;
  const isDeclined = job.jobStatus === JobStatusEnum.Canceled; // given all the same, those who manage the farm complete it
  const hasFooter = job.jobStatus !== JobStatusEnum.Completed && !isAdvisor && (canManageFarm || !isDeclined);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('jobs.types.IRRIGATE_FERTIGATE')}
        headerRight={
          <JobMenu
            job={job}
            rights={{ canDuplicate: canChange, canDelete: canChange }}
            duplicate={editors.duplicate}
            readJob={readJob}
          />
        }
      />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
        <IrrigationJobWaterPallet job={job} onPress={ifManaged(editors.editDurations)} />
        <IrrigationJobProductsPallet job={job} onPress={ifManaged(editors.editProducts)} />
        <IrrigationJobCommentPallet
          job={job}
          onPress={canComment ? () => navigation.navigate('JobNotes', { job, autoFocus: true }) : undefined}
        />
        <View style={styles.pair}>
          <IrrigationJobDurationPallet job={job} onPress={ifManaged(editors.editDurations)} />
          <IrrigationJobDatePallet
            job={job}
            onPress={ifManaged(() => editors.editDate(dayToApiFormat(getJobDay(job) ?? getNow())))}
          />
        </View>
        <IrrigationJobMembersPallet job={job} onPress={ifManaged(editors.editAssignee)} />
        <IrrigationJobSequencePallet job={job} />
        <IrrigationJobZonePallet job={job} onPress={ifManaged(editors.editZones)} />
      </ScrollView>
      {hasFooter && <IrrigationJobControlsSummary job={job} readJob={readJob} />}
    </SafeScreenContainer>
  );
}

/** What happens with the job next */
function IrrigationJobControlsSummary({ job, readJob }: { job: Job; readJob: () => Promise<Job | null> }) {
  const { t } = useIntl();
  const { accept, complete, decline } = useIrrigationActions(job, readJob);
  const isSaving = useScreenRest();
  const [pressed, setPressed] = useState<string>();
  const getButton = (label: string, action: () => void) => ({
    busy: isSaving && pressed === label,
    disabled: isSaving && pressed !== label,
    onPress() {
      setPressed(label);
      action();
    },
    children: label,
  });
  return (
    <FooterBar>
      {job.jobStatus === JobStatusEnum.Draft ? (
        <>
          <FooterBarButton secondary {...getButton(t('jobs.jobSummary.buttons.decline'), decline)} />
          <FooterBarButton {...getButton(t('jobs.jobSummary.buttons.accept'), accept)} />
        </>
      ) : (
        <FooterBarButton secondary {...getButton(t('labels.completed'), complete)} />
      )}
    </FooterBar>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  gone: { flex: 1 },
});
