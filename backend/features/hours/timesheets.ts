import type { Resolvers } from '../../schema/types';
import { one } from '../../store/references';
import { fieldsOf } from '../fields/fields';
import { findWorker } from '../people/accounts';
import { TEAM_MEMBERS, TEAMS } from './records';

export const timesheets: Resolvers = {
  Timesheet: {
    fields: fieldsOf,
    team: one(TEAMS, 'teamId'),
    teamLead: ({ teamLeadId }, _, { store }) => findWorker(store, teamLeadId)!,
    teamMember: one(TEAM_MEMBERS, 'teamMemberId'),
  },
};
