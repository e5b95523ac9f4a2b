import { makeEquipmentInput } from '@/farm/jobDraft/equipment';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { pick } from '@/lib/records';
import { useEditor, WizardStep } from '../WizardStep';
import { EquipmentSection } from './EquipmentSection';
import { useEquipmentChoice } from './useEquipmentChoice';

const ADJUSTED = ['adjustedProductsPercentage', 'adjustedWaterPercentage'] as const;

/** Which machine a job is done with, and for spraying what goes into its tank */
export function ConfigureEquipmentScreen() {
  const { t } = useIntl();
  const editor = useEditor();
  const choice = useEquipmentChoice();
  const confirm = () => {
    const held = useJobStore.getState();
    choice.keep();
    const isFittedAnew = ADJUSTED.some((name) => useJobStore.getState()[name] !== held[name]);
    return {
      equipment: makeEquipmentInput(choice.equipment) ?? null, // left out, the saved machine would stay
      ...(isFittedAnew && pick(useJobStore.getState().createJobInput(false), ['treatments', ...ADJUSTED])),
    };
  };
  return (
    <WizardStep
      texts="configureEquipment"
      subtitle={t('jobs.configureEquipment.newSubtitle')}
      editor={editor}
      confirm={choice.isReady ? confirm : undefined}
      keep={choice.keep}
      entered={[makeEquipmentInput(choice.equipment), choice.productsPercentage, choice.waterPercentage]}
    >
      <EquipmentSection choice={choice} />
    </WizardStep>
  );
}
