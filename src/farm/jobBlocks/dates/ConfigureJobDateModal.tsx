import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { AppText } from '@/ui/AppText';
import type { CalendarHandle } from '@/ui/forms/calendar/Calendar';
import { DatePickerModal } from '@/ui/forms/calendar/DatePickerModal';
import { ActionButton } from '@/ui/headers/buttons';
import { COLOR_ERROR, COLOR_YELLOW_WARNING_17 } from '@/ui/theme';
import { useFieldJobsForSowPlant } from '../../jobs/fieldJobs';
import { checkSowPlantEditability, DEFAULT_SOW_PLANT_EDITABILITY } from '../../jobs/sowPlantDates';
import { getCalendarLimits } from './calendarLimits';

type ConfigureJobDateModalProps = {
  /** "2026-05-03" */
  date: string;
  onSave: (day: string) => void;
  visible: boolean;
  onRequestClose: () => void;
  jobType: JobTypeEnum;
  /** These three belong to a saved job. */
  jobStatus?: JobStatusEnum;
  jobId?: string;
  /** The job's first field */
  fieldId?: string;
};

/** Gives a job another day. */
export function ConfigureJobDateModal({
  date,
  onSave,
  visible,
  onRequestClose,
  jobType,
  jobStatus,
  jobId,
  fieldId,
}: ConfigureJobDateModalProps) {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  const currentDay = useCurrentDay();
  const [today, setToday] = useState(currentDay);
  if (!visible && today !== currentDay) setToday(currentDay); // while it is open, other limits would undo what was picked
  const isDone = jobStatus === JobStatusEnum.Completed;
  const isSown = isDone && jobType === JobTypeEnum.SowPlant;
  const { jobs, loading, error } = useFieldJobsForSowPlant(isSown ? fieldId : undefined);
  const isKnown = !loading && !error;
  const editability = jobId && isKnown ? checkSowPlantEditability(date, jobs, jobId) : DEFAULT_SOW_PLANT_EDITABILITY;
  const limits = getCalendarLimits({ jobType, jobStatus, isAdvisor, today, editability });

  const calendar = useRef<CalendarHandle>(null);
  useEffect(() => {
    if (!visible) return;
    const frame = requestAnimationFrame(() => calendar.current?.resetDate(date));
    return () => cancelAnimationFrame(frame);
  }, [visible, date, limits.disabledTo, limits.disabledFrom]);

  const save = (day: string) => {
    onSave(day);
    onRequestClose();
  };
  return (
    <DatePickerModal
      visible={visible}
      onRequestClose={onRequestClose}
      title={t(isDone ? 'jobs.configureJobDate.completedSubtitle' : 'jobs.configureJobDate.newSubtitle')}
      onSubmit={save}
      renderHeaderRight={(submit) => (
        <ActionButton onPress={submit} disabled={isSown && !isKnown}>
          {t('labels.save')}
        </ActionButton>
      )}
      notice={
        isSown &&
        !loading &&
        !editability.canEdit && (
          <View style={styles.notice}>
            <AppText style={styles.noticeText}>{t('jobs.sowPlant.completedDateRestriction')}</AppText>
          </View>
        )
      }
      calendarProps={{ ref: calendar, initialDates: { startDate: date, endDate: null }, ...limits }}
    />
  );
}

const styles = StyleSheet.create({
  notice: { margin: 16, padding: 12, borderRadius: 8, backgroundColor: COLOR_YELLOW_WARNING_17 },
  noticeText: { fontSize: 14, lineHeight: 20, color: COLOR_ERROR },
});
