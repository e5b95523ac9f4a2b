import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useLocationPermissions, useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { OpenTankMixButton } from '@/farm/jobBlocks/OpenTankMixButton';
import { ReviewRequestButtons } from '@/farm/jobBlocks/ReviewRequestButtons';
import { makeJobInput } from '@/farm/jobDraft/input';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { ActiveJobsConfirmationModal } from '@/farm/jobRun/ActiveJobsConfirmationModal';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { ArriveTogether } from '@/ui/feedback/ArriveTogether';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import { RESTING, useScreenRest } from '@/ui/savingScreen';
import { getStartOfWork } from '../date/logic';
import { useRemainingAssignee } from '../people/AssigneeSection';
import { useKeptJob } from '../useKeptJob';
import { getPreviewFacts } from './facts';
import { JobPreviewSummaryButtons } from './JobPreviewSummaryButtons';
import { NewNoteSummary } from './NewNoteSummary';
import { PreviewMeans, PreviewPlaces, PreviewTreatment } from './PreviewBlocks';
import { PreviewConsumption } from './PreviewConsumption';
import { PreviewDates } from './PreviewDates';
import { useEditors } from './useEditors';
import { useFinalActions } from './useFinalActions';

/** The last look at a job before it is made: all that was entered, and what can become of it */
export function JobPreviewSummaryScreen() {
  const { t } = useIntl();
  const { isAdvisor, isSIEXLocation } = useUserData();
  const { canManageFarm } = useLocationPermissions();
  const { id: userId } = useProfile();
  const draft = useJobStore();
  const today = useCurrentDay(0);
  const processing = useScreenRest();
  const editors = useEditors(draft.jobType);
  useKeptJob(true);
  useRemainingAssignee();
  const { activeJobsCount, forgetActiveJobs, planAndShowActiveJobs, ...actions } = useFinalActions();

  // A copied job comes without one, and so does one that was left overnight.
  useEffect(() => {
    const { jobType, dueDate, startDate, setStartDate } = useJobStore.getState();
    if (!startDate) setStartDate(getStartOfWork(jobType, dueDate, getNow()));
  }, [today]);

  const { jobType, customJobType } = draft;
  const { hasTankMix, hasReview } = JOB_TYPES[jobType];
  const facts = getPreviewFacts(draft, { today, userId, isAdvisor });
  const jobInput = makeJobInput(draft, isSIEXLocation);
  const jobTypeName = customJobType?.name ?? t(`jobs.types.${jobType}`);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('jobs.jobSummary.title', { jobTypeName })}
        headerRight={hasTankMix && <OpenTankMixButton jobInput={jobInput} />}
      />
      <ArriveTogether>
        <View {...(processing && RESTING)} style={styles.body}>
          <ScrollView contentContainerStyle={[COLUMN, styles.content]}>
            <PreviewConsumption draft={draft} jobInput={jobInput} />
            <NewNoteSummary comment={draft.comment ?? ''} onEdit={editors.comment} testID="jobComments" />
            <Divider />
            <PreviewDates draft={draft} {...facts} today={today} />
            <Divider />
            <PreviewPlaces draft={draft} editors={editors} />
            {!facts.isJobRecommendation && <PreviewMeans draft={draft} editors={editors} />}
            <PreviewTreatment draft={draft} editors={editors} />
            {hasReview && canManageFarm && (
              <>
                <Divider />
                <ReviewRequestButtons previewReviewerId={draft.reviewerId} setPreviewReviewerId={draft.setReviewerId} />
              </>
            )}
          </ScrollView>
        </View>
        <JobPreviewSummaryButtons {...facts} {...actions} jobType={jobType} jobProcessing={processing} />
      </ArriveTogether>
      <ActiveJobsConfirmationModal
        visible={activeJobsCount > 0}
        close={forgetActiveJobs}
        fieldName={draft.fields[0]?.name}
        activeJobsCount={activeJobsCount}
        isProcessing={processing}
        onJustPlan={actions.scheduleForLater}
        onViewActiveJobs={planAndShowActiveJobs}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  content: { paddingVertical: 8 },
});
