import { ScrollView, StyleSheet, View } from 'react-native';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobStatusEnum } from '@/core/schema/enums';
import { OpenTankMixButton } from '@/farm/jobBlocks/OpenTankMixButton';
import { JobMenu } from '@/farm/jobBlocks/JobMenu';
import { type Job, useJobBasedOnRole } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useAsLeft } from '@/farm/jobs/presses';
import { useIntl } from '@/i18n';
import { useMarkJobAsSeen } from '@/notifications/useMarkJobAsSeen';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { getShownBlocks } from './blocks';
import { JobSummaryButtons } from './footer/JobSummaryButtons';
import { DOSE_LASTS_MS } from './page';
import { type LendJobStore, useLentJobStore } from './useJobEditors';
import { usePage } from './usePage';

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
  useKeepFresh(refetch, { everyMs: job?.jobStatus === JobStatusEnum.Completed ? undefined : DOSE_LASTS_MS });
  useMarkJobAsSeen(job, job ? getOpeningNotes(job) : undefined);
  const lendStore = useLentJobStore();
  if (job) return <LoadedJob job={job} readJob={refetch} lendStore={lendStore} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader />
      {loading || error ? (
        <ScreenLoader title={t('jobs.loadingText')} error={error} onRetry={refetch} />
      ) : (
        <NoData style={styles.gone}>{t('labels.noData')}</NoData>
      )}
    </SafeScreenContainer>
  );
}

type LoadedJobProps = { job: Job; readJob: () => Promise<Job | null>; lendStore: LendJobStore };

function LoadedJob({ job: held, readJob, lendStore }: LoadedJobProps) {
  const { t } = useIntl();
  const job = useAsLeft(held);
  const { page, ...actions } = usePage(job, readJob, lendStore);
  const { rights, editors, processing } = page;
  const { id, productsImages, jobConsumption, customJobType, jobType } = job;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('jobs.jobSummary.title', { jobTypeName: customJobType?.name ?? t(`jobs.types.${jobType}`) })}
        sideSize={88}
        headerRight={
          <>
            {JOB_TYPES[jobType].hasTankMix && <OpenTankMixButton {...{ id, productsImages, jobConsumption }} />}
            <JobMenu job={job} rights={rights} duplicate={editors.duplicate} readJob={readJob} />
          </>
        }
      />
      <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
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
        <JobSummaryButtons {...actions} job={job} jobProcessing={processing} acceptJob={editors.accept} />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ content: { paddingVertical: 8 }, gone: { flex: 1 } });
