import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useJobStore } from '@/farm/jobDraft/store';
import { useTankMix } from '@/farm/tankMix/useTankMix';
import { useIntl } from '@/i18n';
import { OutlinedButton } from '@/ui/controls/buttons';
import { SettingsIcon } from '@/ui/icons';
import { Divider } from '@/ui/layout';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { COLOR_MAIN } from '@/ui/theme';
import { StepSection } from '../StepSection';
import { MixWarnings } from '../treatment/labelAlerts/ProductWarnings';
import { AdjustTankMixBottomSheet } from './adjust/AdjustTankMixBottomSheet';
import { TankMixTable } from './TankMixTable';
import type { EquipmentChoice } from './useEquipmentChoice';

/** As long as somebody types, no mix is asked for. */
const QUIET_MS = 500;

/** What goes into the tank of the chosen sprayer. Of a new job it can be adjusted to trees and driving. */
export function TankMix({ choice }: { choice: EquipmentChoice }) {
  const { t } = useIntl();
  const sheet = useModalControls();
  const [canAdjust] = useState(() => !useJobStore.getState().onEdit && !useJobStore.getState().onAccept);
  const { equipment, productsPercentage, waterPercentage, getTreatments } = choice;
  const chosen = {
    equipment,
    treatments: getTreatments(productsPercentage),
    adjustedProductsPercentage: productsPercentage,
    adjustedWaterPercentage: waterPercentage,
  };
  const mix = useTankMix(chosen, { quietMs: QUIET_MS });
  return (
    <View style={styles.mix}>
      <Divider />
      <StepSection
        title={t(mix.isLoading ? 'jobs.configureEquipment.tankMixLoading' : 'jobs.configureEquipment.tankMix')}
        action={
          canAdjust && (
            <OutlinedButton
              prepend={<SettingsIcon color={COLOR_MAIN} width={18} height={18} style={styles.icon} />}
              onPress={sheet.open}
              disabled={mix.isLoading}
            >
              {t('jobs.configureEquipment.adjust')}
            </OutlinedButton>
          )
        }
      />
      <TankMixTable mix={mix} adjusted={chosen} />
      <MixWarnings mix={chosen} />
      <AdjustTankMixBottomSheet choice={choice} isOpen={sheet.visible} onClose={sheet.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  mix: { gap: 12 },
  icon: { marginRight: 6 },
});
