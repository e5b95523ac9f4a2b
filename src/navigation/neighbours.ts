/**
 * What navigation uses of pieces that are not built yet, with the least that stands for them. Each leaves as soon as
 * its own piece is there.
 */
import { emptyArr } from '@/lib/values';

// src/farm/timesheets
export type ClockIn = { id: string; startTime: string; endTime?: string | null };
export const useClockInsForToday = (_skip?: boolean): ClockIn[] => emptyArr;
