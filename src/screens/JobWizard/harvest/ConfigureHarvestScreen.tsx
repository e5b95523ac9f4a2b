import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HarvestCountingUnitEnum } from '@/core/schema/enums';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { HarvestCountInPicker } from '@/farm/harvests/HarvestCountInPicker';
import { useJobStore } from '@/farm/jobDraft/store';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { StepSection } from '../StepSection';
import { useDraftCopy } from '../useDraftCopy';
import { useEditor, WizardStep } from '../WizardStep';

/** How the harvest will be counted. Without boxes it is weighed. */
export function ConfigureHarvestScreen() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const editor = useEditor();
  const [{ harvestCountingUnitEditable }] = useState(useJobStore.getState);
  const [unit, setUnit] = useDraftCopy((draft) => draft.harvestCountingUnit);
  const { data, error } = useBoxes();
  const hasBoxes = Boolean(data?.boxes.length);
  // Without an answer, too: nobody could go on otherwise.
  if (!unit && !hasBoxes && (data || error)) setUnit(HarvestCountingUnitEnum.Weight);

  const keep = () => useJobStore.getState().setHarvestCountingUnit(unit ?? undefined);
  return (
    <WizardStep
      texts="configureHarvest"
      subtitle={t('jobs.configureHarvest.subtitle')}
      editor={editor}
      confirm={unit ? keep : undefined}
      keep={keep}
    >
      <StepSection title={t('labels.settings')}>
        <HarvestCountInPicker
          label={t('labels.countIn')}
          value={unit}
          required
          onChange={setUnit}
          disabled={!hasBoxes || !harvestCountingUnitEditable}
        />
        {data && !hasBoxes && (
          <Touchable onPress={() => navigation.navigate('CreateHarvestBox')}>
            <AppText style={styles.warning}>{t('jobs.configureEquipment.boxesNotCreated')}</AppText>
          </Touchable>
        )}
      </StepSection>
    </WizardStep>
  );
}

const styles = StyleSheet.create({ warning: { fontSize: 14, lineHeight: 20, color: COLOR_MAIN } });
