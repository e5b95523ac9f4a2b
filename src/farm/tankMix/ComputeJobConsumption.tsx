import type { ComponentProps } from 'react';
import type * as Api from '@/core/graphql/api';
import { useArrival } from '@/ui/feedback/ArriveTogether';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { useComputeJobConsumption } from '../jobs/data';
import { JobConsumptionTable } from './JobConsumptionTable';

type ComputeJobConsumptionProps = Omit<ComponentProps<typeof JobConsumptionTable>, 'jobConsumption'> & {
  jobInput: Api.JobInput;
};

/** The table of a job that is not saved yet */
export function ComputeJobConsumption({ jobInput, ...table }: ComputeJobConsumptionProps) {
  const { data, error, refetch } = useComputeJobConsumption(jobInput);
  useArrival(!data && !error);
  // Amounts of an earlier answer would be those of another job.
  if (error) return <ScreenLoader error={error} onRetry={refetch} style={table.style} />;
  return <JobConsumptionTable adjusted={jobInput} {...table} jobConsumption={data?.computeJobConsumption} />;
}
