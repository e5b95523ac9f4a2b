import type * as Api from '@/core/graphql/api';
import type { ClockIn } from '@/farm/timesheets/clockIns';
import type { LunchRule } from '@/lib/lunch';
import { getMinutes, getWorkedMinutes, splitTimesheetsByDays, toMinute } from '@/farm/timesheets/days';
import { makeWorkLogInput } from '@/farm/timesheets/workLogs';
import { isSameDay } from '@/lib/dates';
import type { Times } from './times';

/** What a form says of the work, for all who did it */
export type WorkDraft = Times & {
  comment: string;
  fieldIds: readonly string[];
  /** All fields of stored hours were deleted since: they stay, though nobody can name them. */
  areFieldsGone?: boolean;
};

/** How a time is divided among what was worked on */
type DivideTime = (minutes: number) => readonly Parameters<typeof makeWorkLogInput>[0][number][];

/** Somebody's hours, with what he has of his own in place of what the form says */
type Whose = Omit<Api.TimesheetInput, 'startTime'> & { startTime?: string };

/** The hours of each person, within his own time; null as long as something is missing. */
export function makeTimesheetInputs(
  people: readonly Whose[],
  draft: WorkDraft,
  divide: DivideTime,
  withoutLunch: LunchRule,
): Api.TimesheetInput[] | null {
  const { endTime, fieldIds, comment, areFieldsGone } = draft;
  if (!endTime || people.length === 0 || (fieldIds.length === 0 && !areFieldsGone)) return null;
  const inputs = people.map((person) => {
    const startTime = person.startTime ?? draft.startTime;
    const worked = startTime ? getWorkedMinutes({ startTime, endTime }, withoutLunch) : 0;
    const isInOrder = startTime && getMinutes({ startTime, endTime }) > 0 && worked > 0;
    if (!isInOrder) return null;
    const workLogs = makeWorkLogInput(divide(worked));
    return workLogs.length ? { comment, ...person, startTime, endTime, fieldIds: [...fieldIds], workLogs } : null;
  });
  const complete = inputs.filter((input) => input !== null);
  return complete.length === inputs.length ? splitTimesheetsByDays(complete, withoutLunch) : null;
}

/**
 * Those who are clocked out together. Each keeps his own start and comment until the form says otherwise than `first`,
 * with which it was opened. A start is one of the form's day: whoever began on another one keeps his.
 */
export const makeClosings = (
  clockIns: readonly ClockIn[],
  { startTime, comment }: WorkDraft,
  first: Pick<WorkDraft, 'startTime' | 'comment'>,
): Whose[] =>
  clockIns.map((clockIn) => {
    const own = toMinute(clockIn.startTime);
    const isMoved = startTime !== undefined && startTime !== first.startTime && isSameDay(own, startTime);
    return {
      id: clockIn.id,
      teamLeadId: clockIn.teamLead?.id ?? '',
      teamMemberId: clockIn.teamMember?.id,
      teamId: clockIn.team?.id,
      startTime: isMoved ? startTime : own,
      comment: comment === first.comment ? (clockIn.comment ?? '') : comment,
    };
  });
