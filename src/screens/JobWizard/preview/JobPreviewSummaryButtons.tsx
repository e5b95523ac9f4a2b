import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { JobTypeEnum } from '@/core/schema/enums';
import { SafetyChecklistModal } from '@/farm/jobBlocks/safetyChecklist/SafetyChecklistModal';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import { useIntl } from '@/i18n';
import { FOOTER_ACTION_BUTTON_HEIGHT, FooterButton } from '@/ui/controls/footerButtons';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { type ButtonName, getButtons } from './buttons';
import type { PreviewFacts } from './facts';

type JobPreviewSummaryButtonsProps = PreviewFacts & {
  jobType: JobTypeEnum;
  jobProcessing: boolean;
  scheduleForLater: () => void;
  recommendJob: () => void;
  createAndCompleteJob: () => void;
  startNotSavedJob: (hasAgreedToSafety: boolean) => void;
};

/** Where the wizard's job becomes a job of the farm */
export function JobPreviewSummaryButtons({
  jobType,
  jobProcessing,
  scheduleForLater,
  recommendJob,
  createAndCompleteJob,
  startNotSavedJob,
  ...facts
}: JobPreviewSummaryButtonsProps) {
  const { t } = useIntl();
  const checklist = useModalControls();
  const isOtherJobRunning = useJobTrackingStore(({ job }) => job !== null);
  const [pressed, setPressed] = useState<ButtonName>();
  const actions: Record<ButtonName, () => void> = {
    registerCompleted: createAndCompleteJob,
    completeJob: createAndCompleteJob,
    sendToFarmer: recommendJob,
    saveJob: scheduleForLater,
    planJob: scheduleForLater,
    delegateJob: scheduleForLater,
    startNow: () => (JOB_TYPES[jobType].hasSafetyChecklist ? checklist.open() : startNotSavedJob(false)),
  };
  const names = getButtons(jobType, facts);
  return (
    <View style={styles.bar}>
      {names.map((name, index) => (
        <FooterButton
          key={name}
          testID={MAIN_BUTTONS.includes(name) ? 'mainButton' : 'secondaryButton'}
          secondary={index < names.length - 1}
          busy={jobProcessing && name === pressed}
          disabled={(jobProcessing && name !== pressed) || (name === 'startNow' && isOtherJobRunning)}
          onPress={() => {
            setPressed(name);
            actions[name]();
          }}
          style={styles.button}
        >
          {t(`jobs.jobSummary.buttons.${name}`)}
        </FooterButton>
      ))}
      <SafetyChecklistModal
        visible={checklist.visible}
        close={checklist.close}
        startJob={() => startNotSavedJob(true)}
      />
    </View>
  );
}

const MAIN_BUTTONS: ButtonName[] = ['sendToFarmer', 'saveJob', 'startNow'];

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderTopColor: COLOR_BLACK_12,
  },
  button: { flex: 1, minHeight: FOOTER_ACTION_BUTTON_HEIGHT, paddingVertical: 0, paddingHorizontal: 4 },
});
