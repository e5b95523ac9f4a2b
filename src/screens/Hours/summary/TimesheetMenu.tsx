import { deleteLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { isOpenClockIn } from '@/farm/timesheets/clockIns';
import { type Timesheet, useDeleteTimesheet, useReadTimesheet } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

/** Corrects hours, or ends them, or deletes them. */
export function TimesheetMenu({ timesheet }: { timesheet: Timesheet }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { save } = useSave();
  const deleteTimesheet = useDeleteTimesheet();
  const readTimesheet = useReadTimesheet();
  const { id } = timesheet;
  const remove = () =>
    save(
      () =>
        deleteLatest(
          () => readTimesheet(id),
          () => deleteTimesheet({ timesheetId: id }),
        ),
      'errors.deleteTimesheet.message',
      () => navigation.goBack(),
    );
  const isOpen = isOpenClockIn(timesheet);
  return (
    <RecordMenu
      editLabel={isOpen ? t('timesheets.timesheetSummary.menu.clockOut') : undefined}
      onEdit={() =>
        isOpen
          ? navigation.navigate('SubmitTimesheet', { clockOutTimesheet: timesheet })
          : navigation.navigate('EditTimesheet', { timesheet })
      }
      onDelete={() => askToConfirm('deleteTimesheet', remove)}
    />
  );
}
