import { StyleSheet, View } from 'react-native';
import { useJustifications } from '@/farm/jobs/data';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { TouchableChip } from '@/ui/controls/chips';
import { StepSection } from '../StepSection';

type JustificationsProps = {
  justificationIds: readonly string[];
  setJustificationIds: (ids: readonly string[]) => void;
  isNeeded: boolean;
};

/** Why plant protection is used, in the words of the Spanish registry */
export function Justifications({ justificationIds, setJustificationIds, isNeeded }: JustificationsProps) {
  const { t } = useIntl();
  const { justifications, loading, error, refetch } = useJustifications();
  const toggle = (id: string) =>
    setJustificationIds(
      justificationIds.includes(id) ? justificationIds.filter((one) => one !== id) : [...justificationIds, id],
    );
  return (
    <StepSection
      title={t('jobs.configureTreatment.justification')}
      help={t('jobs.configureTreatment.justificationHelper')}
      isMissing={isNeeded && justificationIds.length === 0}
    >
      {loading || error ? (
        <ScreenLoader title={t('labels.loading')} error={error} onRetry={refetch} style={null} />
      ) : (
        <View style={styles.chips}>
          {justifications.map(({ id, name }) => (
            <TouchableChip key={id} active={justificationIds.includes(id)} onPress={() => toggle(id)}>
              {name ?? ''}
            </TouchableChip>
          ))}
        </View>
      )}
    </StepSection>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
});
