import { requireRole } from '../../access';
import { readMoment, toMoment } from '../../days';
import type { JobTypeEnum, Resolvers } from '../../schema/types';
import { sumHarvests } from '../harvests/harvests';
import { countJobs } from '../jobs/jobs';

const HALF_A_DAY = 12 * 3600 * 1000;

/** Harvests have a day, and no hour: it counts when its noon does, wherever the clock stands by which a month was asked for. */
const dayOf = (moment: string, toNoon: number) => toMoment(readMoment(moment) + toNoon).slice(0, 10);

/** What the official record book of a Spanish farm counts: just what the lists of jobs and harvests show between the same moments. */
export const recordBook: Resolvers = {
  Query: {
    getSiexCuadernoDashboard(_, { input: { locationId, dateFrom, dateTo } }, context) {
      requireRole(context, locationId, ['FARMER', 'MANAGER']);
      const count = (jobType: JobTypeEnum) =>
        countJobs(context, locationId, {
          jobTypes: [jobType],
          jobStatuses: ['COMPLETED'],
          completedDateFrom: dateFrom,
          completedDateTo: dateTo,
        });
      const days = { dateFrom: dayOf(dateFrom, HALF_A_DAY), dateTo: dayOf(dateTo, -HALF_A_DAY) };
      return {
        sprayingJobsCount: count('SPRAYING'),
        fertilizerJobsCount: count('FERTILIZER'),
        harvestVolume: sumHarvests(context, locationId, days).totalWeight,
      };
    },
  },
};
