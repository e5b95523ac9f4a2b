import { Fragment } from 'react';
import { useJobStore } from '@/farm/jobDraft/store';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { MarkedArea } from '@/ui/forms/MarkedArea';
import { Divider } from '@/ui/layout';
import { StepSection } from '../StepSection';
import { EquipmentListItem, NoEquipmentItem } from './EquipmentRows';
import { PickedEquipment } from './PickedEquipment';
import type { EquipmentChoice } from './useEquipmentChoice';
import { useMachines } from './useMachines';

/** The machines to choose from, or the one that is chosen with all that belongs to it */
export function EquipmentSection({ choice }: { choice: EquipmentChoice }) {
  const { t } = useIntl();
  const { needsEquipment } = JOB_TYPES[useJobStore((draft) => draft.jobType)];
  const { machines, isLoading, error, refetch, create } = useMachines(choice.setEquipment);
  if (choice.equipment)
    return (
      <StepSection title={t('profile.equipment.title')} help={t('profile.equipment.helper')}>
        <PickedEquipment choice={choice} />
      </StepSection>
    );
  return (
    <StepSection
      title={t('profile.equipment.title')}
      help={t('profile.equipment.helper')}
      action={
        <AddButton testID="addTreatmentButton" onPress={create} disabled={isLoading}>
          {t('profile.equipment.newEquipment')}
        </AddButton>
      }
      isMissing={needsEquipment && machines.length === 0}
    >
      {isLoading || error ? (
        <ScreenLoader error={error} onRetry={refetch} style={null} />
      ) : (
        <MarkedArea
          accessibilityRole="radiogroup"
          name={t('profile.equipment.title')}
          isMissing={needsEquipment && machines.length > 0}
          frame="loose"
        >
          {!needsEquipment && (
            <NoEquipmentItem equipment={choice.equipment} unsetEquipment={() => choice.setEquipment(undefined)} />
          )}
          {machines.map((machine, index) => (
            <Fragment key={machine.id}>
              {!(needsEquipment && index === 0) && <Divider />}
              <EquipmentListItem equipment={machine} onHandlePress={choice.setEquipment} />
            </Fragment>
          ))}
        </MarkedArea>
      )}
    </StepSection>
  );
}
