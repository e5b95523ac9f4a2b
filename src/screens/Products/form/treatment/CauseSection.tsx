import { StyleSheet, View } from 'react-native';
import { CausePickerByFullItem } from '@/farm/causes/CausePickerByFullItem';
import { useIntl } from '@/i18n';
import { AddButton } from '@/ui/controls/buttons';
import { CloseableChip } from '@/ui/controls/chips';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { useModalControls } from '@/ui/overlays/useModalControls';
import type { TreatmentSectionProps } from './section';

/** What the treatment is used against */
export function CauseSection({ form: { values, change } }: Pick<TreatmentSectionProps, 'form'>) {
  const { t } = useIntl();
  const picker = useModalControls();
  const causes = values.treatmentCauses ?? [];
  return (
    <View style={styles.section}>
      <SectionTitle
        title="treatments.createTreatment.cause.title"
        action={<AddButton onPress={picker.open}>{t('treatments.createTreatment.cause.addCause')}</AddButton>}
      />
      <View style={causes.length > 0 && styles.chips}>
        {causes.map(({ id, name }) => (
          <CloseableChip
            key={id}
            peachCheap
            onClose={() => change({ treatmentCauses: causes.filter((cause) => cause.id !== id) })}
          >
            {name}
          </CloseableChip>
        ))}
      </View>
      <CausePickerByFullItem
        optionsVisible={picker.visible}
        hideOptions={picker.close}
        multipleValue={causes}
        onMultipleChange={(treatmentCauses) => change({ treatmentCauses })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginVertical: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: 8 },
});
