import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum } from '@/core/schema/enums';
import { MONTHS_BACK } from '@/farm/jobBlocks/dates/calendarLimits';
import { useCreateIrrigationJob } from '@/farm/jobs/changes';
import { useLocationMembers } from '@/farm/members';
import { useIntl } from '@/i18n';
import { dayToApiFormat } from '@/lib/dates';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { FormScreen } from '@/ui/FormScreen';
import { Calendar } from '@/ui/forms/calendar/Calendar';
import { useCalendarState } from '@/ui/forms/calendar/useCalendarState';
import type { RouteName, ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { makeIrrigationJobInput } from './plan';
import { useStep } from './useStep';

/** The day of the job. With it, a new one is made. */
export function IrrigationJobDateScreen({ navigation, route }: ScreenProps<'IrrigationJobDate'>) {
  const { t } = useIntl();
  const { editor, recordKey, dueDate, assignedAccount, ...plan } = route.params;
  const today = dayToApiFormat(useCurrentDate());
  const [day, calendar] = useCalendarState(dueDate ?? today);
  useFormGuard(day);
  const hand = useStep('IrrigationJobDate', route.params)({ dueDate: day });

  // Who did last year's job may have left the farm, and an advisor opens no valves.
  const profile = useProfile();
  const { data } = useLocationMembers();
  const isThere = data?.members.some(
    ({ account, accountRole }) =>
      account.id === assignedAccount?.assignedAccountId && accountRole !== AccountRoleEnum.Advisor,
  );
  const assignee = data && !isThere ? { assignedAccountId: profile.id } : assignedAccount;

  const createJob = useCreateIrrigationJob();
  const { save } = useSave();
  const create = () =>
    save(
      (key) =>
        createJob({ data: makeIrrigationJobInput({ ...plan, assignedAccount: assignee }, day) }, recordKey ?? key),
      'errors.createIrrigationJob.message',
      ({ id }) => {
        const [tabs] = navigation.getState().routes;
        const routes: { name: RouteName; params?: object }[] = [
          tabs,
          { name: 'IrrigationJobSummary', params: { jobId: id } },
        ];
        navigation.reset({ index: 1, routes });
      },
    );
  return (
    <FormScreen
      hasOwnScroll
      title={t('jobs.selectField.title')}
      subtitle={t('jobs.configureJobDate.newSubtitle')}
      action={{ label: t('labels.save'), onPress: editor ? hand.onPress : create }}
    >
      <Calendar {...calendar} displayMonthsBefore={MONTHS_BACK} disabledFrom={editor?.isDone ? today : undefined} />
    </FormScreen>
  );
}
