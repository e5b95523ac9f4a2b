import { type RefObject, useEffect, useState } from 'react';
import type { ScrollView } from 'react-native';
import { useUserData } from '@/core/currentFarm';
import { JobTypeEnum } from '@/core/schema/enums';
import { useJobStore } from '@/farm/jobDraft/store';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { useAppNavigation } from '@/ui/navigation';
import { StepSection } from '../StepSection';
import { getAmountName, TreatmentRows } from './TreatmentRows';

type Treatments = readonly TreatmentListItemType[];

type TreatmentPickerProps = {
  treatments: Treatments;
  setTreatments: (next: Treatments | ((current: Treatments) => Treatments)) => void;
  /** Of the picker that it opens */
  title: string;
  /** "Treatments" when absent */
  sectionTitle?: string;
  isEditing: boolean;
  /** Nobody can go on without one. */
  isNeeded?: boolean;
  scrollRef: RefObject<ScrollView | null>;
};

/** Leads from the amount of one product to that of the next. */
function useAmountChain(count: number, scrollRef: RefObject<ScrollView | null>): InputHelper {
  const make = () => ({
    count,
    helper: new InputHelper(Array.from({ length: count }, (_, index) => getAmountName(index))),
  });
  const [chain, setChain] = useState(make);
  if (chain.count !== count) setChain(make());
  useEffect(() => chain.helper.setScrollViewRef(scrollRef), [chain.helper, scrollRef]);
  return chain.helper;
}

/** What the job is done with */
export function TreatmentPicker({
  treatments,
  setTreatments,
  title,
  sectionTitle,
  isEditing,
  isNeeded = false,
  scrollRef,
}: TreatmentPickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { isSIEXLocation } = useUserData();
  const jobType = useJobStore((draft) => draft.jobType);
  const singlePick = isSIEXLocation && jobType === JobTypeEnum.Fertilizer; // the registry takes one fertilizer a job
  const inputHelper = useAmountChain(treatments.length, scrollRef);

  const choose = () =>
    navigation.navigate(isEditing ? 'ProductsPickerModal' : 'ProductsPicker', {
      jobType,
      selectedTreatments: treatments,
      setSelectedTreatments: setTreatments,
      title,
      modal: isEditing,
      singlePick,
    });
  return (
    <StepSection
      title={sectionTitle ?? t('treatments.treatments')}
      help={sectionTitle ? undefined : t('treatments.helper')}
      isMissing={isNeeded && treatments.length === 0}
      action={
        !(singlePick && treatments.length > 0) && (
          <AddButton onPress={choose}>{t('jobs.configureTreatment.addTreatment')}</AddButton>
        )
      }
    >
      <TreatmentRows treatments={treatments} setTreatments={setTreatments} inputHelper={inputHelper} />
    </StepSection>
  );
}
