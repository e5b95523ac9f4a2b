import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationsContext, useUserData } from '@/core/currentFarm';
import { keyOfPart } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import { getChosenWorkers, NOBODY } from '@/farm/teams/choice';
import { useTeamsData } from '@/farm/teams/data';
import type { WorkerRef } from '@/farm/teams/people';
import { WorkerList } from '@/farm/teams/WorkerList';
import { useOpenClockIns, useReadOpenClockIns } from '@/farm/timesheets/clockIns';
import { useClockInTimesheets } from '@/farm/timesheets/data';
import { toMinute } from '@/farm/timesheets/days';
import { getNow } from '@/lib/farmCalendar';
import { isClockedIn } from '@/farm/timesheets/worker';
import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { noop } from '@/lib/values';
import { onAppStateChange } from '@/platform/appState';
import { AppText } from '@/ui/AppText';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';
import { getTimeFormat } from '@/ui/timeFormat';
import { COLOR_BLACK_60, COLOR_MAIN, COLOR_ORANGE_12 } from '@/ui/theme';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { ClockNotice } from '../ClockNotice';
import { useNamedOverlaps } from '../useNamedOverlaps';
import { useTellDone } from '../useTellDone';

/** Starts the clock for the user, his colleagues and the crews. */
export function ClockInScreen({ navigation }: ScreenProps<'ClockIn'>) {
  const { t, format } = useIntl();
  const { isManager } = useUserData();
  const [startTime, setStartTime] = useState(() => toMinute(getNow())); // the minute that is shown is the one that counts
  const [comment, setComment] = useState('');
  const [choice, setChoice] = useState(NOBODY);
  useFormGuard({ choice, comment });

  const today = dateFromApiFormat(startTime);
  const clockIns = useOpenClockIns();
  const isIgnored = (worker: WorkerRef) => isClockedIn(clockIns, worker, today, today);
  const people = getChosenWorkers(choice, useTeamsData().teams, isIgnored);
  // On a shared tablet, somebody else may have left the form open last evening.
  const lookAnew = useEffectEvent(() => people.length === 0 && setStartTime(toMinute(getNow())));
  useEffect(() => onAppStateChange((state) => state === 'active' && lookAnew()), []);

  const { save } = useSave();
  const clockIn = useClockInTimesheets();
  const readClockIns = useReadOpenClockIns();
  const tellDone = useTellDone();
  const nameOverlaps = useNamedOverlaps(setChoice);
  const submit = () =>
    save(
      async (key) => {
        const input = people.map((worker) => ({ ...worker, startTime, comment }));
        // Others who are chosen after a failure are clocked in beside these, not in their place.
        const crew = people.map(({ teamLeadId, teamMemberId = teamLeadId }) => teamMemberId).join();
        try {
          await nameOverlaps(input.length, () => clockIn({ input }, keyOfPart(key, crew)));
        } catch (error) {
          await readClockIns().catch(noop); // whoever is clocked in by now turns grey, and holds up nobody
          throw error;
        }
      },
      'errors.clockInTimesheet.message',
      () => {
        tellDone('clockedIn', people.length, startTime);
        navigation.popToTop();
      },
    );

  return (
    <FormScreen
      title={t('timesheets.clockIn.title')}
      action={{ label: t('labels.submit'), onPress: submit }}
      contentStyle={styles.content}
    >
      <FarmNotice />
      <View style={styles.form}>
        <ClockNotice />
        <AppText style={styles.time}>{format(dateFromApiFormat(startTime), getTimeFormat())}</AppText>
        <AppText style={styles.day}>{format(dateFromApiFormat(startTime), 'cccc, d MMMM')}</AppText>
        <WorkerList
          isMissing={people.length === 0}
          choice={choice}
          onChange={setChoice}
          teamPickerLabel={t('timesheets.clockIn.teamPicker.label')}
          pickerTitle={t('timesheets.clockIn.teamPicker.title')}
          shouldIgnoreWorker={isIgnored}
          tellWhyNot={() => t('timesheets.clockIn.teamPicker.ignoreLabel')}
          showAllEmployees={isManager}
        />
        <InputOutlined multiline label={t('timesheets.clockIn.comment')} value={comment} onChangeText={setComment} />
      </View>
    </FormScreen>
  );
}

/** Which farm the hours are for, to those who have several */
function FarmNotice() {
  const { t } = useIntl();
  const { name } = useLocation();
  if ((useLocationsContext()?.userLocations ?? []).length < 2) return null;
  return (
    <AppText style={styles.notice}>
      {t('timesheets.clockIn.selectedFarmHint')}{' '}
      <AppText weight="bold" style={styles.farm}>
        {name}
      </AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({
  content: { padding: 0 },
  form: { padding: 16 },
  notice: { paddingHorizontal: 16, paddingVertical: 12, textAlign: 'center', backgroundColor: COLOR_ORANGE_12 },
  farm: { color: COLOR_MAIN },
  time: { marginTop: 16, fontSize: 56, textAlign: 'center' },
  day: { marginBottom: 24, fontSize: 16, textAlign: 'center', color: COLOR_BLACK_60 },
});
