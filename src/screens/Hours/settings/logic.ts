import type * as Api from '@/core/graphql/api';
import { inputToNumber } from '@/lib/numbers';

/** As typed and chosen. Breaks are minutes, as texts. */
type TimeSettingsDraft = {
  pricePerHour: string;
  currency: string;
  subtractLunchTime: boolean;
  minDurationForSubtractingLunch: string;
  lunchTimeDuration: string;
};

export type TimeSettings = Api.TimesheetSettingsFragment;

/** Of a farm that has saved none */
export const NO_SETTINGS: TimeSettings = {
  id: '',
  subtractLunchTime: null,
  minDurationForSubtractingLunch: null,
  lunchTimeDuration: null,
  pricePerHour: null,
  currency: null,
};

const toText = (value: number | null) => (value ? String(value) : '');

export const toTimeSettingsDraft = (settings: Omit<TimeSettings, 'id'>): TimeSettingsDraft => ({
  pricePerHour: String(settings.pricePerHour ?? ''),
  currency: settings.currency ?? '',
  subtractLunchTime: settings.subtractLunchTime ?? false,
  minDurationForSubtractingLunch: toText(settings.minDurationForSubtractingLunch),
  lunchTimeDuration: toText(settings.lunchTimeDuration),
});

export const makeTimeSettingsInput = (draft: TimeSettingsDraft): Api.TimesheetSettingsInput => ({
  pricePerHour: inputToNumber(draft.pricePerHour),
  currency: draft.currency,
  subtractLunchTime: draft.subtractLunchTime,
  minDurationForSubtractingLunch: Number(draft.minDurationForSubtractingLunch),
  lunchTimeDuration: Number(draft.lunchTimeDuration),
});

export const MIN_DURATIONS = ['300', '360', '420', '480'];
export const LUNCH_BREAKS = ['15', '30', '45', '60', '120'];

/** What is offered, and what is stored: another value than these stays until somebody chooses one of them. */
export const withStored = (options: readonly string[], stored: string): string[] =>
  stored && !options.includes(stored) ? [...options, stored].sort((a, b) => Number(a) - Number(b)) : [...options];
