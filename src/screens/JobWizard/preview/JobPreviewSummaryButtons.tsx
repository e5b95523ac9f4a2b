import { useState } from 'react';
import type { JobTypeEnum } from '@/core/schema/enums';
import { SafetyChecklistModal } from '@/farm/jobBlocks/safetyChecklist/SafetyChecklistModal';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { useIntl } from '@/i18n';
import { FooterBar, FooterBarButton } from '@/ui/controls/footerButtons';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { type ButtonName, getButtons } from './buttons';
import type { PreviewFacts } from './facts';

type JobPreviewSummaryButtonsProps = PreviewFacts & {
  jobType: JobTypeEnum;
  jobProcessing: boolean;
  scheduleForLater: () => void;
  recommendJob: () => void;
  registerCompleted: () => void;
  completeJob: () => void;
  startNotSavedJob: (hasAgreedToSafety: boolean) => void;
};

/** Where the wizard's job becomes a job of the farm */
export function JobPreviewSummaryButtons({
  jobType,
  jobProcessing,
  scheduleForLater,
  recommendJob,
  registerCompleted,
  completeJob,
  startNotSavedJob,
  ...facts
}: JobPreviewSummaryButtonsProps) {
  const { t } = useIntl();
  const checklist = useModalControls();
  const isOtherJobRunning = useJobTrackingStore(({ job }) => job !== null);
  const [pressed, setPressed] = useState<ButtonName>();
  const actions: Record<ButtonName, () => void> = {
    registerCompleted,
    completeJob,
    sendToFarmer: recommendJob,
    saveJob: scheduleForLater,
    planJob: scheduleForLater,
    delegateJob: scheduleForLater,
    startNow: () => (JOB_TYPES[jobType].hasSafetyChecklist ? checklist.open() : startNotSavedJob(false)),
  };
  const names = getButtons(jobType, facts);
  return (
    <FooterBar>
      {names.map((name, index) => (
        <FooterBarButton
          key={name}
          testID={MAIN_BUTTONS.includes(name) ? 'mainButton' : 'secondaryButton'}
          secondary={index < names.length - 1}
          busy={jobProcessing && name === pressed}
          disabled={jobProcessing && name !== pressed}
          greyBecause={name === 'startNow' && isOtherJobRunning ? t('prompts.jobRunningGuard.title') : undefined}
          onPress={() => {
            setPressed(name);
            actions[name]();
          }}
        >
          {t(`jobs.jobSummary.buttons.${name}`)}
        </FooterBarButton>
      ))}
      <SafetyChecklistModal
        visible={checklist.visible}
        close={checklist.close}
        startJob={() => startNotSavedJob(true)}
      />
    </FooterBar>
  );
}

const MAIN_BUTTONS: ButtonName[] = ['sendToFarmer', 'saveJob', 'startNow'];
