import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { JobConsumptionTable } from '@/farm/tankMix/JobConsumptionTable';
import type { useTankMix } from '@/farm/tankMix/useTankMix';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';

type TankMixTableProps = {
  mix: ReturnType<typeof useTankMix>;
  adjusted?: ComponentProps<typeof JobConsumptionTable>['adjusted'];
};

/** The mix as it is known. That of before pales while the new one is computed, and is gone when that fails. */
export const TankMixTable = ({ mix, adjusted }: TankMixTableProps) =>
  mix.error ? (
    <ScreenLoader error={mix.error} onRetry={mix.retry} style={null} />
  ) : (
    <View aria-busy={mix.isLoading} style={mix.isLoading && styles.pale}>
      <JobConsumptionTable isCard hideLastTank jobConsumption={mix.consumption} adjusted={adjusted} />
    </View>
  );

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
