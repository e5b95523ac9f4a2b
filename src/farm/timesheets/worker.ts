import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import type { Worker, WorkerRef } from '../teams/people';
import { type ClockIn, isOpenClockIn } from './clockIns';
import type { Timesheet } from './data';

/** Whose hours they are: on those of a crew member, the lead is only his team's. */
export const getWorker = ({ teamLead, teamMember }: Pick<Timesheet, 'teamLead' | 'teamMember'>): Worker =>
  teamMember
    ? { ...teamMember, __typename: TYPENAME_TEAM_MEMBER }
    : { id: '', ...teamLead, __typename: TYPENAME_ACCOUNT };

export const getWorkerRef = ({ teamLead, teamMember }: ClockIn): WorkerRef =>
  teamMember
    ? { __typename: TYPENAME_TEAM_MEMBER, id: teamMember.id }
    : { __typename: TYPENAME_ACCOUNT, id: teamLead?.id ?? '' };

export const isSameWorker = (a: WorkerRef, b: WorkerRef): boolean => a.__typename === b.__typename && a.id === b.id;

export const isClockedIn = (clockIns: readonly ClockIn[], worker: WorkerRef): boolean =>
  clockIns.some((clockIn) => isOpenClockIn(clockIn) && isSameWorker(getWorkerRef(clockIn), worker));
