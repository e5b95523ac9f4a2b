import { makeLunchRule, type LunchRule } from '../../../src/lib/lunch';
import type { Context } from '../../context';
import { badInput } from '../../errors';
import { checkCurrency } from '../../limits';
import type { Resolvers, TimesheetSettingsInput } from '../../schema/types';
import { kind, type Store } from '../../store/store';
import { isManagedBy } from '../jobs/access';

export interface TimeSettingsRecord extends TimesheetSettingsInput {
  farmId: string;
}

export const TIME_SETTINGS = kind<TimeSettingsRecord>('timeSettings');

const settingsOf = (store: Store, farmId: string) => store.first(TIME_SETTINGS, { farmId });

/** The farm has one record, whoever was first to save it. */
export function saveSettings({ store }: Context, farmId: string, input: TimesheetSettingsInput) {
  const { pricePerHour, minDurationForSubtractingLunch, lunchTimeDuration } = input;
  if ([pricePerHour, minDurationForSubtractingLunch, lunchTimeDuration].some((value) => value != null && value < 0))
    throw badInput('No price or break is less than nothing');
  checkCurrency(input.currency);
  const held = settingsOf(store, farmId);
  return held ? store.change(TIME_SETTINGS, held.id, input) : store.add(TIME_SETTINGS, { ...input, farmId });
}

/** What an hour of work costs, as far as the farm has said so */
export function labourPriceOf(store: Store, farmId: string): Pick<TimesheetSettingsInput, 'pricePerHour' | 'currency'> {
  return settingsOf(store, farmId) ?? {};
}

/** Gives what counts of a day's work: a long one is without its lunch break. */
export const lunchRuleOf = (store: Store, farmId: string): LunchRule => makeLunchRule(settingsOf(store, farmId));

export const timeSettings: Resolvers = {
  Query: {
    getTimesheetSettings: (_, { locationId }, { store }) => settingsOf(store, locationId) ?? null,
  },
  Mutation: {
    createTimesheetSettings: (_, { locationId, input }, context) => saveSettings(context, locationId, input),
    editTimesheetSettings: (_, { locationId, input }, context) => saveSettings(context, locationId, input),
  },
  TimesheetSettings: {
    // The crew needs the rule for lunch. What work costs is for those who see the costs of the fields.
    pricePerHour: ({ farmId, pricePerHour = null }, _, context) => (isManagedBy(context, farmId) ? pricePerHour : null),
  },
};
