import type { TeamInput, TeamMemberInput, TimesheetInput, WorkLog } from '../../schema/types';
import { all, any, hasOneOf, isOneOf, type Condition } from '../../store/search';
import { kind, type Store } from '../../store/store';
import { JOBS } from '../jobs/records';

export interface TimesheetRecord extends Omit<TimesheetInput, 'id'> {
  farmId: string;
  workLogs: WorkLog[];
  /** Where its jobs were, and he was not. Older hours lack it: he was only where `fieldIds` says. */
  leftFieldIds?: string[];
  /** Who has entered the end */
  closedById?: string | null;
}

export const TIMESHEETS = kind<TimesheetRecord>('timesheet');

/** For timesheets that name a field, or a job there: sixty people write thousands on other fields each year. */
export function mayBeOnField(store: Store, farmId: string, fieldId: string): Condition {
  const jobIds = store.search(JOBS, all([isOneOf('farmId', [farmId]), hasOneOf('fieldIds', [fieldId])]));
  return any([hasOneOf('fieldIds', [fieldId]), hasOneOf('workLogs', jobIds, 'jobId')]);
}

export interface TeamRecord extends Pick<TeamInput, 'name' | 'teamLeadId'> {
  farmId: string;
  /** The present crew, in its order */
  memberIds: string[];
  /** Nobody can choose it any more. The hours and harvests that name it still do. */
  deleted?: boolean;
}

export const TEAMS = kind<TeamRecord>('team');

/** Somebody without an account. Whoever has left his team stays: his hours name him. */
export interface TeamMemberRecord extends Omit<TeamMemberInput, 'id'> {
  farmId: string;
}

export const TEAM_MEMBERS = kind<TeamMemberRecord>('teamMember');

export const teamsOf = (store: Store, farmId: string) =>
  store.find(TEAMS, { farmId }).filter(({ deleted }) => !deleted);
