import { useSave } from '@/core/graphql/useSave';
import { isOpenClockIn } from '@/farm/timesheets/clockIns';
import { type Timesheet, useDeleteTimesheet, useReadTimesheet } from '@/farm/timesheets/data';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';

/** Corrects hours, or ends them, or deletes them. */
export function TimesheetMenu({ timesheet }: { timesheet: Timesheet }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const { save } = useSave();
  const deleteTimesheet = useDeleteTimesheet();
  const readTimesheet = useReadTimesheet();

  const remove = () =>
    save(
      async () => {
        const isThere = await readTimesheet(timesheet.id);
        if (isThere) await deleteTimesheet({ timesheetId: timesheet.id }); // the answer to an earlier try may be lost
      },
      'errors.deleteTimesheet.message',
      () => navigation.goBack(),
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    requestAnimationFrame(action);
  };
  const change = isOpenClockIn(timesheet)
    ? {
        label: t('timesheets.timesheetSummary.menu.clockOut'),
        pressHandler: run(() => navigation.navigate('SubmitTimesheet', { clockOutTimesheet: timesheet })),
      }
    : { label: t('labels.edit'), pressHandler: run(() => navigation.navigate('EditTimesheet', { timesheet })) };
  return (
    <DropdownTrigger
      options={[
        change,
        { divider: true },
        {
          label: t('labels.delete'),
          style: 'danger',
          pressHandler: run(() => askToConfirm('deleteTimesheet', remove)),
        },
      ]}
      iconColors={[COLOR_BLACK_87, COLOR_BLACK_87]}
    />
  );
}
