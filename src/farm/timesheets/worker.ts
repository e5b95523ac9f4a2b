import { TYPENAME_ACCOUNT, TYPENAME_TEAM_MEMBER } from '@/core/schema/typenames';
import { isSameDay } from '@/lib/dates';
import { isSameWorker } from '../teams/choice';
import type { Worker, WorkerRef } from '../teams/people';
import type { ClockIn } from './clockIns';
import { isForgotten } from './days';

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
 * forgotten to clock out yesterday can begin this morning.
 */
export function isClockedIn(openClockIns: readonly ClockIn[], worker: WorkerRef, day: Date, now: Date): boolean {
  const isToday = isSameDay(day, now);
  return openClockIns.some(
    (clockIn) =>
      isSameWorker(getWorkerRef(clockIn), worker) &&
      (isSameDay(day, clockIn.startTime) || (isToday && !isForgotten(clockIn.startTime, now))),
  );
}
