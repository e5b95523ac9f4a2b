import { useState } from 'react';
import { useSave } from '@/core/graphql/useSave';
import { makeEquipmentInput } from '@/farm/jobDraft/equipment';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { FormScreen } from '@/ui/FormScreen';
import { Divider } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { useFormGuard } from '@/ui/useLeaveGuard';
import { EquipmentSection } from '../equipment/EquipmentSection';
import { useEquipmentChoice } from '../equipment/useEquipmentChoice';
import { AssigneeSection, useAssignee } from '../people/AssigneeSection';

/** An advisor has recommended the job: the farm says who does it, and with which machine. */
export function ConfigureAcceptedJobScreen({ navigation }: ScreenProps<'ConfigureAcceptedJobModal'>) {
  const { t } = useIntl();
  const [{ jobType, onAccept }] = useState(useJobStore.getState);
  const { save } = useSave();
  const choice = useEquipmentChoice();
  const [assignee, setAssignee] = useAssignee();
  const equipment = makeEquipmentInput(choice.equipment);
  useFormGuard([equipment, choice.productsPercentage, choice.waterPercentage, assignee.assignedAccountId]);

  const accept = () => {
    const input = { assignedAccountId: assignee.assignedAccountId, ...(equipment && { equipment }) };
    void save(
      async () => onAccept?.(input),
      'errors.acceptJob.message',
      () => navigation.goBack(),
    );
  };
  return (
    <FormScreen
      modal
      title={`${t('jobs.configureAcceptedJob.edit')} • ${t(`jobs.types.${jobType}`)}`}
      subtitle={t('jobs.configureAcceptedJob.subtitle')}
      action={{ label: t('labels.save'), onPress: choice.isReady ? accept : undefined }}
      contentStyle={{ gap: 16 }}
    >
      <EquipmentSection choice={choice} />
      <Divider />
      <AssigneeSection assignee={assignee} onChange={setAssignee} isModal />
    </FormScreen>
  );
}
