import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { ApplicationRatesTable } from '@/farm/jobBlocks/sowPlant/ApplicationRatesTable';
import { useSowPlantSeedsPlants } from '@/farm/jobBlocks/sowPlant/useSowPlantSeedsPlants';
import type { DraftSowPlant, JobDraft } from '@/farm/jobDraft/types';
import { findUnmeasured } from '@/farm/jobDraft/uses';
import { useComputeJobConsumption } from '@/farm/jobs/data';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { ComputeJobConsumption } from '@/farm/tankMix/ComputeJobConsumption';
import { DoseBasis } from '@/farm/jobBlocks/fieldData/DoseBasis';
import { useArrival } from '@/ui/feedback/ArriveTogether';
import { MixWarnings } from '../treatment/labelAlerts/ProductWarnings';

type PreviewConsumptionProps = { draft: JobDraft; jobInput: Api.JobInput };

/** What the job will use up, as the server reckons it */
export function PreviewConsumption({ draft, jobInput }: PreviewConsumptionProps) {
  const { hasConsumption, hasTankMix } = JOB_TYPES[draft.jobType];
  // A field may have joined the job here, of which its plants or their height aren't known.
  const unmeasured = findUnmeasured(draft.treatments, draft.fields);
  if (draft.sowPlant)
    return <SowingRates sowPlant={draft.sowPlant} treatments={draft.treatments} jobInput={jobInput} />;
  if (!hasConsumption) return null;
  return (
    <View style={styles.table}>
      <ComputeJobConsumption
        key={unmeasured?.id} // reckoned anew once that is known
        jobInput={jobInput}
        hideLastTank
        hideTank={!hasTankMix}
      />
      {unmeasured && <DoseBasis amount={0} unit={unmeasured.unit} fields={unmeasured.fields} />}
      <MixWarnings mix={draft} />
    </View>
  );
}

type SowingRatesProps = Pick<JobDraft, 'treatments'> & { sowPlant: DraftSowPlant; jobInput: Api.JobInput };

function SowingRates({ sowPlant, treatments, jobInput }: SowingRatesProps) {
  const { isImperialUnitSystem } = useLocation();
  const { data, loading } = useComputeJobConsumption(jobInput);
  useArrival(loading && !data);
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
