import type * as Api from '@/core/graphql/api';
import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { formatUserName, type Person } from '@/ui/people/UserPic';

export type Team = Api.TeamFragment;

/** Somebody without an account, whom the farm knows by name and number */
export type TeamMember = Api.TeamMemberFragment;

/** Somebody with an account. His role is known where he was taken from the farm's members. */
export type Employee = Api.UserFragment & {
  __typename: typeof TYPENAME_ACCOUNT;
  accountRole?: Api.AccountRoleEnum;
};

/** As much of either as it takes to show him */
export type Worker =
  (Person & Pick<Employee, '__typename'>) | Pick<TeamMember, '__typename' | 'id' | 'customId' | 'fullName'>;

/** Enough to tell who is meant: the ids of the two kinds may be alike. */
export type WorkerRef = { __typename: typeof TYPENAME_ACCOUNT | typeof TYPENAME_TEAM_MEMBER; id: string };

/** For his initials. Together both are the whole name: many have two surnames. */
function splitFullName(fullName: string): { firstName?: string; lastName?: string } {
  const [firstName, ...lastNames] = fullName.split(' ');
  return { firstName, lastName: lastNames.join(' ') };
}

/** Either of them, as pictures and summaries of people show him */
export const toPerson = (worker: Worker): Person =>
  worker.__typename === TYPENAME_TEAM_MEMBER ? { id: worker.id, ...splitFullName(worker.fullName) } : worker;

export const getWorkerName = (worker: Worker): string =>
  worker.__typename === TYPENAME_TEAM_MEMBER
    ? worker.fullName
    : formatUserName(worker.firstName, worker.lastName, worker.email);
