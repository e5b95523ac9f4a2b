import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { FieldTypeTiles } from '@/farm/fieldForm';
import { useJobStore } from '@/farm/jobDraft/store';
import { makeTreatmentInput, type TreatmentListItemType } from '@/farm/jobDraft/treatments';
import type { DraftSowPlant } from '@/farm/jobDraft/types';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { Divider } from '@/ui/layout';
import { StepSection } from '../StepSection';
import { TreatmentPicker } from '../treatment/TreatmentPicker';
import { useEditor, WizardStep } from '../WizardStep';
import { FieldAfterwards } from './distribution/FieldAfterwards';
import { addNewVariety, dropRemovedVarieties, isSowPlantComplete, startSowPlant } from './logic';
import { OptionalSection } from './OptionalSection';
import { SeedDetailsSection } from './SeedDetailsSection';
import { SeedsPlantsSection } from './SeedsPlantsSection';
import { useHeldValue } from './useHeldValue';

type Treatments = readonly TreatmentListItemType[];

/** What is sown or planted on the job's one field, and what that field becomes */
export function ConfigureSowPlantScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const { isEditing } = editor;
  const { isImperialUnitSystem } = useLocation();
  const scrollRef = useRef<ScrollView>(null);
  const draft = useJobStore.getState();
  const field = useJobStore(({ fields }) => fields[0]);

  const [sowPlant, setSowPlant] = useHeldValue(
    () => startSowPlant(field, draft.sowPlant, getNow()),
    draft.setSowPlant,
    isEditing,
  );
  const [treatments, setTreatments] = useHeldValue(() => draft.treatments, draft.setTreatments, isEditing);
  const [comment, setComment] = useHeldValue(() => draft.comment ?? '', draft.setComment, isEditing);
  const [hasComment, setHasComment] = useState(comment !== '');
  const change = (part: Partial<DraftSowPlant>) => setSowPlant({ ...sowPlant, ...part });

  const isComplete = isSowPlantComplete(sowPlant, field, treatments);
  const getResult = () => addNewVariety(sowPlant, field, { isImperial: isImperialUnitSystem, now: getNow() });
  const confirm = () => {
    // The way to a new job leads on to the distribution, which shows what goes. From the editor it is gone at once.
    draft.setSowPlant(isEditing ? dropRemovedVarieties(getResult(), field) : getResult());
    draft.setTreatments(treatments);
    draft.setComment(comment);
  };
  const title = t(isEditing ? 'jobs.configureTreatment.editTitle' : 'jobs.configureTreatment.title');
  return (
    <WizardStep
      title={`${title} • ${t('jobs.types.SOW_PLANT')}`}
      subtitle={t('jobs.sowPlant.details')}
      editor={editor}
      confirm={isComplete ? confirm : undefined}
      entered={[sowPlant, treatments.map(makeTreatmentInput), comment]}
      scrollRef={scrollRef}
      contentStyle={{ gap: 16 }}
    >
      <StepSection title={t('fields.meta.fieldType')}>
        <FieldTypeTiles chosen={sowPlant.newFieldType} onChoose={(newFieldType) => change({ newFieldType })} />
      </StepSection>
      <Divider />
      <SeedsPlantsSection field={field} sowPlant={sowPlant} onChange={change} />
      {isEditing && isComplete && <FieldAfterwards field={field} sowPlant={getResult()} />}
      <Divider />
      <TreatmentPicker
        treatments={treatments}
        setTreatments={(next: Treatments | ((current: Treatments) => Treatments)) =>
          setTreatments(typeof next === 'function' ? next(treatments) : next)
        }
        sectionTitle={t('jobs.sowPlant.additionalTreatments')}
        title={t('jobs.sowPlant.additionalTreatments')}
        isEditing={isEditing}
        scrollRef={scrollRef}
      />
      <Divider />
      <SeedDetailsSection sowPlant={sowPlant} onChange={change} />
      <Divider />
      <OptionalSection
        title={t('jobs.sowPlant.comments')}
        isOpen={hasComment}
        onOpen={() => setHasComment(true)}
        onRemove={() => {
          setHasComment(false);
          setComment('');
        }}
      >
        <InputOutlined
          multiline
          autoFocus={comment === ''}
          label={t('jobs.sowPlant.comments')}
          placeholder={t('jobs.sowPlant.commentsPlaceholder')}
          value={comment}
          onChangeText={setComment}
          style={{ minHeight: 100 }}
        />
      </OptionalSection>
    </WizardStep>
  );
}
