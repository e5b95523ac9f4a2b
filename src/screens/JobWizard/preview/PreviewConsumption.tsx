import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { ApplicationRatesTable } from '@/farm/jobBlocks/sowPlant/ApplicationRatesTable';
import { useSowPlantSeedsPlants } from '@/farm/jobBlocks/sowPlant/useSowPlantSeedsPlants';
import type { DraftSowPlant, JobDraft } from '@/farm/jobDraft/types';
import { useComputeJobConsumption } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { ComputeJobConsumption } from '@/farm/tankMix/ComputeJobConsumption';
import { MixWarnings } from '../treatment/labelAlerts/ProductWarnings';

type PreviewConsumptionProps = { draft: JobDraft; jobInput: Api.JobInput };

/** What the job will use up, as the server reckons it */
export function PreviewConsumption({ draft, jobInput }: PreviewConsumptionProps) {
  const { hasConsumption, hasTankMix } = JOB_TYPES[draft.jobType];
  if (draft.sowPlant)
    return <SowingRates sowPlant={draft.sowPlant} treatments={draft.treatments} jobInput={jobInput} />;
  if (!hasConsumption) return null;
  return (
    <View style={styles.table}>
      <ComputeJobConsumption jobInput={jobInput} hideLastTank hideTank={!hasTankMix} />
      <MixWarnings mix={draft} />
    </View>
  );
}

type SowingRatesProps = Pick<JobDraft, 'treatments'> & { sowPlant: DraftSowPlant; jobInput: Api.JobInput };

function SowingRates({ sowPlant, treatments, jobInput }: SowingRatesProps) {
  const { isImperialUnitSystem } = useLocation();
  const { data } = useComputeJobConsumption(jobInput);
  return (
    <ApplicationRatesTable
      seedsPlants={useSowPlantSeedsPlants(sowPlant.seed, sowPlant.varieties)}
      treatments={treatments}
      jobConsumption={data?.computeJobConsumption}
      isImperialUnitSystem={isImperialUnitSystem}
      testID="sowPlantApplicationRates"
    />
  );
}

const styles = StyleSheet.create({ table: { marginHorizontal: 16, marginVertical: 12 } });
