import { View } from 'react-native';
import type { PlantMilestoneTypeEnum } from '@/core/schema/enums';
import { getDevelopmentStageOptions, startRangeAt } from '@/farm/products/developmentStages';
import { useIntl } from '@/i18n';
import { tellMissing } from '@/ui/forms/missing';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { FormSection } from '@/ui/forms/record/FormSection';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { StageBar } from './StageBar';
import type { TreatmentSectionProps } from './section';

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
      <View style={sideBySide.row}>
        <AppPicker
          label={t('treatments.createTreatment.relevantDevelopmentStage.from')}
          data={stages}
          value={from}
          onChange={(id) => form.change(startRangeAt(id as PlantMilestoneTypeEnum, to))}
          containerStyle={sideBySide.long}
        />
        <AppPicker
          label={t('treatments.createTreatment.relevantDevelopmentStage.to')}
          data={stages.slice(stages.findIndex(({ id }) => id === from))}
          value={to}
          onChange={(id) => form.change({ plantMilestonesTo: id as PlantMilestoneTypeEnum })}
          disabled={!from}
          greyBecause={tellMissing([!from && t('treatments.createTreatment.relevantDevelopmentStage.from')])}
          containerStyle={sideBySide.long}
        />
      </View>
      <StageBar from={from} to={to} />
    </FormSection>
  );
}
