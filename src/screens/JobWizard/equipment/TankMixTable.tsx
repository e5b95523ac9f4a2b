import { StyleSheet, View } from 'react-native';
import { JobConsumptionTable } from '@/farm/tankMix/JobConsumptionTable';
import type { useTankMix } from '@/farm/tankMix/useTankMix';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';

/** The mix as it is known. That of before pales while the new one is computed, and is gone when that fails. */
export const TankMixTable = ({ mix }: { mix: ReturnType<typeof useTankMix> }) =>
  mix.error ? (
    <ScreenLoader error={mix.error} onRetry={mix.retry} style={null} />
  ) : (
    <View aria-busy={mix.isLoading} style={mix.isLoading && styles.pale}>
      <JobConsumptionTable isCard hideLastTank jobConsumption={mix.consumption} />
    </View>
  );

const styles = StyleSheet.create({ pale: { opacity: 0.4 } });
