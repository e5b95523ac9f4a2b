import { useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { AccountRoleEnum } from '@/core/schema/enums';
import { compareNames, useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import type { OptionEntry } from '@/ui/forms/options/options';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type AppPickerProps } from '@/ui/forms/pickers/AppPicker';
import { useAskAgain } from '@/ui/forms/pickers/useAskAgain';
import { chooseWorkers, getChosenTeams, type WorkerChoice } from './choice';
import { useTeamsData, useTimesheetEmployees, useWorkerSource } from './data';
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
  const source = useWorkerSource(showAllEmployees);
  const askAgain = useAskAgain(source);
  const byName = [...teams].sort((a, b) => compareNames(a.name, b.name));
  const ledBy = ({ id }: Employee) => byName.filter(({ teamLead }) => teamLead.id === id);

  const getRole = (employee: Employee) => {
    const { id, accountRole } = employee;
    const isLead = ledBy(employee).length > 0 || !accountRole || accountRole === AccountRoleEnum.Admin;
    const role = isLead ? t('timesheets.submitTimesheet.teamPicker.teamLead') : t(`location.role.${accountRole}`);
    return id === ownId ? `${role} (${t('labels.you').toLowerCase()})` : role;
  };
  const all: OptionEntry[] = employees.flatMap((employee) => [
    { id: TEAMLEAD_ID_PREFIX + employee.id, value: getWorkerName(employee), secondaryText: getRole(employee) },
    ...ledBy(employee).map(({ id, name, teamMembers }) => ({
      id,
      value: name,
      secondaryText: t('countables.members', { count: teamMembers.length }),
    })),
  ]);
  const options = source.loading ? emptyArr : all; // rows that came one after the other would move under the finger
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
      loading={source.loading}
      data={options}
      emptyText={source.loading ? t('teamsSettings.loadingText') : undefined}
      multiple
      value={options.flatMap(({ id }) => (chosenIds.includes(id) ? id : [])).join()}
      multipleValue={chosenIds}
      onMultipleChange={choose}
      modalCheckBoxHandler={isManager && hasOthers && !source.loading ? showOthers : undefined}
      modalCheckBoxValue={onlyOwnTeams}
      {...(!rest.disabled && askAgain)}
    />
  );
}
