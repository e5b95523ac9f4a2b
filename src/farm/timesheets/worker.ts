import { addDays } from 'date-fns/addDays';
import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { isSameDay } from '@/lib/dates';
import { isSameWorker } from '../teams/choice';
import type { Worker, WorkerRef } from '../teams/people';
import type { ClockIn } from './clockIns';

/** Whose hours they are: on those of a crew member, the lead is only his team's. */
export const getWorker = ({ teamLead, teamMember }: ClockIn): Worker =>
  teamMember
    ? { ...teamMember, __typename: TYPENAME_TEAM_MEMBER }
    : { id: '', ...teamLead, __typename: TYPENAME_ACCOUNT };

export const getWorkerRef = ({ teamLead, teamMember }: ClockIn): WorkerRef =>
  teamMember
    ? { __typename: TYPENAME_TEAM_MEMBER, id: teamMember.id }
    : { __typename: TYPENAME_ACCOUNT, id: teamLead?.id ?? '' };

/**
 * Whether somebody is still at the work that he began on this day, or the evening before it where it is today. Who has
 * forgotten to clock out on Friday can begin on Monday.
 */
export function isClockedIn(openClockIns: readonly ClockIn[], worker: WorkerRef, day: Date, now: Date): boolean {
  const days = isSameDay(day, now) ? [day, addDays(day, -1)] : [day];
  return openClockIns.some(
    (clockIn) => isSameWorker(getWorkerRef(clockIn), worker) && days.some((one) => isSameDay(one, clockIn.startTime)),
  );
}
