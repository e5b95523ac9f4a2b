import { useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useLocationCountry, useUserData } from '@/core/currentFarm';
import { useProfile } from '@/core/profile';
import { JobTypeEnum } from '@/core/schema/enums';
import { getUniqueLocationCategories } from '@/farm/fields/crops';
import { useJobStore } from '@/farm/jobDraft/store';
import { makeTreatmentInput } from '@/farm/jobDraft/treatments';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { emptyArr } from '@/lib/values';
import { Divider } from '@/ui/layout';
import { useDraftCopy } from '../useDraftCopy';
import { useEditor, WizardStep } from '../WizardStep';
import { CausePicker } from './CausePicker';
import { GrowthStages } from './growthStages/GrowthStages';
import { Justifications } from './Justifications';
import { isChosen, isTreatmentStepReady, needsJustification, type OpenStage } from './logic';
import { TreatmentPicker } from './TreatmentPicker';
import { useDoseUnits } from './useDoseUnits';
import { useTypedTreatments } from './useTypedTreatments';

/** What a job is done with, at which rate, and what against */
export function ConfigureTreatmentScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const profile = useProfile();
  const country = useLocationCountry();
  const { isAdvisor, isSIEXLocation } = useUserData();
  const scrollRef = useRef<ScrollView>(null);

  const jobType = useJobStore((draft) => draft.jobType);
  const fields = useJobStore((draft) => draft.fields);
  const { treatments, setTreatments, keepTreatments } = useTypedTreatments(editor.isEditing);
  const [causes, setCauses] = useDraftCopy((draft) => draft.causes);
  const [justificationIds, setJustificationIds] = useDraftCopy((draft) => draft.justificationIds ?? emptyArr);
  const [stages, setStages] = useDraftCopy<readonly OpenStage[]>((draft) => draft.bbchStages);

  const { hasCauses, hasGrowthStages } = JOB_TYPES[jobType];
  const crops = hasGrowthStages ? getUniqueLocationCategories(fields) : [];
  const stagesOfCrops = stages.filter(({ categoryId }) => crops.some(({ id }) => id === categoryId));
  const units = useDoseUnits();
  const isReady = isTreatmentStepReady(
    { jobType, fields, treatments, causes, justificationIds, stages: stagesOfCrops },
    { isSIEXLocation, units },
  );

  const bbchStages = stagesOfCrops.filter(isChosen);
  const keep = () => {
    const draft = useJobStore.getState();
    draft.setCauses(causes);
    keepTreatments();
    draft.setJustificationIds(justificationIds);
    if (hasGrowthStages) draft.setBbchStages(bbchStages);
  };
  const confirm = () => {
    keep();
    // Nobody else is asked: an advisor's job is a recommendation.
    if (isAdvisor && !editor.isEditing)
      useJobStore.getState().changeAssignedAccount({ ...profile, assignedAccountId: profile.id });
    return {
      causeIds: causes.map(({ id }) => id),
      treatments: treatments.map(makeTreatmentInput),
      adjustedProductsPercentage: useJobStore.getState().adjustedProductsPercentage, // rates that are typed anew are not
      justificationIds: [...justificationIds],
      ...(hasGrowthStages && {
        bbchStages: bbchStages.map(({ categoryId, bbchStageId }) => ({ categoryId, bbchStageId })),
      }),
    };
  };

  const plan = isAdvisor ? 'jobs.configureTreatment.recommendTitle' : 'jobs.configureTreatment.title';
  const title = `${t(editor.isEditing ? 'jobs.configureTreatment.editTitle' : plan)} • ${t(`jobs.types.${jobType}`)}`;
  return (
    <WizardStep
      title={title}
      subtitle={editor.isEditing ? undefined : t('jobs.configureTreatment.newSubtitle')}
      editor={editor}
      confirm={isReady ? confirm : undefined}
      keep={keep}
      entered={[causes, treatments.map(makeTreatmentInput), justificationIds, stages]}
      scrollRef={scrollRef}
      contentStyle={{ gap: 16 }}
    >
      {hasCauses && (
        <>
          <CausePicker causes={causes} setCauses={setCauses} />
          <Divider />
        </>
      )}
      {fields.length > 0 && (
        <TreatmentPicker
          treatments={treatments}
          setTreatments={setTreatments}
          title={title}
          isEditing={editor.isEditing}
          isNeeded
          scrollRef={scrollRef}
        />
      )}
      {(country === 'ES' || isSIEXLocation) && jobType === JobTypeEnum.Spraying && (
        <>
          <Divider />
          <Justifications
            justificationIds={justificationIds}
            setJustificationIds={setJustificationIds}
            isNeeded={needsJustification(jobType, isSIEXLocation)}
          />
        </>
      )}
      {crops.length > 0 && (
        <>
          <Divider />
          <GrowthStages crops={crops} stages={stagesOfCrops} setStages={setStages} />
        </>
      )}
    </WizardStep>
  );
}
