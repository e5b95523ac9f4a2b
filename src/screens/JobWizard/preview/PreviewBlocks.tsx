import { useUserData } from '@/core/currentFarm';
import { CausesSummary } from '@/farm/jobBlocks/CausesSummary';
import { EquipmentSummary } from '@/farm/jobBlocks/EquipmentSummary';
import { FieldsSummary } from '@/farm/jobBlocks/FieldsSummary';
import { HarvestCountInSummary } from '@/farm/jobBlocks/HarvestSummary';
import { MultiLocationSummary } from '@/farm/jobBlocks/MultiLocationSummary';
import { BbchStagesSummary, ProductsSummary } from '@/farm/jobBlocks/ProductsSummary';
import { SowPlantSummary } from '@/farm/jobBlocks/sowPlant/SowPlantSummary';
import { getStagesOfFields } from '@/farm/jobDraft/input';
import type { JobDraft } from '@/farm/jobDraft/types';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { AccountSummary } from '@/farm/members/AccountSummary';
import { useIntl } from '@/i18n';
import { Divider } from '@/ui/layout';
import type { useEditors } from './useEditors';

type PreviewBlocksProps = { draft: JobDraft; editors: ReturnType<typeof useEditors> };

/** Where the work is done */
export function PreviewPlaces({ draft, editors }: PreviewBlocksProps) {
  const { sowPlant, treatments, multiLocationJobType, fields } = draft;
  return (
    <>
      {sowPlant && (
        <>
          <SowPlantSummary
            {...sowPlant}
            treatments={treatments}
            hideApplicationRates
            hideTreatments
            onEdit={editors.sowPlant}
            testID="sowPlantSeedInfo"
          />
          <Divider />
        </>
      )}
      {multiLocationJobType ? (
        <MultiLocationSummary multiLocation={multiLocationJobType} testID="multiLocation" />
      ) : (
        <FieldsSummary fields={fields} onEdit={editors.fields} testID="fieldsSummary" />
      )}
      <Divider />
    </>
  );
}

/** Who does it, with which machine, and how the harvest is counted. A recommendation leaves that to the farm. */
export function PreviewMeans({ draft, editors }: PreviewBlocksProps) {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  const { jobType, assignedAccount, equipment, harvestCountingUnit } = draft;
  return (
    <>
      {assignedAccount && (
        <>
          <AccountSummary
            label={t('jobs.assigned')}
            account={assignedAccount}
            onEdit={editors.members}
            testID="assignedUserSummary"
          />
          <Divider />
        </>
      )}
      {JOB_TYPES[jobType].hasEquipment && !isAdvisor && (
        <>
          <EquipmentSummary equipment={equipment} onEdit={editors.equipment} testID="equipmentSummary" />
          <Divider />
        </>
      )}
      {harvestCountingUnit && (
        <>
          <HarvestCountInSummary
            countingUnit={harvestCountingUnit}
            onEdit={editors.harvest}
            testID="harvestCountInSummary"
          />
          <Divider />
        </>
      )}
    </>
  );
}

/** What is applied, and against what */
export function PreviewTreatment({ draft, editors }: PreviewBlocksProps) {
  const { jobType, causes, treatments, bbchStages, fields, sowPlant } = draft;
  const { hasCauses, hasTreatments, hasGrowthStages } = JOB_TYPES[jobType];
  return (
    <>
      {sowPlant && (
        <SowPlantSummary
          {...sowPlant}
          treatments={treatments}
          hideApplicationRates
          hideSeedInfo
          onEdit={editors.sowPlant}
          testID="sowPlantTreatments"
        />
      )}
      {hasCauses && (
        <CausesSummary causes={causes.map(({ name }) => name)} onEdit={editors.treatment} testID="causesSummary" />
      )}
      {hasTreatments && (
        <ProductsSummary
          treatments={treatments}
          onEdit={hasCauses ? undefined : editors.treatment} // causes and products are changed together
          testID="productsSummary"
        />
      )}
      {hasGrowthStages && <BbchStagesSummary bbchStages={getStagesOfFields(bbchStages, fields)} />}
    </>
  );
}
