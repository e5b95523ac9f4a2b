import type { Context } from '../../context';
import { readMoment, toMoment } from '../../days';
import { badInput } from '../../errors';
import { checkPast } from '../../limits';
import type { Resolvers } from '../../schema/types';
import type { Stored } from '../../store/store';
import { isOpen, jobOf } from './access';
import { completeJob } from './completion';
import { JOBS, type JobRecord } from './records';
import { endRuns } from './runs';

function irrigationOf(context: Context, farmId: string, jobId: string): Stored<JobRecord> {
  const job = jobOf(context, farmId, jobId);
  if (job.jobType !== 'IRRIGATE_FERTIGATE') throw badInput('Nothing is irrigated in this job');
  if (!isOpen(job) && job.jobStatus !== 'COMPLETED') throw badInput('This job is not open');
  return job;
}

/** Water runs without anybody driving. */
export const irrigationRuns: Resolvers = {
  Mutation: {
    startIrrigationJob(_, { locationId, jobId }, context) {
      const job = irrigationOf(context, locationId, jobId);
      if (job.jobStatus === 'COMPLETED') throw badInput('This job is done');
      if (job.jobStatus === 'IN_PROGRESS') return job;
      return context.store.change(JOBS, job.id, { jobStatus: 'IN_PROGRESS', startDate: toMoment() });
    },

    finishIrrigationJob(_, { locationId, jobId, input }, context) {
      const job = irrigationOf(context, locationId, jobId);
      // The answer to the first request was lost, or somebody else was faster.
      if (job.jobStatus === 'COMPLETED') return job;
      const now = toMoment();
      const completedDate = input.completedDate ? toMoment(readMoment(input.completedDate)) : now;
      checkPast(completedDate);
      endRuns(context.store, jobId, now);
      return completeJob(context, job, completedDate);
    },
  },
};
