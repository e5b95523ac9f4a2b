import { StyleSheet, View } from 'react-native';
import type { DraftSeed, DraftSowPlant } from '@/farm/jobDraft/types';
import { useIntl } from '@/i18n';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { OptionalSection } from './OptionalSection';

type SeedDetailsSectionProps = { sowPlant: DraftSowPlant; onChange: (change: Partial<DraftSowPlant>) => void };

/** What the bag or the plant passport says */
export function SeedDetailsSection({ sowPlant: { seed, showSeedDetails }, onChange }: SeedDetailsSectionProps) {
  const { t } = useIntl();
  const change = (part: Partial<DraftSeed>) => onChange({ seed: { ...seed, ...part } });
  const forget = { name: '', registrationNumber: undefined, batchNumber: undefined };
  return (
    <OptionalSection
      title={t('jobs.sowPlant.seedDetails')}
      isOpen={showSeedDetails}
      onOpen={() => onChange({ showSeedDetails: true })}
      onRemove={() => onChange({ showSeedDetails: false, seed: { ...seed, ...forget } })}
    >
      <View style={styles.inputs}>
        <InputOutlined
          autoFocus={seed.name === ''}
          label={t('jobs.sowPlant.seedName')}
          placeholder={t('jobs.sowPlant.seedNamePlaceholder')}
          value={seed.name}
          required
          onChangeText={(name) => change({ name })}
          containerStyle={styles.noGap}
        />
        <InputOutlined
          label={t('jobs.sowPlant.registrationNumber')}
          placeholder={t('jobs.sowPlant.registrationNumberPlaceholder')}
          value={seed.registrationNumber ?? ''}
          onChangeText={(text) => change({ registrationNumber: text || undefined })}
          containerStyle={styles.noGap}
        />
        <InputOutlined
          label={t('jobs.sowPlant.batchNumber')}
          placeholder={t('jobs.sowPlant.batchNumberPlaceholder')}
          value={seed.batchNumber ?? ''}
          onChangeText={(text) => change({ batchNumber: text || undefined })}
          containerStyle={styles.noGap}
        />
      </View>
    </OptionalSection>
  );
}

const styles = StyleSheet.create({ inputs: { gap: 16 }, noGap: { marginBottom: 0 } });
