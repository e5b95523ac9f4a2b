import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum, JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { OpenTankMixButton } from '@/farm/jobBlocks/OpenTankMixButton';
import { useCancelNotStartedJob } from '@/farm/jobs/changes';
import { type Job, useJobAuthor, useJobBasedOnRole, useOptimizedJobTrack } from '@/farm/jobs/data';
import { useFieldJobsForSowPlant } from '@/farm/jobs/fieldJobs';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { checkSowPlantEditability } from '@/farm/jobs/sowPlantDates';
import { useIntl } from '@/i18n';
import { useMarkJobAsSeen } from '@/notifications/useMarkJobAsSeen';
import { askToConfirm } from '@/ui/askToConfirm';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { Divider, SafeScreenContainer } from '@/ui/layout';
import { type ScreenProps, useAppNavigation } from '@/ui/navigation';
import { useScreenRest } from '@/ui/savingScreen';
import { getShownBlocks } from './blocks';
import { JobSummaryButtons } from './footer/JobSummaryButtons';
import { useCompleteJob } from './footer/useCompleteJob';
import { useStartJob } from './footer/useStartJob';
import { JobMenu } from './JobMenu';
import type { Page } from './page';
import { getRights } from './rights';
import { getShownStart, getStats, getWorkingTimes } from './times';
import { useJobEditors } from './useJobEditors';

/** All that is known of a job. A tapped message brings another one to the page that is open. */
export const JobSummaryScreen = ({ route: { params } }: ScreenProps<'JobSummary'>) => (
  <JobSummary key={params.jobId} jobId={params.jobId} />
);

/** What whoever has planned the job says with it is read together with it. */
const getOpeningNotes = ({ jobStatus, notes, author }: Job): string[] => {
  const [first, ...others] = notes ?? [];
  const isOpening = jobStatus === JobStatusEnum.NotStarted && others.length === 0 && first?.account?.id === author?.id;
  return first && isOpening ? [first.id] : [];
};

function JobSummary({ jobId }: { jobId: string }) {
  const { t } = useIntl();
  const { job, loading, error, refetch } = useJobBasedOnRole(jobId);
  useKeepFresh(refetch);
  useMarkJobAsSeen(job, job ? getOpeningNotes(job) : undefined);
  if (job) return <LoadedJob job={job} readJob={refetch} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader />
      <ScreenLoader title={t('jobs.loadingText')} error={error ?? !loading} onRetry={refetch} />
    </SafeScreenContainer>
  );
}

/** Others than farmers and managers don't know the author's role, nor the work after a sowing: they change neither. */
function useRights(job: Job) {
  const viewer = { id: useProfile().id, ...useLocationPermissions(), ...useUserData() };
  const author = useJobAuthor(job);
  const isSown = job.jobType === JobTypeEnum.SowPlant && job.jobStatus === JobStatusEnum.Completed;
  const { jobs, loading, error } = useFieldJobsForSowPlant(isSown ? job.fields?.[0]?.id : undefined);
  const editability =
    isSown && !loading && !error ? checkSowPlantEditability(job.completedDate, jobs, job.id) : undefined;
  const isAuthorAdvisor = author?.accountRole === AccountRoleEnum.Advisor;
  return { author, rights: getRights(job, viewer, { isAuthorAdvisor, editability }) };
}

function useTracks(jobId: string) {
  const { trackRaw, runStatusHistory, loading, refetch } = useOptimizedJobTrack(jobId);
  useKeepFresh(refetch); // it may have been run meanwhile
  return { trackRaw, runStatusHistory, loading, readTracks: async () => (await refetch()).data?.job ?? {} };
}

type LoadedJobProps = { job: Job; readJob: () => Promise<Job | null> };

function LoadedJob({ job, readJob }: LoadedJobProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { isImperialUnitSystem } = useLocation();
  const processing = useScreenRest();
  const { author, rights } = useRights(job);
  const { readTracks, ...tracks } = useTracks(job.id);
  const editors = useJobEditors(job);
  const [openedAt] = useState(() => new Date());
  const [pickedStart, pickStart] = useState<Date>();

  const startJob = useStartJob(job);
  const completion = useCompleteJob(job, {
    readJob,
    readTracks,
    getTimes: (latest, latestTracks) =>
      getWorkingTimes(latest, latestTracks, getShownStart(latest, openedAt, pickedStart) ?? openedAt, new Date()),
  });
  const cancelJob = useCancelNotStartedJob();
  const { save } = useSave();
  const decline = () =>
    save(
      () => cancelJob({ jobId: job.id }),
      'errors.declineJob.message',
      () => navigation.navigate('Jobs', { filters: {} }),
    );

  const page: Page = {
    job,
    isDone: job.jobStatus === JobStatusEnum.Completed,
    rights,
    author,
    tracks,
    stats: getStats(tracks, isImperialUnitSystem),
    start: getShownStart(job, openedAt, pickedStart),
    pickStart,
    editors,
    processing,
  };
  const { id, productsImages, jobConsumption, customJobType, jobType } = job;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('jobs.jobSummary.title', { jobTypeName: customJobType?.name ?? t(`jobs.types.${jobType}`) })}
        hasBottomBorder
        sideSize={88}
        headerRight={
          <>
            {JOB_TYPES[jobType].hasTankMix && <OpenTankMixButton {...{ id, productsImages, jobConsumption }} />}
            <JobMenu jobId={id} rights={rights} duplicate={editors.duplicate} readJob={readJob} />
          </>
        }
      />
      <ScrollView contentContainerStyle={styles.content}>
        {getShownBlocks(page).map((group, index) => (
          <View key={group[0].name}>
            {index > 0 && <Divider />}
            {group.map(({ name, Block }) => (
              <Block key={name} {...page} />
            ))}
          </View>
        ))}
      </ScrollView>
      {rights.canAct && (
        <JobSummaryButtons
          {...completion}
          job={job}
          jobProcessing={processing}
          startJob={startJob}
          acceptJob={editors.accept}
          declineJob={() => askToConfirm('declineJob', decline)}
        />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: 8 } });
