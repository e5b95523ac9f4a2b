import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { CausesSummary } from '@/farm/jobBlocks/CausesSummary';
import { EquipmentSummary } from '@/farm/jobBlocks/EquipmentSummary';
import { MissingFieldData } from '@/farm/jobBlocks/fieldData/DoseBasis';
import { FieldsSummary } from '@/farm/jobBlocks/FieldsSummary';
import { MultiLocationSummary } from '@/farm/jobBlocks/MultiLocationSummary';
import { BbchStagesSummary, ProductsSummary } from '@/farm/jobBlocks/ProductsSummary';
import { SafetyChecklistSummary } from '@/farm/jobBlocks/safetyChecklist/SafetyChecklistSummary';
import { ApplicationRatesTable } from '@/farm/jobBlocks/sowPlant/ApplicationRatesTable';
import { SowPlantSummary } from '@/farm/jobBlocks/sowPlant/SowPlantSummary';
import { useSowPlantSeedsPlants } from '@/farm/jobBlocks/sowPlant/useSowPlantSeedsPlants';
import { markNewVarieties, readJob as toDraft } from '@/farm/jobDraft/fromJob';
import { toTreatmentListItemTypeFromJobTreatmentApiType } from '@/farm/jobDraft/treatments';
import { findUnmeasured } from '@/farm/jobDraft/uses';
import type { Job } from '@/farm/jobs/data';
import { useJobFields } from '@/farm/jobs/fieldJobs';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { AccountSummary } from '@/farm/members/AccountSummary';
import { JobConsumptionTable } from '@/farm/tankMix/JobConsumptionTable';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import type { Page } from '../page';
import { ReviewStatusInfo } from './ReviewStatusInfo';

/** The pencil of a block: it waits for the answer to the change before. */
const pencil = ({ rights, processing }: Page, onEdit: (() => void) | undefined) => ({
  onEdit: rights.canEdit ? onEdit : undefined,
  processing,
});

const getTreatments = ({ treatments }: Job) => (treatments ?? []).map(toTreatmentListItemTypeFromJobTreatmentApiType);

// ---------------------------------------------------------------- what goes onto the fields

export function ApplicationRates({ job }: Page) {
  const { isImperialUnitSystem } = useLocation();
  return (
    <ApplicationRatesTable
      seedsPlants={useSowPlantSeedsPlants(job.sowPlant?.seed, job.sowPlant && markNewVarieties(job.sowPlant))}
      treatments={getTreatments(job)}
      jobConsumption={job.jobConsumption}
      isImperialUnitSystem={isImperialUnitSystem}
    />
  );
}

export function Consumption({ job, isDone, rights, readJob }: Page) {
  // The list of fields knows their row distances. What the job knows itself is newer.
  const fields = toDraft(job, useFieldsBasedOnRoleQuery().fields).fields!.map((field, index) => {
    const { numberOfPlants, plantHeight } = job.fields![index];
    return { ...field, numberOfPlants, plantHeight };
  });
  const unmeasured = isDone ? undefined : findUnmeasured(getTreatments(job), fields);
  return (
    <View style={styles.table}>
      <JobConsumptionTable
        jobConsumption={job.jobConsumption}
        hideTank={!JOB_TYPES[job.jobType].hasTankMix}
        hideLastTank
        adjusted={job}
      />
      {unmeasured && (
        <MissingFieldData
          unit={unmeasured.unit}
          fields={unmeasured.fields}
          canFix={rights.canManageFarm || rights.isAdvisor}
          onFixed={readJob}
        />
      )}
    </View>
  );
}

export const Causes = (page: Page) => (
  <CausesSummary causes={page.job.jobCauses?.map(({ name }) => name) ?? []} {...pencil(page, page.editors.treatment)} />
);

/** Causes and products are changed together, from the upper one of the two. */
export const Products = (page: Page) => (
  <ProductsSummary
    treatments={getTreatments(page.job)}
    {...pencil(page, JOB_TYPES[page.job.jobType].hasCauses ? undefined : page.editors.treatment)}
  />
);

export const GrowthStages = ({ job }: Page) => (
  <BbchStagesSummary
    bbchStages={job.bbchStages!.map(({ category, bbchStage }) => ({
      categoryName: category.localizedName || category.name || '',
      bbchCode: bbchStage.bbchCode,
      stageName: bbchStage.name,
    }))}
  />
);

export const Seeds = ({ job }: Page) => (
  <SowPlantSummary
    {...job.sowPlant!}
    varieties={markNewVarieties(job.sowPlant!)}
    treatments={getTreatments(job)}
    hideApplicationRates
    hideTreatments
  />
);

export const SowingProducts = ({ job }: Page) => (
  <SowPlantSummary
    {...job.sowPlant!}
    varieties={markNewVarieties(job.sowPlant!)}
    treatments={getTreatments(job)}
    hideApplicationRates
    hideSeedInfo
  />
);

// ---------------------------------------------------------------- where, and with what

export const Places = (page: Page) => (
  <MultiLocationSummary
    multiLocation={page.job.multiLocationJobType!}
    job={page.job}
    expandable={!page.isDone}
    {...pencil(page, page.editors.places)}
  />
);

export const Fields = (page: Page) => (
  <FieldsSummary
    fields={useJobFields(page.job)}
    expandable={!page.isDone}
    trackRaw={page.tracks.trackRaw}
    runStatusHistory={page.tracks.runStatusHistory}
    loadingTracks={page.tracks.loading}
    {...pencil(page, page.editors.fields)}
  />
);

export const Equipment = (page: Page) => (
  <EquipmentSummary
    equipment={page.job.equipment}
    overrideRate={page.job.equipment?.rate?.value}
    {...pencil(page, page.editors.equipment)}
  />
);

// ---------------------------------------------------------------- people

export function Assigned(page: Page) {
  const { t } = useIntl();
  const { assignedAccount } = page.job;
  const frame = { label: t('jobs.assigned'), ...pencil(page, page.editors.members) };
  if (assignedAccount) return <AccountSummary account={assignedAccount} {...frame} />;
  return (
    <SummaryWrapper {...frame}>
      <SummaryText>{t('jobs.jobSummary.notSet')}</SummaryText>
    </SummaryWrapper>
  );
}

const PICTURE = 24;

export function PlannedBy({ author }: Page) {
  const { t } = useIntl();
  return <AccountSummary label={t('jobs.plannedBy')} account={author!.account} userPicSize={PICTURE} />;
}

export function VerifiedBy({ job: { id: jobId, review }, processing }: Page) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { reviewer, status, comment } = review!;
  return (
    <AccountSummary
      label={t('jobs.requestReview.verifiedBy')}
      account={reviewer}
      userPicSize={PICTURE}
      appendChildAfter={status && <ReviewStatusInfo status={status} comment={comment} />}
      onEdit={() => navigation.navigate('EditRequestReview', { jobId, reviewerId: reviewer?.id })}
      processing={processing}
    />
  );
}

export function CompletedBy(page: Page) {
  const { t } = useIntl();
  return (
    <AccountSummary
      label={t('jobs.completedBy')}
      account={page.job.assignedAccount}
      userPicSize={PICTURE}
      appendChildAfter={
        <SafetyChecklistSummary jobSafetyCheckList={page.job.safetyChecklist} style={styles.underName} />
      }
      {...pencil(page, page.editors.members)}
    />
  );
}

const styles = StyleSheet.create({
  table: { marginHorizontal: 16, marginVertical: 12 },
  underName: { marginTop: 4, marginLeft: PICTURE + 8 },
});
