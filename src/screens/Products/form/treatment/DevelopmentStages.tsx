import { StyleSheet, View } from 'react-native';
import type { PlantMilestoneTypeEnum } from '@/core/schema/enums';
import { getDevelopmentStageOptions, startRangeAt } from '@/farm/products/developmentStages';
import { useIntl } from '@/i18n';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { FormSection } from '../FormSection';
import { StageBar } from './StageBar';
import type { TreatmentSectionProps } from './TreatmentForm';

/** Between which stages of the plant the product may be used */
export function DevelopmentStages({ form }: Pick<TreatmentSectionProps, 'form'>) {
  const { t } = useIntl();
  const { plantMilestonesFrom: from, plantMilestonesTo: to } = form.values;
  const stages = getDevelopmentStageOptions(t);
  return (
    <FormSection
      title="treatments.createTreatment.relevantDevelopmentStage.title"
      form={form}
      names={['plantMilestonesFrom', 'plantMilestonesTo']}
    >
      <View style={styles.row}>
        <AppPicker
          label={t('treatments.createTreatment.relevantDevelopmentStage.from')}
          data={stages}
          value={from}
          onChange={(id) => form.change(startRangeAt(id as PlantMilestoneTypeEnum, to))}
          containerStyle={styles.cell}
        />
        <AppPicker
          label={t('treatments.createTreatment.relevantDevelopmentStage.to')}
          data={stages.slice(stages.findIndex(({ id }) => id === from))}
          value={to}
          onChange={(id) => form.change({ plantMilestonesTo: id as PlantMilestoneTypeEnum })}
          disabled={!from}
          containerStyle={styles.cell}
        />
      </View>
      <StageBar from={from} to={to} />
    </FormSection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, marginBottom: 16 },
  cell: { flex: 1 },
});
