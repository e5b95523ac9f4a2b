import { useState } from 'react';
import { SafetyChecklistModal } from '@/farm/jobBlocks/safetyChecklist/SafetyChecklistModal';
import { useShouldUserAgreeWithJobSafetyChecklist } from '@/farm/jobBlocks/safetyChecklist/data';
import { ActiveJobsConfirmationModal } from '@/farm/jobRun/ActiveJobsConfirmationModal';
import { getActiveJobsFilter } from '@/farm/jobRun/activeJobs';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { type Job, useJobDriver } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { useAppNavigation } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { getButtons } from './buttons';
import type { useCompleteJob } from './useCompleteJob';

type JobSummaryButtonsProps = ReturnType<typeof useCompleteJob> & {
  job: Job;
  jobProcessing: boolean;
  startJob: (hasAgreedToSafety: boolean) => void;
  acceptJob: () => void;
  declineJob: () => void;
};

/** What happens with a job next */
export function JobSummaryButtons({
  job,
  jobProcessing,
  startJob,
  completeJob,
  acceptJob,
  declineJob,
  activeJobsCount,
  forgetActiveJobs,
}: JobSummaryButtonsProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const checklist = useModalControls();
  const isChecklistDue = useShouldUserAgreeWithJobSafetyChecklist(job);
  const { isCurrentUserAssigned } = useJobDriver(job);
  const runningId = useJobTrackingStore(({ currentJobData }) => currentJobData.jobId);
  const [pressed, setPressed] = useState<string>();
  const start = () => (isChecklistDue ? checklist.open() : startJob(false));
  const actions = {
    decline: declineJob,
    accept: acceptJob,
    completeJob,
    startNow: start,
    resumeNow: start,
    viewProgress: start,
  };
  const [field] = job.fields ?? [];
  return (
    <FooterBar>
      {getButtons(job.jobStatus, isCurrentUserAssigned).map((name, index) => {
        const isBusy = jobProcessing && name === pressed;
        // One job at a time is on the live screen.
        const isTaken = index === 1 && runningId !== '' && runningId !== job.id;
        return (
          <FooterBarButton
            key={name}
            secondary={index === 0}
            busy={isBusy}
            disabled={jobProcessing && !isBusy}
            greyBecause={isTaken ? t('prompts.jobRunningGuard.title') : undefined}
            onPress={() => {
              setPressed(name);
              actions[name]();
            }}
          >
            {t(`jobs.jobSummary.buttons.${name}`)}
          </FooterBarButton>
        );
      })}
      <SafetyChecklistModal visible={checklist.visible} close={checklist.close} startJob={() => startJob(true)} />
      <ActiveJobsConfirmationModal
        visible={activeJobsCount > 0}
        close={forgetActiveJobs}
        fieldName={field?.name ?? undefined}
        activeJobsCount={activeJobsCount}
        isProcessing={jobProcessing}
        onViewActiveJobs={() => navigation.navigate('Jobs', { filters: getActiveJobsFilter(field?.id) })}
      />
    </FooterBar>
  );
}
