import { create } from 'zustand';
import type * as Api from '@/core/graphql/api';
import { newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { JobTypeEnum, type FieldTypeEnum, type HarvestCountingUnitEnum } from '@/core/schema/enums';
import { dayToApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { makeCopy, readJob } from './fromJob';
import { makeJobInput } from './input';
import { canAdjustFor, isRecord, withoutAdjustment } from './adjustment';
import { adjustTreatment, makeTreatmentInput } from './treatments';
import type { DraftField, DraftSeed, DraftSowPlant, JobDraft } from './types';

type Callbacks = {
  /**
   * Set while a step edits one part of a job. On "Save" the step calls it with its share of the update, and stays until
   * that has succeeded; a call without one, when the step's screen goes, only ends the editing.
   */
  onEdit?: (input?: Api.JobUpdateInput) => unknown;
  /** Set while a recommended job is being accepted. Its promise fails when that did not work. */
  onAccept?: (input: Api.AcceptJobInput) => unknown;
};

type JobActions = {
  setJobType: (jobType: JobTypeEnum) => void;
  setCustomJobType: (customJobType: JobDraft['customJobType']) => void;
  setMultiLocationJob: (job: JobDraft['multiLocationJob']) => void;
  setMultiLocationJobType: (type: JobDraft['multiLocationJobType']) => void;
  setFields: (fields: readonly DraftField[] | undefined) => void;
  /** Lays what is known anew over a field of the job. Its outline stays. */
  updateField: (field: Partial<DraftField> & { id: string }) => void;
  setCauses: (causes: JobDraft['causes']) => void;
  setTreatments: (treatments: JobDraft['treatments']) => void;
  setJustificationIds: (ids: JobDraft['justificationIds']) => void;
  setEquipment: (equipment: JobDraft['equipment']) => void;
  changeEquipmentApplicationRate: (value: string) => void;
  changeAssignedAccount: (account: JobDraft['assignedAccount']) => void;
  setDueDate: (day: string) => void;
  /** `isChosen` by the user; else it was filled in. */
  setStartDate: (moment: string | undefined, isChosen?: boolean) => void;
  setCompletedDate: (moment: string | undefined) => void;
  setComment: (comment: string) => void;
  setReviewerId: (accountId: string | undefined) => void;
  /** The rates follow. */
  setAdjustedProductsPercentage: (percentage: number) => void;
  setAdjustedWaterPercentage: (percentage: number) => void;
  setIsNewJob: (isNewJob: boolean) => void;
  setHarvestCountingUnit: (unit: HarvestCountingUnitEnum | undefined) => void;
  setSowPlant: (sowPlant: DraftSowPlant | null) => void;
  setSowPlantFieldType: (fieldType: FieldTypeEnum) => void;
  setSowPlantSeed: (seed: Partial<DraftSeed>) => void;
  setSowPlantVarieties: (varieties: DraftSowPlant['varieties']) => void;
  setSowPlantSelectedCategoryId: (id: string | null) => void;
  setSowPlantNewVarietyName: (name: string) => void;
  setSowPlantShowSeedDetails: (isShown: boolean) => void;
  setSowPlantNewVarietyIdentifier: (identifier: string) => void;
  setSowPlantNewVarietyWidth: (width: number | undefined) => void;
  setSowPlantNewVarietyLength: (length: number | undefined) => void;
  setBbchStages: (stages: JobDraft['bbchStages']) => void;
  changeOnEdit: (onEdit: Callbacks['onEdit']) => void;
  changeOnAccept: (onAccept: Callbacks['onAccept']) => void;
  setJobCreationSourceData: (data: JobDraft['jobCreationSourceData']) => void;
  createJobInput: (isSIEXLocation: boolean) => Api.JobInput;
  /** Takes a saved job over. What it keeps of its fields is completed from the farm's. */
  createStoreFromJobApi: (job: Api.JobFragment, farmFields?: readonly DraftField[]) => void;
  /** Makes a new job of the saved one that is held. */
  turnIntoCopy: () => void;
  /** Whoever goes on with a job that he began before gives the key that its record has. */
  resetStore: (recordKey?: RecordKey) => void;
};

/** Built anew each time: the day that it is due on is today, and it gets a key of its own. */
const makeInitialState = (recordKey = newRecordKey()): JobDraft & Callbacks => ({
  recordKey,
  jobType: JobTypeEnum.Spraying,
  customJobType: undefined,
  multiLocationJob: undefined,
  multiLocationJobType: null,
  fields: [],
  causes: [],
  treatments: [],
  justificationIds: undefined,
  equipment: undefined,
  assignedAccount: undefined,
  dueDate: dayToApiFormat(getNow()),
  movedFrom: undefined,
  startDate: undefined,
  completedDate: undefined,
  hasChosenStart: false,
  comment: undefined,
  reviewerId: undefined,
  jobConsumption: undefined,
  adjustedProductsPercentage: 100,
  adjustedWaterPercentage: 100,
  isNewJob: true,
  harvestCountingUnit: undefined,
  harvestCountingUnitEditable: true,
  sowPlant: null,
  clearFieldId: undefined,
  bbchStages: [],
  onEdit: undefined,
  onAccept: undefined,
  jobCreationSourceData: { source: 'selectJobType' },
});

/** Rates that are typed anew are adjusted anew, or larger trees could get less. */
const isSameMix = (held: JobDraft['treatments'], treatments: JobDraft['treatments']): boolean =>
  JSON.stringify(held.map(makeTreatmentInput)) === JSON.stringify(treatments.map(makeTreatmentInput));

/** A saved job as it would be sent to the server */
export const makeInputOfJob = (job: Api.JobFragment, farmFields?: readonly DraftField[]): Api.JobInput =>
  makeJobInput({ ...makeInitialState(), ...readJob(job, farmFields) }, false);

/**
 * The one job that is being written, from the choice of its type to the last button of the preview. The same steps edit
 * a saved job. It is emptied by the entries of the wizard, its close button, and the end of a final action.
 */
export const useJobStore = create<JobDraft & Callbacks & JobActions>()((set, get) => {
  /** Only while something is being sown or planted */
  const changeSowPlant = (change: Partial<DraftSowPlant>) =>
    set(({ sowPlant }) => ({ sowPlant: sowPlant && { ...sowPlant, ...change } }));
  return {
    ...makeInitialState(),
    setJobType: (jobType) => set({ jobType }),
    setCustomJobType: (customJobType) => set({ customJobType }),
    setMultiLocationJob: (multiLocationJob) => set({ multiLocationJob }),
    setMultiLocationJobType: (multiLocationJobType) => set({ multiLocationJobType }),
    setFields: (fields = []) =>
      set((draft) => ({ fields, ...(!isRecord(draft) && !canAdjustFor(fields) && withoutAdjustment(draft)) })),
    updateField: (changed) =>
      set(({ fields }) => ({
        fields: fields.map((field) =>
          field.id === changed.id ? { ...field, ...changed, geometry: field.geometry } : field,
        ),
      })),
    setCauses: (causes) => set({ causes }),
    setTreatments: (treatments) =>
      set((held) => ({
        treatments,
        ...(!isSameMix(held.treatments, treatments) && { adjustedProductsPercentage: 100 }),
      })),
    setJustificationIds: (justificationIds) => set({ justificationIds }),
    setEquipment: (equipment) => set({ equipment }),
    changeEquipmentApplicationRate: (value) =>
      set(({ equipment }) =>
        equipment?.rate ? { equipment: { ...equipment, rate: { ...equipment.rate, value } } } : {},
      ),
    changeAssignedAccount: (assignedAccount) => set({ assignedAccount }),
    setDueDate: (dueDate) => set({ dueDate, movedFrom: undefined }),
    setStartDate: (startDate, hasChosenStart = false) => set({ startDate, hasChosenStart }),
    setCompletedDate: (completedDate) => set({ completedDate }),
    setComment: (comment) => set({ comment }),
    setReviewerId: (reviewerId) => set({ reviewerId }),
    setAdjustedProductsPercentage: (adjustedProductsPercentage) =>
      set(({ treatments, adjustedProductsPercentage: held }) => ({
        adjustedProductsPercentage,
        treatments: treatments.map((treatment) => adjustTreatment(treatment, adjustedProductsPercentage, held)),
      })),
    setAdjustedWaterPercentage: (adjustedWaterPercentage) => set({ adjustedWaterPercentage }),
    setIsNewJob: (isNewJob) => set({ isNewJob }),
    setHarvestCountingUnit: (harvestCountingUnit) => set({ harvestCountingUnit }),
    setSowPlant: (sowPlant) => set({ sowPlant }),
    setSowPlantFieldType: (newFieldType) => changeSowPlant({ newFieldType }),
    setSowPlantSeed: (seed) =>
      set(({ sowPlant }) => ({ sowPlant: sowPlant && { ...sowPlant, seed: { ...sowPlant.seed, ...seed } } })),
    setSowPlantVarieties: (varieties) => changeSowPlant({ varieties }),
    setSowPlantSelectedCategoryId: (selectedCategoryId) => changeSowPlant({ selectedCategoryId }),
    setSowPlantNewVarietyName: (newVarietyName) => changeSowPlant({ newVarietyName }),
    setSowPlantShowSeedDetails: (showSeedDetails) => changeSowPlant({ showSeedDetails }),
    setSowPlantNewVarietyIdentifier: (newVarietyIdentifier) => changeSowPlant({ newVarietyIdentifier }),
    setSowPlantNewVarietyWidth: (newVarietyWidth) => changeSowPlant({ newVarietyWidth }),
    setSowPlantNewVarietyLength: (newVarietyLength) => changeSowPlant({ newVarietyLength }),
    setBbchStages: (bbchStages) => set({ bbchStages }),
    changeOnEdit: (onEdit) => set({ onEdit }),
    changeOnAccept: (onAccept) => set({ onAccept }),
    setJobCreationSourceData: (jobCreationSourceData) => set({ jobCreationSourceData }),
    createJobInput: (isSIEXLocation) => makeJobInput(get(), isSIEXLocation),
    createStoreFromJobApi: (job, farmFields) => set({ ...makeInitialState(), ...readJob(job, farmFields) }),
    turnIntoCopy: () => set((draft) => ({ ...makeCopy(draft), recordKey: newRecordKey(), onEdit: undefined })),
    resetStore: (recordKey) => set(makeInitialState(recordKey)),
  };
});
