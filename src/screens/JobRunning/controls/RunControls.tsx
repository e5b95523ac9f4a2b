import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { JobTypeEnum } from '@/core/schema/enums';
import { ActiveJobsConfirmationModal } from '@/farm/jobRun/ActiveJobsConfirmationModal';
import { getActiveJobsFilter } from '@/farm/jobRun/activeJobs';
import { useJobTrackingStore } from '@/farm/jobRun/store';
import type { Job } from '@/farm/jobs/data';
import type { JobsFilterValues } from '@/farm/jobs/filters';
import { useIntl } from '@/i18n';
import { AppButton } from '@/ui/controls/buttons';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_MAIN, COLOR_MAIN_12, COLOR_WHITE } from '@/ui/theme';
import { noteNewFront } from '@/ui/touch/newFront';
import { hitSlop } from '@/ui/touch/hitSlop';
import { useIsLow } from '@/ui/windowSize';
import { getRunButtons, type RunButtonName } from '../logic';
import { ConfirmFinishJobModal } from './ConfirmFinishJobModal';
import { useFinishRun } from './useFinishRun';

type RunControlsProps = { job: Job; isAssignee: boolean; isReading: boolean; update: () => void };

/** Starts, pauses and finishes the job, or reads again how it goes. */
export function RunControls({ job, isAssignee, isReading, update }: RunControlsProps) {
  const navigation = useAppNavigation();
  const run = useJobTrackingStore((state) => state.run);
  const isProcessing = useJobTrackingStore(({ processing }) => processing);
  const finishing = useFinishRun(job);
  const [pressed, setPressed] = useState<RunButtonName>();
  const isBusy = isReading || isProcessing || finishing.isChecking;
  const [field] = job.fields ?? [];

  const start = () => void useJobTrackingStore.getState().startJobRun();
  /** The job rests, and does not hold up those that he goes to: only one at a time is on this screen. */
  const leaveFor = (filters: Partial<JobsFilterValues>) => {
    useJobTrackingStore.getState().clearCurrentJobData();
    navigation.navigate('Jobs', { filters });
  };
  const actions: Record<RunButtonName, () => void> = {
    start,
    resume: start,
    pause: () => void useJobTrackingStore.getState().stopJobRun(),
    save: () => leaveFor({}),
    finish: finishing.ask,
    update,
  };
  const buttons = getRunButtons(job, run, isAssignee);
  const shown = buttons.join();
  useEffect(() => noteNewFront(pressed && NEW_BUTTON_MS), [shown]); // who comes from another screen sees what is new
  return (
    <View style={[styles.row, useIsLow() && styles.lowRow]}>
      {buttons.map((name) => (
        <RoundButton
          key={name}
          name={name}
          busy={isBusy && name === pressed}
          disabled={isBusy && name !== pressed}
          onPress={() => {
            setPressed(name);
            actions[name]();
          }}
        />
      ))}
      <ConfirmFinishJobModal
        visible={finishing.dialog.visible}
        comment={finishing.comment}
        onChangeComment={finishing.setComment}
        onRequestClose={finishing.dialog.close}
        onRequestConfirm={finishing.finish}
      />
      {job.jobType === JobTypeEnum.SowPlant && (
        <ActiveJobsConfirmationModal
          visible={finishing.activeJobsCount > 0}
          close={finishing.forgetActiveJobs}
          fieldName={field?.name ?? undefined}
          activeJobsCount={finishing.activeJobsCount}
          isProcessing={isBusy}
          onViewActiveJobs={() => leaveFor(getActiveJobsFilter(field?.id))}
        />
      )}
    </View>
  );
}

/** After a slow answer "Pause" stands where "Start" was: who has pressed once more drives off, and must be recorded. */
const NEW_BUTTON_MS = 1500;
const OUTLINED: readonly RunButtonName[] = ['pause', 'resume', 'update'];

type RoundButtonProps = { name: RunButtonName; busy: boolean; disabled: boolean; onPress: () => void };

function RoundButton({ name, ...rest }: RoundButtonProps) {
  const { t } = useIntl();
  const isOutlined = OUTLINED.includes(name);
  return (
    <AppButton
      {...rest}
      hitSlop={hitSlop(12)}
      underlayColor={isOutlined ? COLOR_MAIN_12 : undefined}
      style={[styles.button, isOutlined && styles.outlined]}
      textStyle={[styles.label, isOutlined && styles.outlinedLabel]}
    >
      {t(`jobs.jobRunning.controls.${name}`)}
    </AppButton>
  );
}

const SIZE = 72;
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 40, marginVertical: 12 },
  lowRow: { marginVertical: 4 },
  button: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: 2,
    borderColor: COLOR_MAIN,
    paddingHorizontal: 0,
    paddingVertical: 0,
  },
  outlined: { backgroundColor: COLOR_WHITE },
  label: { fontSize: 15 },
  outlinedLabel: { color: COLOR_MAIN },
});
