import { View } from 'react-native';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { StepSection } from '../StepSection';
import { EquipmentListItem, NoEquipmentItem } from './EquipmentRows';
import { PickedEquipment } from './PickedEquipment';
import type { EquipmentChoice } from './useEquipmentChoice';
import { useMachines } from './useMachines';

/** The machines to choose from, or the one that is chosen with all that belongs to it */
export function EquipmentSection({ choice }: { choice: EquipmentChoice }) {
  const { t } = useIntl();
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
    >
      {isLoading || error ? (
        <ScreenLoader error={error} onRetry={refetch} style={null} />
      ) : (
        <View accessibilityRole="radiogroup">
          <NoEquipmentItem equipment={choice.equipment} unsetEquipment={() => choice.setEquipment(undefined)} />
          {machines.map((machine) => (
            <EquipmentListItem key={machine.id} equipment={machine} onHandlePress={choice.setEquipment} />
          ))}
        </View>
      )}
    </StepSection>
  );
}
