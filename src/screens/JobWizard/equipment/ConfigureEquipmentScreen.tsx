import { makeEquipmentInput } from '@/farm/jobDraft/equipment';
import { useIntl } from '@/i18n';
import { useEditor, WizardStep } from '../WizardStep';
import { EquipmentSection } from './EquipmentSection';
import { useEquipmentChoice } from './useEquipmentChoice';

/** Which machine a job is done with, and for spraying what goes into its tank */
export function ConfigureEquipmentScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const choice = useEquipmentChoice();
  const confirm = () => {
    choice.keep();
    return { equipment: makeEquipmentInput(choice.equipment) ?? null }; // left out, the saved machine would stay
  };
  return (
    <WizardStep
      texts="configureEquipment"
      subtitle={t('jobs.configureEquipment.newSubtitle')}
      editor={editor}
      confirm={choice.isReady ? confirm : undefined}
      keep={choice.keep}
    >
      <EquipmentSection choice={choice} />
    </WizardStep>
  );
}
