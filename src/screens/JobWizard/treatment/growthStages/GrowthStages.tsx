import { StyleSheet, View } from 'react-native';
import { formatCategoryName } from '@/farm/fields/crops';
import type { VarietyCategory } from '@/farm/fields/types';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { Divider } from '@/ui/layout';
import type { OpenStage } from '../logic';
import { BbchStagePicker } from './BbchStagePicker';
import { type BbchStage, useBbchStages } from './useBbchStages';

type GrowthStagesProps = {
  /** Of the job's fields */
  crops: readonly VarietyCategory[];
  stages: readonly OpenStage[];
  setStages: (change: (current: readonly OpenStage[]) => readonly OpenStage[]) => void;
};

/** How far each crop of the job has grown */
export function GrowthStages({ crops, stages, setStages }: GrowthStagesProps) {
  const { t } = useIntl();
  const { stages: stagesOfCrops, error, retry } = useBbchStages(crops.map(({ id }) => id));
  if (!stagesOfCrops) return <ScreenLoader error={error} onRetry={retry} style={null} />;

  const withStages = crops.filter(({ id }) => stagesOfCrops[id].length > 0);
  const without = crops.filter(({ id }) => stagesOfCrops[id].length === 0);
  const remove = (categoryId: string) => setStages((current) => current.filter((one) => one.categoryId !== categoryId));
  const choose = (crop: VarietyCategory, stage?: BbchStage) =>
    setStages((current) => [
      ...current.filter(({ categoryId }) => categoryId !== crop.id),
      {
        categoryId: crop.id,
        categoryName: formatCategoryName(crop),
        ...(stage && {
          bbchStageId: stage.id,
          bbchCode: stage.bbchCode,
          groupCode: stage.groupCode,
          stageName: stage.name,
        }),
      },
    ]);
  return (
    <View style={styles.section}>
      {withStages.map((crop, index) => {
        const open = stages.find(({ categoryId }) => categoryId === crop.id);
        return (
          <View key={crop.id} style={styles.section}>
            {index > 0 && <Divider />}
            <BbchStagePicker
              categoryName={formatCategoryName(crop)}
              bbchStages={stagesOfCrops[crop.id]}
              selectedBbchStageId={open?.bbchStageId}
              isExpanded={open !== undefined}
              onSelectBbchStage={(stage) => choose(crop, stage)}
              onRemove={() => remove(crop.id)}
            />
          </View>
        );
      })}
      {without.length > 0 && (
        <>
          {withStages.length > 0 && <Divider />}
          <View style={styles.dimmed}>
            <AppText>{t('jobs.configureTreatment.noGrowthStages')}</AppText>
            <AppText style={styles.names}>{without.map(formatCategoryName).join(', ')}</AppText>
          </View>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  dimmed: { gap: 4, opacity: 0.6 },
  names: { fontSize: 13 },
});
