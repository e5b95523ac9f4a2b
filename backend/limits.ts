import { defaultFieldResolver, type GraphQLFieldResolver } from 'graphql';
import { LONGEST_LINE } from '../src/lib/text';
import { readMoment } from './days';
import { badInput } from './errors';
import { UploadedFile } from './uploads';

/** Far more than a farm counts or measures in any unit, and little enough to reckon with. */
export const MOST = 1e12;

/** Characters. No form is for texts as long as this, and every list would carry them. */
const LONGEST = 10_000;

/** What people write in sentences, and what machines name. All other texts are a line. */
const LONG_TEXT =
  /comment|description|note|response|regulations|areaOfApplication|cultivationType|token|link|url|imageName/i;

/** Records in one list: nobody enters the hours of so many people at once, or marks so many trees. */
const MOST_RECORDS = 2000;

/** Days: no label closes a field for longer, and from some number on there is no such day. */
export const TEN_YEARS = 3650;

/** One absurd value would break every answer that reckons with it, for everybody on the farm. */
export function refuseAbsurdInput(input: unknown, name = ''): void {
  if (typeof input === 'string' && input.length > (LONG_TEXT.test(name) ? LONGEST : LONGEST_LINE))
    throw badInput('This text is too long');
  if (typeof input === 'number' && Math.abs(input) > MOST) throw badInput(`${input} is more than anything measures`);
  if (typeof input !== 'object' || input === null || input instanceof UploadedFile) return;
  if (Array.isArray(input) && input.length > MOST_RECORDS && typeof input[0] === 'object' && name !== 'polygon')
    throw badInput('These are too many at once');
  for (const [member, value] of Object.entries(input)) refuseAbsurdInput(value, Array.isArray(input) ? name : member);
}

/** An amount may be left out, and is never below 0. */
export function checkAmount(amount: number | null | undefined, most = Infinity): void {
  if (amount != null && !(amount >= 0 && amount <= most)) throw badInput(`${amount} is not an amount`);
}

/** It stands beside sums, and in the number formats of a sheet, which hold little text. */
export function checkCurrency(currency: string | null | undefined): void {
  if (currency && !/^[A-Z]{3}$/.test(currency)) throw badInput('This is no currency');
}

/** Milliseconds. The end of today may lie ahead, by a clock that is wrong a little more. */
const FARTHEST_AHEAD = 2 * 86_400_000;

/** Days and moments of what is told as done. Years from now it would stand above all lists, and outside of every sum. */
export function checkPast(...moments: (string | null | undefined)[]): void {
  for (const moment of moments) {
    if (!moment) continue;
    const isDay = moment.length === '2026-05-04'.length;
    if (readMoment(isDay ? `${moment}T00:00:00` : moment) > Date.now() + FARTHEST_AHEAD)
      throw badInput('Nobody has done any work in the future');
  }
}

/** Numbers, names and the like that one person is being answered. All fields of the largest farms have a million. */
const MOST_VALUES = 5_000_000;

/** What each person is being answered: all of it lies in memory until it is sent. */
const underWay = new Map<string, { answers: number; values: number }>();

/** Long texts count for more: a comment may have the size of a thousand numbers. */
const SIGNS_A_VALUE = 10;

/** Gives a member of a record. Of what is more than anybody reads, nothing. */
export const readMember: GraphQLFieldResolver<any, any> = (source, args, context, info) => {
  const own = underWay.get(context?.callerId);
  const value = defaultFieldResolver(source, args, context, info);
  if (!own) return value;
  own.values += typeof value === 'string' ? 1 + value.length / SIGNS_A_VALUE : 1;
  return own.values > MOST_VALUES ? null : value;
};

/** For the next question of somebody who has asked for too much by then: nothing is read for it. */
export function refuseTooMuch(callerId: string): void {
  if ((underWay.get(callerId)?.values ?? 0) > MOST_VALUES) throw badInput('This asks for too much at once');
}

/** Answers a question, unless this person is being answered too much already. */
export async function answerWithin<Answer>(callerId: string, answer: () => Promise<Answer> | Answer): Promise<Answer> {
  const own = underWay.get(callerId) ?? { answers: 0, values: 0 };
  underWay.set(callerId, own);
  own.answers += 1;
  try {
    const answered = await answer();
    refuseTooMuch(callerId);
    return answered;
  } finally {
    own.values -= own.values / own.answers; // about its share
    own.answers -= 1;
    if (!own.answers) underWay.delete(callerId);
  }
}

/** What can't be reckoned, such as a share of nothing, is not known: as an error it would take the whole answer along. */
export const finiteOrNull =
  (resolve: GraphQLFieldResolver<any, any> = readMember): GraphQLFieldResolver<any, any> =>
  (source, args, context, info) => {
    const value = resolve(source, args, context, info);
    return typeof value === 'number' && !Number.isFinite(value) ? null : value;
  };
