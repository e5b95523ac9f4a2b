import { StyleSheet, View } from 'react-native';
import { CausePickerByFullItem } from '@/farm/causes/CausePickerByFullItem';
import type { JobDraft } from '@/farm/jobDraft/types';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { CloseableChip } from '@/ui/controls/chips';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { StepSection } from '../StepSection';

type CausePickerProps = { causes: JobDraft['causes']; setCauses: (causes: JobDraft['causes']) => void };

/** What the job is done against */
export function CausePicker({ causes, setCauses }: CausePickerProps) {
  const { t } = useIntl();
  const options = useModalControls();
  return (
    <StepSection
      title={t('jobs.cause')}
      help={t('causes.helper')}
      isMissing={causes.length === 0}
      action={<AddButton onPress={options.open}>{t('jobs.configureTreatment.addCause')}</AddButton>}
    >
      <View style={styles.chips}>
        {causes.map(({ id, name }) => (
          <CloseableChip key={id} peachCheap onClose={() => setCauses(causes.filter((cause) => cause.id !== id))}>
            {name}
          </CloseableChip>
        ))}
      </View>
      <CausePickerByFullItem
        optionsVisible={options.visible}
        hideOptions={options.close}
        multipleValue={causes}
        onMultipleChange={setCauses}
      />
    </StepSection>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
});
