import { useState } from 'react';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { useAskToComplete } from '@/farm/jobBlocks/useAskToComplete';
import { useCompleteAsShown } from '@/farm/jobBlocks/useCompleteAsShown';
import { useDeclineJob } from '@/farm/jobBlocks/useDeclineJob';
import { useAcceptJob, useEditCompletedDate, useUpdateIrrigationJob } from '@/farm/jobs/changes';
import { type Job, useJobDriver } from '@/farm/jobs/data';
import { makeJobSave } from '@/farm/jobs/edits';
import { dateToApiFormat, dayToApiFormat, getNoon } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { useAppNavigation } from '@/ui/navigation';
import {
  getRemainingZones,
  type IrrigationPlan,
  makeIrrigationJobChange,
  makeIrrigationJobInput,
  makePlan,
} from '../job/plan';
import { getCompletedDate, getJobDay } from './logic';

/** What becomes of an irrigation job */
export function useIrrigationActions(job: Job, readJob: () => Promise<Job | null>) {
  const { id: jobId, dueDate } = job;
  const navigation = useAppNavigation();
  const handleError = useApiErrorHandler();
  const { assignedAccountId } = useJobDriver(job);
  const acceptJob = useAcceptJob();
  const completeAsShown = useCompleteAsShown(readJob);
  const editCompletedDate = useEditCompletedDate();
  const { save } = useSave();
  const ask = useAskToComplete();

  const accept = () =>
    save(
      () => acceptJob({ jobId, acceptJobInput: { assignedAccountId: job.assignedAccount?.assignedAccountId ?? '' } }),
      'errors.acceptJob.message',
      () => navigation.goBack(),
    );
  const complete = () =>
    save(
      async (key) => {
        const completedDate = getCompletedDate(dueDate, getNow());
        if (!(await completeAsShown(job, assignedAccountId, key, () => completedDate))) return;
        await editCompletedDate({ jobId, completedDate }).catch((error: unknown) =>
          handleError(error, 'errors.updateJob.message'),
        );
      },
      'errors.completeJob.message',
      () => navigation.navigate('Jobs', { filters: {} }),
    );
  return { accept, complete: () => ask(job, () => void complete()), decline: useDeclineJob(job, readJob) };
}

/** The steps in which the job was planned, for what is to be changed of it */
export function useIrrigationEditors(job: Job, readJob: () => Promise<Job | null>) {
  const { id: jobId, jobStatus } = job;
  const navigation = useAppNavigation();
  const updateJob = useUpdateIrrigationJob();
  const [recordKey] = useState(newRecordKey); // of the copy that can be made of it
  const plan = makePlan(job);
  const toInput = (one: Job) => makeIrrigationJobInput(makePlan(one), one.dueDate ?? '');
  const saveChanges = makeJobSave(job, toInput(job), {
    readJob,
    toInput,
    write: (input) => updateJob({ jobId, input }),
  });
  const isDone = jobStatus === JobStatusEnum.Completed;
  const editor = {
    isDone,
    save: ({ dueDate, ...changes }: IrrigationPlan) => {
      // On the day on which it was done, nothing changes: the hour is known better than by the day.
      const isSameDay = isDone && dueDate === dayToApiFormat(getJobDay(job)!);
      const day =
        dueDate && !isSameDay && (isDone ? { completedDate: dateToApiFormat(getNoon(dueDate)) } : { dueDate });
      return saveChanges({ ...makeIrrigationJobChange(changes), ...day });
    },
    close: () => navigation.popTo('IrrigationJobSummary', { jobId }),
  };
  const { jobIrrigationZones, treatments, assignedAccount } = plan;
  return {
    editDurations: () => navigation.navigate('IrrigationJobZonesOrder', { jobIrrigationZones, editor }),
    editProducts: () => navigation.navigate('IrrigationJobTreatments', { jobIrrigationZones, treatments, editor }),
    editDate: (day: string) => navigation.navigate('IrrigationJobDate', { dueDate: day, editor }),
    editAssignee: () => navigation.navigate('IrrigationJobMembers', { assignedAccount, editor }),
    editZones: () => navigation.navigate('SelectIrrigationZone', { jobIrrigationZones, editor }),
    duplicate() {
      const zones = getRemainingZones(job);
      const products = treatments?.filter(({ isDeleted }) => !isDeleted);
      const copy = { jobIrrigationZones: zones, treatments: products, assignedAccount, recordKey };
      // The day is the last step, which makes the job: what is gone is replaced before.
      if (zones.length === 0 || zones.length !== jobIrrigationZones?.length)
        navigation.navigate('SelectIrrigationZone', copy);
      else
        navigation.navigate(
          products?.length === treatments?.length ? 'IrrigationJobDate' : 'IrrigationJobTreatments',
          copy,
        );
    },
  };
}
