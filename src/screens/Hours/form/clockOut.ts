import type * as Api from '@/core/graphql/api';
import { keyOfPart, type RecordKey } from '@/core/graphql/recordKeys';

type Closed = { id: string; closedById: string | null };

export type ClockOutPlan = {
  /** All hours by their days: those before midnight have the ids of the clock-ins. */
  inputs: readonly Api.TimesheetInput[];
  userId: string;
  /** Remembers from one press to the next whether hours after midnight may have reached the server. */
  sent: { afterMidnight: boolean };
  close: (input: Api.TimesheetInput[], key: RecordKey) => Promise<readonly Closed[]>;
  submit: (input: Api.TimesheetInput[], key: RecordKey) => Promise<unknown>;
};

const isSamePerson = (a: Api.TimesheetInput, b: Api.TimesheetInput) =>
  a.teamMemberId ? a.teamMemberId === b.teamMemberId : !b.teamMemberId && a.teamLeadId === b.teamLeadId;

/**
 * Closes the clock-ins, and then writes what was worked after midnight. Each request has a key of its own, so that the next
 * press corrects both. The second goes again even if nothing is left after midnight: the server then takes back what it
 * wrote. Whom somebody else has clocked out meanwhile has his hours already.
 */
export async function clockOut({ inputs, userId, sent, close, submit }: ClockOutPlan, key: RecordKey): Promise<void> {
  const closings = inputs.filter(({ id }) => id);
  const closed = await close(closings, keyOfPart(key, 'clockOut'));
  const own = closings.filter(({ id }) => closed.some((one) => one.id === id && one.closedById === userId));
  const afterMidnight = inputs.filter((input) => !input.id && own.some((closing) => isSamePerson(closing, input)));
  if (afterMidnight.length === 0 && !sent.afterMidnight) return;
  sent.afterMidnight = true;
  await submit(afterMidnight, keyOfPart(key, 'afterMidnight'));
}
