import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useEffect, useRef } from 'react';
import { useUserData } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { newRecordKey } from '@/core/graphql/recordKeys';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobStatusEnum, JobTypeEnum } from '@/core/schema/enums';
import { useEquipment } from '@/farm/equipment/data';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields';
import { leaveOutGone } from '@/farm/jobDraft/fromJob';
import { makeInputOfJob, useJobStore } from '@/farm/jobDraft/store';
import { useSelectFields } from '@/farm/jobDraft/typeChoice/useStartJob';
import type { DraftField } from '@/farm/jobDraft/types';
import { useAcceptJob, useUpdateJob } from '@/farm/jobs/changes';
import type { Job } from '@/farm/jobs/data';
import { makeJobSave } from '@/farm/jobs/edits';
import { isEquipmentRequiredForJob, JOB_TYPES } from '@/farm/jobs/jobTypes';
import { followOwnChange } from '@/farm/jobs/presses';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';

/**
 * Lends the job store to the wizard's steps, which edit what it holds. A job that is being planned may lie under this
 * screen: its draft comes back together with the summary. Belongs to the screen, not to the job on it: when somebody
 * deletes that one, a copy of it may be planned above.
 */
export function useLentJobStore() {
  const navigation = useAppNavigation();
  const planned = useRef<ReturnType<typeof useJobStore.getState>>(null);
  useEffect(() => {
    const restore = () => {
      if (planned.current) useJobStore.setState(planned.current);
      planned.current = null;
    };
    const stop = navigation.addListener('focus', restore);
    return () => {
      stop();
      restore();
    };
  }, [navigation]);
  return (job: Job, fields: readonly DraftField[] | undefined) => {
    planned.current ??= useJobStore.getState();
    useJobStore.getState().createStoreFromJobApi(job, fields);
    return useJobStore.getState();
  };
}

export type LendJobStore = ReturnType<typeof useLentJobStore>;

/** What the pencils of the summary open: the wizard's steps, each for its part of the saved job */
export function useJobEditors(job: Job, readJob: () => Promise<Job | null>, lend: LendJobStore) {
  const { t } = useIntl();
  const { fields, data: farmFields } = useFieldsBasedOnRoleQuery();
  const { isManager } = useUserData();
  const { data: library, refetch: readMachines } = useEquipment();
  useKeepFresh(async () => isManager && job.equipment && readMachines(), { atOnce: true }); // a copy goes by their tanks
  const navigation = useAppNavigation();
  const askForFields = useSelectFields();
  const updateJob = useUpdateJob();
  const acceptJob = useAcceptJob();
  const lendStore = () => lend(job, fields);

  const makeSave = (opened: Api.JobUpdateInput) =>
    makeJobSave(job, opened, {
      readJob,
      toInput: (latest) => makeInputOfJob(latest, fields),
      async write(input, latest) {
        followOwnChange(latest, await updateJob({ jobId: job.id, input }));
      },
    });

  const open = (route: `Configure${'Members' | 'Equipment' | 'Treatment'}Modal`) => () => {
    const { changeOnEdit, createJobInput } = lendStore();
    const save = makeSave(createJobInput(false));
    changeOnEdit(async (edited) => edited && save(edited));
    navigation.navigate(route);
  };
  const selectFields = () => {
    const save = makeSave(lendStore().createJobInput(false));
    navigation.navigate('SelectJobFieldModal', {
      modal: true,
      multiple: true,
      commonCategoryAndVarietiesOnly: job.jobType === JobTypeEnum.Harvest,
      title: t('jobs.selectField.editTitle'),
      actionButton: {
        title: t('labels.save'),
        onPress: async (picked) => {
          const { treatments, adjustedProductsPercentage, adjustedWaterPercentage } = useJobStore
            .getState()
            .createJobInput(false); // other fields may need another mix
          const fieldIds = picked.map(({ id }) => id);
          await save({ fields: fieldIds, treatments, adjustedProductsPercentage, adjustedWaterPercentage });
          if (navigation.getState().routes.at(-1)?.name === 'SelectJobFieldModal') navigation.goBack();
        },
      },
    });
  };
  return {
    members: open('ConfigureMembersModal'),
    equipment: open('ConfigureEquipmentModal'),
    treatment: open('ConfigureTreatmentModal'),
    // What grows after a sowing was planned for this one field.
    fields: job.jobType === JobTypeEnum.SowPlant ? undefined : selectFields,
    places: () => navigation.navigate('ConfigureMultiLocation', { job }),

    accept() {
      const key = newRecordKey(); // pressed again after a lost answer, it was he himself
      lendStore().changeOnAccept((acceptJobInput: Api.AcceptJobInput) =>
        acceptJob({ jobId: job.id, acceptJobInput }, key).catch(async (error: unknown) => {
          if (!CombinedGraphQLErrors.is(error)) throw error;
          const isOpen = (await readJob())?.jobStatus === JobStatusEnum.Draft;
          throw isOpen ? error : new OvertakenError();
        }),
      );
      navigation.navigate('ConfigureAcceptedJobModal');
    },

    /**
     * A new job like this one goes through the rest of the wizard, also where a step of another one is open below. What the
     * farm no longer has is left out, and the wizard begins where something has to be chosen in its place. Marked places
     * need no fields, and other fields may be left.
     */
    duplicate() {
      lendStore().turnIntoCopy();
      const former = useJobStore.getState();
      const left = leaveOutGone(former, job, { fields: farmFields, machines: library?.getEquipmentList });
      useJobStore.setState(left);
      const lacksFields = left.fields.length === 0 && former.fields.length > 0;
      if (lacksFields && JOB_TYPES[job.jobType].steps.includes('SelectJobField')) return askForFields(job.jobType);
      if (left.treatments.length < former.treatments.length) return navigation.push('ConfigureTreatment');
      const lacksMachine = former.equipment ? !left.equipment : isEquipmentRequiredForJob(job.jobType);
      navigation.push(lacksMachine ? 'ConfigureEquipment' : 'ConfigureJobDateNew');
    },
  };
}
