import { useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum } from '@/core/schema/enums';
import { compareNames, useIntl } from '@/i18n';
import type { OptionEntry } from '@/ui/forms/options/options';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type AppPickerProps } from '@/ui/forms/pickers/AppPicker';
import { chooseWorkers, getChosenTeams, type WorkerChoice } from './choice';
import { useTeamsData, useTimesheetEmployees } from './data';
import { type Employee, getWorkerName, type Team } from './people';

/** Tells people from the teams that they lead, in one list of options */
const TEAMLEAD_ID_PREFIX = 'teamlead-';

type TeamPickerProps = Pick<AppPickerProps, 'label' | 'disabled' | 'warning' | 'containerStyle'> & {
  title: string;
  choice: WorkerChoice;
  onChange: (choice: WorkerChoice) => void;
  onlyOwnTeams: boolean;
  setOnlyOwnTeams: (onlyOwn: boolean) => void;
  showAllEmployees: boolean;
};

/** Chooses people, and under each of them the teams that he leads. */
export function TeamPicker({
  title,
  choice,
  onChange,
  onlyOwnTeams,
  setOnlyOwnTeams,
  showAllEmployees,
  ...rest
}: TeamPickerProps) {
  const { t } = useIntl();
  const { isManager } = useUserData();
  const { id: ownId } = useProfile();
  const hasOthers = useTeamsData().teams.some(({ teamLead }) => teamLead.id !== ownId);
  const { teams } = useTeamsData(onlyOwnTeams);
  const employees = useTimesheetEmployees(onlyOwnTeams, showAllEmployees);
  const byName = [...teams].sort((a, b) => compareNames(a.name, b.name));
  const ledBy = ({ id }: Employee) => byName.filter(({ teamLead }) => teamLead.id === id);

  const getRole = (employee: Employee) => {
    const { id, accountRole } = employee;
    const isLead = ledBy(employee).length > 0 || !accountRole || accountRole === AccountRoleEnum.Admin;
    const role = isLead ? t('timesheets.submitTimesheet.teamPicker.teamLead') : t(`location.role.${accountRole}`);
    return id === ownId ? `${role} (${t('labels.you').toLowerCase()})` : role;
  };
  const options: OptionEntry[] = employees.flatMap((employee) => [
    { id: TEAMLEAD_ID_PREFIX + employee.id, value: getWorkerName(employee), secondaryText: getRole(employee) },
    ...ledBy(employee).map(({ id, name, teamMembers }) => ({
      id,
      value: name,
      secondaryText: t('countables.members', { count: teamMembers.length }),
    })),
  ]);
  const chosenIds = [
    ...getChosenTeams(choice, teams).map(({ id }) => id),
    ...choice.employeeIds.map((id) => TEAMLEAD_ID_PREFIX + id),
  ];
  const choose = (ids: string[]) =>
    onChange(
      chooseWorkers(
        byName.filter(({ id }) => ids.includes(id)),
        employees.flatMap(({ id }) => (ids.includes(TEAMLEAD_ID_PREFIX + id) ? id : [])),
      ),
    );
  const showOthers = () => {
    setOnlyOwnTeams(!onlyOwnTeams);
    const isOwn = ({ teamLead }: Team) => teamLead.id === ownId;
    onChange(chooseWorkers(getChosenTeams(choice, teams).filter(isOwn), choice.employeeIds));
  };

  return (
    <AppPicker
      {...rest}
      header={<OptionsHeader title={title} />}
      data={options}
      multiple
      value={chosenIds.join()}
      multipleValue={chosenIds}
      onMultipleChange={choose}
      modalCheckBoxHandler={isManager && hasOthers ? showOthers : undefined}
      modalCheckBoxValue={onlyOwnTeams}
    />
  );
}
