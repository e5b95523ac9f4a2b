import { useIntl } from '@/i18n';
import { useEditor, WizardStep } from '../WizardStep';
import { EquipmentSection } from './EquipmentSection';
import { useEquipmentChoice } from './useEquipmentChoice';

/** Which machine a job is done with, and for spraying what goes into its tank */
export function ConfigureEquipmentScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const choice = useEquipmentChoice();
  return (
    <WizardStep
      texts="configureEquipment"
      subtitle={t('jobs.configureEquipment.newSubtitle')}
      editor={editor}
      confirm={choice.isReady ? choice.confirm : undefined}
    >
      <EquipmentSection choice={choice} />
    </WizardStep>
  );
}
